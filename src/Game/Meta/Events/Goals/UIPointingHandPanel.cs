using System.Numerics;
using Game.UI;

namespace Game.Meta;

/// <summary>A hand that points at a widget for a moment. It blocks nothing, and goes when another screen opens.</summary>
public sealed class UIPointingHandPanel : Panel
{
    private const float Seconds = 2.5f;
    private const float HandSize = 130;

    private readonly Image hand = new("ui-kit-5/hand") { Size = new Vector2(HandSize), FacesLeft = true };
    private Widget? target;

    public UIPointingHandPanel()
    {
        TouchMode = TouchMode.Transparent;
        Add(hand);
    }

    public void Show(Widget target)
    {
        this.target = target;
        Show();
        Follow(target);
        TimeOut(Seconds);
    }

    public override void OnUpdate()
    {
        if (target is { IsAlive: true, IsActiveInScene: true } && target.FindAbove<Panel>() is { IsOpen: true, TouchMode: not TouchMode.Blocked })
            Follow(target);
        else
            Close();
    }

    private void Follow(Widget widget)
    {
        Vector2 tip = FromScreen(widget.ToScreen(widget.Area.Centre - widget.Area.Size * new Vector2(0.3f, 0.1f))) - Area.Centre;
        hand.At = tip - new Vector2(HandSize * 0.4f + 12 * MathF.Sin(RealTime.Now.Within(Periods.Waves) * 9));
    }
}
