/*
 * Keeps gear and heroes up to date: merges equal items, wears rarer ones, reverses outgrown ones,
 * unlocks heroes and raises stars. IsDue asks the home screen's dots, the saves and the services;
 * Do opens the screen from home and gives up when it cannot be reached. WearHabit and HeroHabit
 * take their work from lazy queries, which IsDue only probes with Any and Do copies with ToArray,
 * because equipping, reversing and unlocking change what the queries return.
 */
using Game.Data;
using Game.Meta;

namespace Play;

/// <summary>Merges as long as there are three equal items. The screen lists them first and side by side.</summary>
internal sealed class MergeHabit() : Habit("merge")
{
    /// <summary>
    /// Seconds that the game runs on after ButtonMerge, before Return clears what has come over the
    /// screen.
    /// </summary>
    private const double ForgeSeconds = 3;

    public override bool IsDue(Visit visit) => Menus.HasDot("ButtonEvolve");

    public override void Do(Visit visit)
    {
        if (visit.Menus.Open<UIMergeRarityPanel>("ButtonEvolve") is not { } screen)
            return;

        MergeService merge = visit.Host.Get<MergeService>();
        while (merge.HasAnyMerge())
        {
            UIInventoryBag bag = screen.FindBelow<UIInventoryBag>()!;
            // Presses slots 0 to Materials inclusive, one more than Materials: a value of 2 would
            // give slots 0, 1 and 2. It stops early where the bag has no slot.
            for (int item = 0; item <= MergeService.Materials && bag.FindSlot(item) is { } slot; item++)
                visit.Menus.Press(screen, button => button == slot);
            // HasAnyMerge would stay true after a failed press, so the loop has to be left here or
            // it would not end.
            if (!visit.Menus.Press(screen, "ButtonMerge"))
                return;

            visit.Host.Run(ForgeSeconds);
            visit.Menus.Return(screen);
        }
    }
}

/// <summary>Wears the rarest item in each slot, and reverses replaced items for their gold and parts.</summary>
internal sealed class WearHabit() : Habit("gear")
{
    public override bool IsDue(Visit visit) => DataManager.Save.ButtonFeature.IsUnlock(EFeature.Loadout) && (Better(visit).Any() || Outgrown(visit).Any());

    public override void Do(Visit visit)
    {
        if (visit.Menus.Open<UIInventoryPanel>("ButtonLoadout") is not { } screen)
            return;

        foreach (EquippableItem item in Better(visit).ToArray())
        {
            if (Show(visit, screen, item) is { } details)
                visit.Menus.Press(details, "ButtonEquip");
        }

        // Evaluated only after the new items are worn, so that those just taken off, no longer
        // IsEquipped, are considered too.
        foreach (EquippableItem item in Outgrown(visit).ToArray())
        {
            if (Show(visit, screen, item) is { } details && visit.Menus.Enter<UIEquipmentReversePanel>(details, "ButtonReverse") is { } reverse)
                visit.Menus.Press(reverse, "ButtonConfirmReverse");
        }
    }

    /// <summary>
    /// Closes the details of the previous item, then looks up the position afresh, because earlier
    /// steps may have moved the items. Null when there is no slot or the details do not open.
    /// </summary>
    private static UIEquipmentInfoPanel? Show(Visit visit, UIInventoryPanel screen, EquippableItem item)
    {
        visit.Menus.Return(screen);
        int index = screen.InventoryView.Items.ToList().IndexOf(item);
        return screen.InventoryView.FindSlot(index) is { } slot ? visit.Menus.Enter<UIEquipmentInfoPanel>(screen, slot) : null;
    }

    /// <summary>
    /// Picks one candidate per equipment type, by rarity and then by base stat. Only a higher
    /// rarity than the worn item's counts, so a better stat at equal rarity changes nothing. An
    /// empty slot counts as rarity -1, which even the value 0 beats.
    /// </summary>
    private static IEnumerable<EquippableItem> Better(Visit visit)
    {
        LoadoutService loadout = visit.Host.Get<LoadoutService>();
        return loadout.Inventory.AllEquippableItem.GroupBy(static item => item.EquipmentType)
            .Select(static same => same.OrderByDescending(static item => item.EquipmentRarity).ThenByDescending(static item => item.BaseStatValue).First())
            .Where(best => best.EquipmentRarity > (loadout.Worn.GetEquipment(best.EquipmentType)?.EquipmentRarity ?? (ERarity)(-1)));
    }

    /// <summary>A gem is worth 50 gold.</summary>
    private static IEnumerable<EquippableItem> Outgrown(Visit visit)
    {
        BlacksmithService blacksmith = visit.Host.Get<BlacksmithService>();
        // Without a price, or when the player cannot pay it, nothing is outgrown. Otherwise the
        // refund, weighted by Books.WorthOf, must exceed twice the price value: at a price of 10
        // it has to be more than 20.
        return blacksmith.CostResourceDown is { } price && visit.Wallet.HasResource(price)
            ? visit.Host.Get<LoadoutService>().Inventory.AllEquippableItem
                .Where(item => !item.IsEquipped && item.ItemLevel > 0 && blacksmith.RefundOf(item).Sum(static part => part.Value * Books.WorthOf(part.Resource)) > 2 * price.Value)
            : [];
    }
}

/// <summary>Unlocks heroes and raises stars. The player keeps the old hero, because a new one starts at level 0.</summary>
internal sealed class HeroHabit() : Habit("heroes")
{
    public override bool IsDue(Visit visit) => Menus.HasDot("ButtonLoadout") && Ready(visit).Any();

    public override void Do(Visit visit)
    {
        // Read before any press, since the steps below may change the current hero; the end of the
        // method selects and equips this one again.
        EHero own = DataManager.Save.User.Hero;
        if (visit.Menus.Open<UIInventoryPanel>("ButtonLoadout") is not { } loadout || visit.Menus.Enter<UIHeroUpgradePanel>(loadout, "ButtonHeroes") is not { } screen)
            return;

        foreach (EHero hero in Ready(visit).ToArray())
        {
            visit.Menus.Press(screen, $"Hero{hero}");
            // Press returns false when no usable unlock button is found, as for a hero already
            // owned; then the star button is tried.
            if (!visit.Menus.Press(screen, "ButtonUnlockHero"))
                visit.Menus.Press(screen, "ButtonStarUp");
        }

        visit.Menus.Press(screen, $"Hero{own}");
        visit.Menus.Press(screen, "ButtonEquipHero");
    }

    private static IEnumerable<EHero> Ready(Visit visit)
    {
        HeroService heroes = visit.Host.Get<HeroService>();
        return DataManager.Base.Hero.Rows.Select(static row => row.TypeHero).Where(hero => heroes.CanUnlock(hero) || heroes.CanStarUp(hero));
    }
}
