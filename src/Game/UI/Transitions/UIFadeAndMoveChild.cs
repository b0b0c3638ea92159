using System.Numerics;

namespace Game.UI;

/// <summary>Lets widgets slide in from one side, one after another, while they fade in.</summary>
public sealed class UIFadeAndMoveChild : ChildAnimator
{
    private const float Way = 300;

    /// <summary>How much later each begins to fade in than to slide.</summary>
    public float DelayFade { get; init; }

    public SideStart SideStart { get; init; } = SideStart.Left;

    public float Duration { get; init; } = 0.25f;

    /// <summary>The rest between two of them.</summary>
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
