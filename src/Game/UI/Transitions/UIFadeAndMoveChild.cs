using System.Numerics;

namespace Game.UI;

/// <summary>Lets widgets slide in from one side, one after another, while they fade in.</summary>
public sealed class UIFadeAndMoveChild : Component
{
    private const float Way = 300;

    private readonly Dictionary<Widget, WidgetEffect> effects = [];

    public float DelayMove { get; init; }

    /// <summary>How much later each begins to fade in than to slide.</summary>
    public float DelayFade { get; init; }

    public SideStart SideStart { get; init; } = SideStart.Left;

    public required IReadOnlyList<Widget> Children { get; init; }

    public float Duration { get; init; } = 0.25f;

    /// <summary>The rest between two of them.</summary>
    public float DelayBtw { get; init; }

    public Curve Curve { get; init; } = new(new CurveKey(0, 0, 0, 2), new CurveKey(1, 1));

    protected override void OnEnabled() => Run(Enter());

    protected override void OnDisabled()
    {
        foreach (WidgetEffect effect in effects.Values)
            effect.Reset();
    }

    private async Task Enter()
    {
        foreach (Widget child in Children)
        {
            if (!effects.TryGetValue(child, out WidgetEffect? known))
                effects[child] = known = child.AddEffect();
            (known.Alpha, known.Shift) = (0, new Vector2((int)SideStart * Way, 0));
        }

        await Wait(DelayMove);
        foreach (Widget child in Children)
        {
            if (!child.IsActive)
                continue;

            WidgetEffect effect = effects[child];
            Tweens.Count(this, 0, 1, Duration, alpha => effect.Alpha = alpha).With(Curve).After(DelayFade);
            Tweens.Count(this, (int)SideStart * Way, 0, Duration, x => effect.Shift = new Vector2(x, 0)).With(Curve);
            if (DelayBtw > 0)
                await Wait(DelayBtw);
        }
    }
}
