using System.Numerics;

namespace Game.UI;

/// <summary>
/// Darkens the screen except for one widget, at which a hand points. The widget works as usual, also with Enter,
/// and returns to its place when the panel closes.
/// </summary>
public sealed class UITutorialPanel : Panel
{
    private const float HandSize = 130;

    /// <summary>The range of the hand's movement in design pixels, and its frequency per second.</summary>
    private const float Swing = 14;
    private const float SwingRate = 1.4f;

    /// <summary>The distance between the centres of the hand and the key next to it.</summary>
    private const float CapDistance = 160;

    private readonly Widget holder = new() { Anchor = Anchor.Fill, TouchMode = TouchMode.Open };
    private readonly Image glow = new(Kit.Glow) { IsStretched = true, TouchMode = TouchMode.Transparent, IsActive = false };
    private readonly Image hand = new("ui-kit-5/hand") { Size = new Vector2(HandSize), TouchMode = TouchMode.Transparent, IsActive = false };
    private readonly UIPromptKey cap = new(Key.Enter) { IsActive = false, IsPressed = static () => Beat < -0.5f };
    private readonly WidgetEffect swing;
    private Button? target;
    private Lift? lift;
    private bool isRight;

    public UITutorialPanel()
    {
        OverrideBack = true;
        swing = hand.AddEffect();
        Add(new Veil());
        Add(glow);
        Add(holder);
        Add(hand);
        Add(cap);
    }

    private static float Beat => MathF.Sin((RealTime.Now * SwingRate).Within(1) * MathF.Tau);

    /// <summary>Shows the hand to the right or left of a button, and blocks everything else.</summary>
    public void Show(Button target, bool right)
    {
        Show();
        PointAt(target, target, right);
    }

    /// <param name="lifted">The button, or a widget that contains it.</param>
    public void PointAt(Button button, Widget lifted, bool right)
    {
        (target, isRight) = (button, right);
        lift = new Lift(lifted, holder);
        glow.Size = button.Area.Size * 1.4f + new Vector2(160);
        foreach (Widget part in (Widget[])[glow, hand, cap])
            part.SetActive(true);
        Follow();
    }

    public override void Deactivate()
    {
        if (target != null && Screens.Current.Focused == target)
            Screens.Current.Focus(null);
        lift?.Dispose();
        base.Deactivate();
    }

    public override void OnUpdate() => Follow();

    /// <summary>
    /// The drawn hand points to the upper left, so it is below the target's right corner, or mirrored below the
    /// left one. Near the screen's edges, hand and key move inwards.
    /// </summary>
    private void Follow()
    {
        if (target is not { IsAlive: true })
            return;

        if (PanelManager.Instance?.Top == this)
            Screens.Current.Focus(target);

        float side = isRight ? 1 : -1;
        Vector2 limit = Screens.Current.Size / 2 - new Vector2(HandSize * 0.6f);
        Vector2 tip = PlaceOf(target.Area.Centre + target.Area.Size * new Vector2(0.3f * side, -0.3f));
        glow.At = PlaceOf(target.Area.Centre);
        hand.At = Vector2.Clamp(tip + new Vector2(HandSize * 0.45f * side, HandSize * -0.45f), -limit, limit);
        hand.FacesLeft = !isRight;

        bool hasRoomBeside = MathF.Abs(hand.At.X + CapDistance * side) < limit.X;
        cap.At = hand.At + (hasRoomBeside ? new Vector2(CapDistance * side, -12) : new Vector2(-20 * side, target.Area.Size.Y + HandSize));
        swing.Shift = new Vector2(Beat, -Beat) * Swing;
    }

    private Vector2 PlaceOf(Vector2 pointOfTarget) => FromScreen(target!.ToScreen(pointOfTarget)) - Area.Centre;
}
