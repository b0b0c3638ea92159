using System.Numerics;

namespace Game.UI;

/// <summary>Lets widgets pop up one after another.</summary>
public sealed class UIAnimationScaleChild : Component
{
    private readonly Dictionary<Widget, WidgetEffect> effects = [];

    public float DelayStart { get; init; }

    public required IReadOnlyList<Widget> Children { get; init; }

    protected override void OnEnabled() => Run(Pop());

    protected override void OnDisabled()
    {
        foreach (WidgetEffect effect in effects.Values)
            effect.Reset();
    }

    private async Task Pop()
    {
        foreach (Widget child in Children)
        {
            if (!effects.TryGetValue(child, out WidgetEffect? known))
                effects[child] = known = child.AddEffect();
            known.Scale = Vector2.Zero;
        }

        await Wait(DelayStart);
        foreach (Widget child in Children)
        {
            WidgetEffect effect = effects[child];
            Grow(effect, 0, 1.1f, 0.2f).Then(() => Grow(effect, 1.1f, 1, 0.1f));
            await Wait(0.05f);
        }
    }

    private Tween Grow(WidgetEffect effect, float from, float to, float seconds) =>
        Tweens.Count(this, from, to, seconds, scale => effect.Scale = new Vector2(scale));
}
