using System.Numerics;

namespace Game.UI;

/// <summary>Moves and fades its widgets in from one side, one after another.</summary>
public sealed class UIFadeAndMoveChild : ChildAnimator
{
    private const float Way = 300;

    /// <summary>The delay between the start of the movement and the start of the fade.</summary>
    public float DelayFade { get; init; }

    public SideStart SideStart { get; init; } = SideStart.Left;

    public float Duration { get; init; } = 0.25f;

    /// <summary>The pause between two widgets.</summary>
    public float DelayBtw { get; init; }

    public Curve Curve { get; init; } = new(new CurveKey(0, 0, 0, 2), new CurveKey(1, 1));

    protected override float Pause => DelayBtw;

    private float Start => (int)SideStart * Way;

    protected override void Prepare(WidgetEffect effect) => (effect.Alpha, effect.Shift) = (0, new Vector2(Start, 0));

    protected override void Enter(WidgetEffect effect)
    {
        Tweens.Count(this, 0, 1, Duration, alpha => effect.Alpha = alpha).With(Curve).After(DelayFade);
        Tweens.Count(this, Start, 0, Duration, x => effect.Shift = new Vector2(x, 0)).With(Curve);
    }
}
