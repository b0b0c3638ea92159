using System.Numerics;

namespace Game.Modes;

/// <summary>The hand that acts out a gesture on one control of the battle, for a player with a mouse or a finger.</summary>
public sealed class HandTut : Widget
{
    private const float HandSize = 150;
    private const float DragLength = 86;
    private const float Quickness = 16;

    private readonly EHandTut handTut;
    private readonly TutorialHint hint;
    private readonly WidgetEffect finger;
    private readonly WidgetEffect touch;
    private bool isCalled;
    private Vector2 drag;
    private float pressure;

    public HandTut(EHandTut handTut, TutorialHint hint)
    {
        (this.handTut, this.hint) = (handTut, hint);
        (TouchMode, Size, IsVisible) = (TouchMode.Transparent, Vector2.Zero, false);
        touch = Add(new Image("prompts/touch") { Size = new Vector2(handTut == EHandTut.MovePad ? 130 : 180) }).AddEffect();

        // The jump button lies in the right corner, so its hand comes from the left.
        bool isMirrored = handTut != EHandTut.MovePad;
        Vector2 fromTip = new Vector2(isMirrored ? -0.38f : 0.38f, -0.33f) * HandSize;
        finger = Add(new Image("ui-kit-5/hand") { Size = new Vector2(HandSize), At = fromTip, IsMirrored = isMirrored }).AddEffect();
    }

    /// <summary>A hint may be requested while the battle display is hidden.</summary>
    protected override void OnCreated()
    {
        Listen(EventKey.ShowHandTut, hand => isCalled |= hand == handTut);
        Listen(EventKey.HideHandTut, hand => isCalled &= hand != handTut);
    }

    protected override void OnUpdate(float delta)
    {
        IsVisible = isCalled && hint.IsByPointer;
        Vector2 direction = hint.Gesture switch { EGesture.Sideways => new Vector2(hint.Side, 0), EGesture.Down => -Vector2.UnitY, _ => Vector2.Zero };
        float share = MathF.Min(Quickness * delta, 1);
        pressure = float.Lerp(pressure, hint.IsDown ? 1 : 0, share);
        drag = Vector2.Lerp(drag, hint.IsDown ? direction * DragLength : Vector2.Zero, share / 2);

        (touch.Shift, touch.Alpha, touch.Scale) = (drag, pressure, new Vector2(0.6f + 0.4f * pressure));
        (finger.Shift, finger.Scale) = (drag + new Vector2(0, 22 * (1 - pressure)), new Vector2(1.1f - 0.15f * pressure));
    }
}
