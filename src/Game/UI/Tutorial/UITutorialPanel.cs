using System.Numerics;

namespace Game.UI;

/// <summary>
/// Darkens the screen but for one live widget, at which a hand points. The widget works as always; it is back in its place
/// as soon as the panel goes.
/// </summary>
public sealed class UITutorialPanel : Panel
{
    private const float HandSize = 130;

    /// <summary>How far the hand moves to and fro, in design pixels, and how often a second.</summary>
    private const float Swing = 14;
    private const float SwingRate = 1.4f;

    private readonly Widget holder = new() { Anchor = Anchor.Fill, TouchMode = TouchMode.Open };
    private readonly Image hand = new("ui-kit-5/hand") { Size = new Vector2(HandSize), TouchMode = TouchMode.Transparent, IsActive = false };
    private readonly WidgetEffect swing;
    private Widget? target;
    private Lift? lift;
    private bool isRight;

    public UITutorialPanel()
    {
        OverrideBack = true;
        swing = hand.AddEffect();
        Add(new Veil());
        Add(holder);
        Add(hand);
    }

    /// <summary>Shows the hand at the right or at the left of a widget, and lets only that be pressed.</summary>
    public void Show(Widget target, bool right)
    {
        this.target = target;
        isRight = right;
        Show();
        lift = new Lift(target, holder);
        hand.SetActive(true);
        Follow();
    }

    public override void Deactivate()
    {
        lift?.Dispose();
        base.Deactivate();
    }

    public override void OnUpdate() => Follow();

    /// <summary>The drawn hand points to the upper left, so it stands below the target's right corner, or mirrored below the left one.</summary>
    private void Follow()
    {
        if (target is not { IsAlive: true })
            return;

        float side = isRight ? 1 : -1;
        Vector2 tip = target.Area.Centre + target.Area.Size * new Vector2(0.3f * side, -0.3f);
        hand.At = FromScreen(target.ToScreen(tip)) - Area.Centre + new Vector2(HandSize * 0.45f * side, HandSize * -0.45f);
        hand.FacesLeft = !isRight;

        float way = MathF.Sin((float)RealTime.Now * SwingRate * MathF.Tau) * Swing;
        swing.Shift = new Vector2(way, -way);
    }
}
