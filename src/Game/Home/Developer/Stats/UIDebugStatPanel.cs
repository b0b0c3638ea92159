using System.Numerics;
using Game.Battle;
using Game.UI;

namespace Game.Home;

/// <summary>The stats of the battle's hero: the main ones by source, and beside them every stat with each of its modifiers.</summary>
public sealed class UIDebugStatPanel : Panel
{
    public UIDebugStatPanel()
    {
        ActorBase? hero = GameController.Instance?.GetMainActor();
        Column holder = new() { Spacing = 12, Align = Align.Stretch };
        foreach (var (key, stat) in hero?.Stats.GetAllStat().AsEnumerable() ?? [])
            holder.Add(new UIDebugStatGroupItem(stat, key));

        Content = CheatKit.Window("Stats", new Row
        {
            Spacing = 40,
            Align = Align.Start,
            Children = [new RangeSheet(() => hero), new ScrollView { Size = new Vector2(800, 720), Content = holder }],
        });
    }
}
