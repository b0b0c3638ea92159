/*
 * Sets up the check-in's table, save and service, and adds its page to the shop's tabs with a
 * condition that reports an unclaimed reward.
 */
using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>The seven-day check-in, a tab of the shop.</summary>
public sealed class CheckinFeature : Feature
{
    private const int TabOrder = 30;

    public override void AddTables(DatabaseManager tables) => tables.Add<DailyCheckinTable>();

    public override void AddSaves(DatasaveManager saves) => saves.Add<DailyCheckinSave>();

    public override void AddServices(Architecture services) => services.Register<DailyCheckinService>();

    public override void Connect(Host host)
    {
        DailyCheckinService checkin = host.Get<DailyCheckinService>();
        // Page and news are passed as functions around the same service, so ShopTab decides when
        // they are built.
        host.GetOrAdd<ShopTabs>().Add(new ShopTab(TabOrder, "Checkin", "Shop/Checkin", "features/SevenDaysLogin", () => new UIDailyCheckinPage(checkin))
        {
            News = () => new DailyCheckinNotifyCondition(checkin),
        });
    }
}
