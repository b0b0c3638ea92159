using Game.Core;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Meta;

/// <summary>The piggy bank, which fills with the pig coins of campaign stages.</summary>
public sealed class PiggyBankFeature : Feature
{
    private const int ButtonOrder = 50;

    public override void AddTables(DatabaseManager tables) => tables.Add<PiggyBankTable>();

    public override void AddSaves(DatasaveManager saves) => saves.Add<PiggyBanksSave>();

    public override void AddServices(Architecture services) => services.Register<PiggyBankServices>();

    public override void Connect(Host host)
    {
        PiggyBankServices piggy = host.Get<PiggyBankServices>();
        PiggyBankTable table = host.Get<PiggyBankTable>();
        foreach (PiggyBankEntity tier in table.Rows)
        {
            host.Get<PurchaseGrants>().Add(
                tier.ProductId,
                canBuy: _ => piggy.Tier == tier && piggy.CanClaimPiggy(EPiggyBank.PURCHASE),
                grant: context => piggy.ClaimPurchase(PiggyBankRound.FromContext(tier.Id, context)));
        }

        if (table.Size > 0)
            host.Get<HomeButtons>().Add(EHomePlace.Right, ButtonOrder, () => CreateButton(piggy));
    }

    private static UIButtonFeature CreateButton(PiggyBankServices piggy) => new(EFeature.PiggyBank, new UIOfferButton { Frame = "rare", End = () => piggy.Round.End })
    {
        IsShowOverride = false,
        Components = [new LevelUnlockable("[PiggyBank]Level_Unlock", 5)],
        News = new PiggyBankNotifyCondition(piggy),
        Open = static home => home.LeaveFor<UIPiggyBankPanel>(),
    };
}
