using System.Diagnostics;
using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Meta;
using Game.UI;
using Play;

namespace Bench.Heroes;

/// <summary>The loadout, the merge screen and their red dots for a player with 2,000 items.</summary>
internal sealed class HeroesBench : BenchGroup
{
    private const int Items = 2000;

    public override string Name => "heroes";

    public override void Run(Report report)
    {
        using HeadlessGame game = new(new HostOptions());
        Host host = game.Host;
        IReadOnlyList<EquipmentEntity> rows = DataManager.Base.Equipment.Rows;
        for (int i = 1; i < Items; i++)
            DataManager.Save.Inventory.AddEquipment(Dice.Pick(rows).Id, (ERarity)Dice.Range(0, 6), Dice.Range(0, 10));
        host.Get<LoadoutService>().QuickEquip();

        // The screens are opened from the home screen, which stays behind them.
        game.GoHome();
        host.Run(3);
        host.Renderer.Draw(new Batch());

        MeasureScreen<UIInventoryPanel>(report, host, "loadout");
        MeasureScreen<UIMergeRarityPanel>(report, host, "merge");
        MeasureRedDots(report, host);
    }

    private static void MeasureScreen<T>(Report report, Host host, string name) where T : Panel
    {
        Batch batch = new();
        report.AtMost($"{name} with 2,000 items opens for the first time", Open(), 30, "ms");
        report.AtMost($"{name} with 2,000 items opens again", Enumerable.Range(0, 21).Select(_ => Open()).Order().ElementAt(10), 30, "ms");

        T panel = PanelManager.Open<T>();
        host.Run(1);
        ScrollView list = panel.FindBelow<ScrollList<EquippableItem>>()!;
        float way = 0;
        Measure.Settle(Scroll);
        report.AtMost($"{name} scrolls, a frame", Measure.Milliseconds(Scroll, runs: 1000), 0.5, "ms");
        double garbage = Measure.Garbage(Scroll, runs: 900);
        panel.Deactivate();
        report.AtMost($"garbage of scrolling {name} beyond the home screen's, a frame", garbage - Measure.Garbage(host.Frame, runs: 900), 16, "B");

        double Open()
        {
            long start = Stopwatch.GetTimestamp();
            T opened = PanelManager.Open<T>();
            host.Frame();
            host.Renderer.Draw(batch);
            double time = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            opened.Deactivate();
            host.Frame();
            return time;
        }

        void Scroll()
        {
            list.Offset = new Vector2(0, way = (way + 37) % list.Range.Y);
            host.Frame();
            host.Renderer.Draw(batch);
        }
    }

    /// <summary>Every item is worn or weaker and the wallet is empty, so no condition can stop early.</summary>
    private static void MeasureRedDots(Report report, Host host)
    {
        NotifyCondition[] dots =
        [
            new EnhanceableNotifyCondition(), new StrongerEquipmentNotifyCondition(), new MergeableNotifyCondition(),
            new HeroUpgradeLevelNotifyCondition(), new HeroUpgradeStarNotifyCondition(), new HeroCanUnlockNotifyCondition(),
        ];
        host.Frame();
        Measure.Settle(Validate);
        report.AtMost("all red dots of heroes and 2,000 items", Measure.Milliseconds(Validate), 0.2, "ms");
        report.AtMost("sections that the red dots write", DataManager.Save.ChangedCount, 0, "");

        void Validate()
        {
            foreach (NotifyCondition dot in dots)
                dot.Validate();
        }
    }
}
