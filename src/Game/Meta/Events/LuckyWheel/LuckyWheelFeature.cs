/*
 * Registers the wheel's tables, save and two services, then ties them to purchases and the home
 * screen in Connect. The bundles are hooked up before the table's Fault is read, so a faulty wheel
 * loses its button but not the granting of what was paid for. The host creates the button's
 * conditions and supplies their services, and the button leads from home to the wheel's panel.
 */
using Game.Core;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Meta;

/// <summary>A weekly wheel of prizes that wind keys turn, with missions that pay the keys.</summary>
public sealed class LuckyWheelFeature : Feature
{
    private const int ButtonOrder = 40;

    public override void AddTables(DatabaseManager tables)
    {
        tables.Add<LuckyWheelTable>();
        tables.Add<LuckyWheelMissionTable>();
        tables.Add<LuckyWheelCumulativeTable>();
        tables.Add<LuckyWheelBundleTable>();
    }

    public override void AddSaves(DatasaveManager saves) => saves.Add<LuckyWheelSave>();

    public override void AddServices(Architecture services)
    {
        services.Register<LuckyWheelService>();
        services.Register<LuckyWheelMissionService>();
    }

    public override void Connect(Host host)
    {
        LuckyWheelService wheel = host.Get<LuckyWheelService>();
        // The condition is true for every purchase, so a bundle can be bought repeatedly. Each
        // grant adds its id to the season's list once more.
        foreach (LuckyWheelBundleEntity bundle in host.Get<LuckyWheelBundleTable>().Rows)
            host.Get<PurchaseGrants>().Add(bundle.ProductId, static _ => true, _ => wheel.Grant(bundle));

        // Fault is null for a usable table, otherwise the text for the log. Spin tests it too and
        // then refuses to turn.
        if (host.Get<LuckyWheelTable>().Fault is { } fault)
        {
            Logger.LogWarning($"The lucky wheel is left out: {fault}.");
            return;
        }

        host.Get<HomeButtons>().Add(EHomePlace.Left, ButtonOrder, () => new UIButtonFeature(EFeature.LuckyWheel, new UITileButton())
        {
            IsShowOverride = false,
            Components =
            [
                new LevelUnlockable("[LuckyWheel]Level_Unlock", 1),
                host.Create<LuckyWheelCondition_CanClaimBundleLogin>(),
                host.Create<LuckyWheelCondition_CanClaimCumulativeReward>(),
                host.Create<LuckyWheelNotifyCondition_CanClaimMission>(),
            ],
            News = host.Create<LuckyWheelNotifyCondition_HasWindKey>(),
            Open = static home => home.LeaveFor<UILuckyWheelPanel>(),
        });
    }
}
