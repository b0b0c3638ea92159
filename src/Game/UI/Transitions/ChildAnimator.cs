namespace Game.UI;

/// <summary>Shows its widgets one after another each time it is enabled.</summary>
public abstract class ChildAnimator : Component
{
    private readonly Dictionary<Widget, WidgetEffect> effects = [];

    public required IReadOnlyList<Widget> Children { get; init; }

    /// <summary>The delay before the first widget, in seconds.</summary>
    public float DelayMove { get; init; }

    /// <summary>Hides a widget before its animation.</summary>
    protected abstract void Prepare(WidgetEffect effect);

    protected abstract void Enter(WidgetEffect effect);

    /// <summary>The seconds from one widget to the next.</summary>
    protected abstract float Pause { get; }

    protected override void OnEnabled() => Run(EnterAll());

    protected override void OnDisabled()
    {
        foreach (WidgetEffect effect in effects.Values)
            effect.Reset();
    }

    private async Task EnterAll()
    {
        foreach (Widget child in Children)
        {
            if (!effects.TryGetValue(child, out WidgetEffect? effect))
                effects[child] = effect = child.AddEffect();
            Prepare(effect);
        }

        await Wait(DelayMove);
        foreach (Widget child in Children)
        {
            if (!child.IsActive)
                continue;

            Enter(effects[child]);
            if (Pause > 0)
                await Wait(Pause);
        }
    }
}
