using Game.Core;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Meta;

/// <summary>A season of levels that experience climbs, each with a free and a premium reward.</summary>
public sealed class BattlePassFeature : Feature
{
    private const int ButtonOrder = 20;

    public override void AddTables(DatabaseManager tables) => tables.Add<BattlePassTable>();

    public override void AddSaves(DatasaveManager saves) => saves.Add<BattlePassSaves>();

    public override void AddServices(Architecture services) => services.Register<BattlePassService>();

    public override void Connect(Host host)
    {
        BattlePassTable table = host.Get<BattlePassTable>();
        if (!table.HasSeason)
        {
            Logger.LogWarning("The battle pass is left out: its table has no product or no length.");
            return;
        }

        BattlePassService pass = host.Get<BattlePassService>();
        host.Get<DataFeatures>().BattlePass = pass;
        host.Get<PurchaseGrants>().Add(table.PremiumProductId, _ => !pass.IsPremium, _ => pass.BuyPremium());

        HomeFeatures home = host.Get<HomeFeatures>();
        home.Arrivals.Add(() => new NotifyQueueCheckPremiumReward(pass));
        home.Introductions[EFeature.BattlePass] = static () => new NotifyQueueShowPanel<UIGettingsBattlePassPanel>(static panel => panel.Show(), "BattlePass").Notify();
        host.Get<HomeButtons>().Add(EHomePlace.Left, ButtonOrder, () => new UIButtonFeature(EFeature.BattlePass, new UIButtonBattlePass(pass))
        {
            IsShowOverride = false,
            Components = [new LevelUnlockable("[BattlePass]Level_Unlock", 3)],
            News = new BattlePassNotifyCondition(pass),
            Open = static home => home.LeaveFor<UIBattlePassPanel>(),
        });
    }
}
