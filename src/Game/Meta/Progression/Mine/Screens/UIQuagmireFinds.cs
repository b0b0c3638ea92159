using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>Lets the finds of the mine fly to their counters, which wait for them.</summary>
public sealed class UIQuagmireFinds(IReadOnlyDictionary<EResource, UIResourcePanel> counters) : Component
{
    private const int Icons = 5;

    /// <summary>Keeps the counters as they are while a tool is still at work: the finds are credited already.</summary>
    public IDisposable HoldCounters()
    {
        List<IDisposable> holds = [.. counters.Values.Select(static counter => counter.Hold())];
        return new DisposeAction(() => holds.ForEach(static hold => hold.Dispose()));
    }

    public void LootAnimation(ResourceData find, Vector2 from)
    {
        Sprite? icon = ResourcesLoader.GetSprite(AtlasName.Resources, find.Resource);
        Sounds.Play("Mine/Find");
        UIHelper.FloatText($"+{find.Value.TruncateValue()}", from, sprite: icon);
        if (!counters.TryGetValue(find.Resource, out UIResourcePanel? counter))
            return;

        for (int i = 0; i < Icons; i++)
            Run(Fly(icon, from + Dice.InDisc * 40, counter, delay: 0.5f + 0.1f * i));
    }

    private static async Task Fly(Sprite? icon, Vector2 from, UIResourcePanel counter, float delay)
    {
        using (counter.Hold())
            await UIHelper.FloatIcon(icon, from, counter.IconPlace, scale: 0.6f, isMoveSimple: true, delay: delay);
    }
}
