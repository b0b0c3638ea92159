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
        ScreenTiming.Opening<T>(report, host, $"{name} with 2,000 items");
        ScreenTiming.Scrolling<T, EquippableItem>(report, host, name);
    }

    /// <summary>Every item is worn or weaker and the wallet is empty, so no condition can stop early.</summary>
    private static void MeasureRedDots(Report report, Host host)
    {
        NotifyCondition[] dots =
        [
            new EnhanceableNotifyCondition(), new StrongerEquipmentNotifyCondition(), new MergeableNotiCondition(),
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
