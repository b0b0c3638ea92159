/*
 * Collects what the shop, the play gifts and the piggy bank offer. CheckinHabit and ChestHabit
 * open the shop themselves, while the last two get their screen from DotHabit. ChestHabit spends
 * in a fixed order, ads and keys for each kind and then gems, and asks the services again before
 * each opening.
 */
using Game.Data;
using Game.Meta;

namespace Play;

internal sealed class CheckinHabit() : Habit("check-in")
{
    public override bool IsDue(Visit visit) => visit.Host.Get<DailyCheckinService>().CanClaim;

    public override void Do(Visit visit)
    {
        if (visit.Menus.Open<UIShopPanel>("ButtonShop") is not { } shop)
            return;

        visit.Menus.Press(shop, "TabCheckin");
        visit.Menus.Press(shop, "ButtonClaim");
    }
}

/// <summary>Opens a chest for every key, and for gems a golden and a hero chest in turn.</summary>
internal sealed class ChestHabit() : Habit("chests")
{
    private static readonly EChest[] Kinds = [EChest.Silver, EChest.Golden, EChest.Hero];

    public override bool IsDue(Visit visit) => CanWatchAd(visit) || Kinds.Any(kind => HasKey(visit, kind)) || Wanted(visit) != null;

    public override void Do(Visit visit)
    {
        if (visit.Menus.Open<UIShopPanel>("ButtonShop") is not { } shop)
            return;

        foreach (EChest kind in Kinds)
        {
            // CanWatchAd covers the daily ads and a free chest of any kind; CanOpenFreeAd then
            // checks this kind.
            if (CanWatchAd(visit) && visit.Host.Get<ChestService>() is var chests && chests.CanOpenFreeAd(chests.Find(kind)!))
                visit.WatchAd(shop, button => IsOn(button, kind, "ButtonAd"));
            while (HasKey(visit, kind) && Open(kind, "ButtonKey"))
            {
            }
        }

        // Wanted is asked again after each chest, because the last opening may have changed the
        // counts and the gems.
        while (Wanted(visit) is { } wanted && Open(wanted, "ButtonGem"))
        {
        }

        bool Open(EChest kind, string button) => visit.Menus.Press(shop, one => IsOn(one, kind, button));
    }

    /// <summary>
    /// The chest cards share their button names, so the card above a button tells which kind it
    /// opens.
    /// </summary>
    private static bool IsOn(Button button, EChest kind, string name) => button.Name == name && button.FindAbove<UIChestCard>()?.Entity.Type == kind;

    private static bool HasKey(Visit visit, EChest kind) => visit.Host.Get<ChestService>() is var chests && chests.CanOpenKey(chests.Find(kind)!);

    private static bool CanWatchAd(Visit visit) => visit.AdsLeft > 0 && visit.Host.Get<ChestService>().HasFreeChest();

    /// <summary>The one that was opened less often, if there are gems for it.</summary>
    private static EChest? Wanted(Visit visit)
    {
        ChestsSave saves = visit.Host.Get<ChestsSave>();
        // A tie goes to the golden chest: counts 3 and 3 give golden, 4 and 3 give hero.
        EChest next = saves.Saves[EChest.Golden].OpenCount <= saves.Saves[EChest.Hero].OpenCount ? EChest.Golden : EChest.Hero;
        // If the chosen chest is too dear the answer is null, even when the other could be paid,
        // so the gems are saved up for it.
        return visit.Wallet.HasResource(visit.Host.Get<ChestService>().Find(next)!.CurrencyCost) ? next : null;
    }
}

internal sealed class PlayGiftHabit() : DotHabit<UIPlayGiftPanel>("play gifts", "ButtonPlayGift")
{
    protected override void Use(Visit visit, UIPlayGiftPanel screen) => visit.Menus.PressAll(screen, "ButtonClaim");
}

internal sealed class PiggyBankHabit() : DotHabit<UIPiggyBankPanel>("piggy bank", "ButtonPiggyBank")
{
    protected override void Use(Visit visit, UIPiggyBankPanel screen)
    {
        visit.Menus.Press(screen, "ButtonFree");
        visit.WatchAd(screen, "ButtonAd");
    }
}
