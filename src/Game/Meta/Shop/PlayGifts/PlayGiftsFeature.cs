/*
 * Wires the play gifts into the game: it registers their table, saves and service, then ties the
 * pack's purchase and the home button to that service. Connect looks up what the Add methods
 * registered, so it depends on them having run.
 */
using Game.Core;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Meta;

/// <summary>A gift for each of the first runs, won or lost.</summary>
public sealed class PlayGiftsFeature : Feature
{
    private const int ButtonOrder = 60;

    public override void AddTables(DatabaseManager tables) => tables.Add<PlayGiftTable>();

    public override void AddSaves(DatasaveManager saves) => saves.Add<PlayGiftSaves>();

    public override void AddServices(Architecture services) => services.Register<PlayGiftService>();

    public override void Connect(Host host)
    {
        PlayGiftService gifts = host.Get<PlayGiftService>();
        // A null product, from an empty table or a failed reservation, drops only the pack; the
        // button and the gifts work without it. Once bought, the first callback returns false.
        if (host.Get<PlayGiftTable>().PackProduct is { } product)
            host.Get<PurchaseGrants>().Add(product, _ => !gifts.IsPurchased, _ => gifts.Purchase());

        host.Get<HomeButtons>().Add(EHomePlace.Right, ButtonOrder, () => new UIButtonFeature(EFeature.PlayGift, new UIOfferButton { Frame = "epic" })
        {
            IsShowOverride = false,
            Components = [new LevelUnlockable("[PlayGift]Level_Unlock", 1)],
            News = new PlayGiftNotifyCondition(gifts),
            Open = static home =>
            {
                Logger.Log("Show Play Gift Game");
                return home.LeaveFor<UIPlayGiftPanel>();
            },
        });
    }
}
