using Game.Data;
using Game.Meta;

namespace Play;

/// <summary>Merges as long as there are three equal items. The screen lists them first and side by side.</summary>
internal sealed class MergeHabit() : Habit("merge")
{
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
            for (int item = 0; item <= MergeService.Materials && bag.FindSlot(item) is { } slot; item++)
                visit.Menus.Press(screen, button => button == slot);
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

        foreach (EquippableItem item in Outgrown(visit).ToArray())
        {
            if (Show(visit, screen, item) is { } details && visit.Menus.Enter<UIEquipmentReversePanel>(details, "ButtonReverse") is { } reverse)
                visit.Menus.Press(reverse, "ButtonConfirmReverse");
        }
    }

    private static UIEquipmentInfoPanel? Show(Visit visit, UIInventoryPanel screen, EquippableItem item)
    {
        visit.Menus.Return(screen);
        int index = screen.InventoryView.Items.ToList().IndexOf(item);
        return screen.InventoryView.FindSlot(index) is { } slot ? visit.Menus.Enter<UIEquipmentInfoPanel>(screen, slot) : null;
    }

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
        return blacksmith.ReversePrice is { } price && visit.Wallet.HasResource(price)
            ? visit.Host.Get<LoadoutService>().Inventory.AllEquippableItem
                .Where(item => !item.IsEquipped && item.ItemLevel > 0 && blacksmith.RefundOf(item).Sum(static part => part.Value * Ledger.WorthOf(part.Resource)) > 2 * price.Value)
            : [];
    }
}

/// <summary>Unlocks heroes and raises stars. The player keeps the old hero, because a new one starts at level 0.</summary>
internal sealed class HeroHabit() : Habit("heroes")
{
    public override bool IsDue(Visit visit) => Menus.HasDot("ButtonLoadout") && Ready(visit).Any();

    public override void Do(Visit visit)
    {
        EHero own = DataManager.Save.User.Hero;
        if (visit.Menus.Open<UIInventoryPanel>("ButtonLoadout") is not { } loadout || visit.Menus.Enter<UIHeroUpgradePanel>(loadout, "ButtonHeroes") is not { } screen)
            return;

        foreach (EHero hero in Ready(visit).ToArray())
        {
            visit.Menus.Press(screen, $"Hero{hero}");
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

/// <summary>
/// Spends the gold on heroes, items, tree and talents. Each round buys what costs less than a limit that doubles from round
/// to round, so that everything grows at the same pace. The other heroes, who only fight in guild events, get a quarter.
/// </summary>
internal sealed class UpgradeHabit() : Habit("upgrades")
{
    private const int FirstLimit = 400;
    private const int ShareOfOthers = 4;

    public override bool IsDue(Visit visit) => Prices(visit).Any(price => price <= visit.Wallet.GetResource(EResource.Gold));

    public override void Do(Visit visit)
    {
        for (double limit = FirstLimit; IsDue(visit); limit *= 2)
        {
            Raise(visit, limit);
            Grow(visit, limit);
            Learn(visit, limit);
            if (limit > visit.Wallet.GetResource(EResource.Gold))
                return;
        }
    }

    private static void Raise(Visit visit, double limit)
    {
        if (!ItemPrices(visit).Concat(HeroPrices(visit).Select(static hero => hero.Price)).Any(price => price <= limit) || visit.Menus.Open<UIInventoryPanel>("ButtonLoadout") is not { } screen)
            return;

        BlacksmithService blacksmith = visit.Host.Get<BlacksmithService>();
        foreach (EquippableItem item in visit.Host.Get<LoadoutService>().Worn.Equipments.ToArray())
        {
            if (!CanEnhance() || visit.Menus.Enter<UIEquipmentInfoPanel>(screen, $"Slot{item.EquipmentType}") is not { } details)
                continue;

            while (CanEnhance() && visit.Menus.Press(details, "ButtonEnhance"))
            {
            }

            bool CanEnhance() => blacksmith.CanEnhanceNow(item) && blacksmith.NextStep(item)!.GoldCost.Value <= limit;
        }

        visit.Menus.Return(screen);
        if (NextHero() == null || visit.Menus.Enter<UIHeroUpgradePanel>(screen, "ButtonHeroes") is not { } roster)
            return;

        while (NextHero() is { } hero && visit.Menus.Press(roster, $"Hero{hero}"))
        {
            while (HeroPrices(visit).Any(one => one.Hero == hero && one.Price <= limit) && visit.Menus.Press(roster, "ButtonLevelUp"))
            {
            }
        }

        EHero? NextHero() => HeroPrices(visit).Where(one => one.Price <= limit).Select(static one => (EHero?)one.Hero).FirstOrDefault();
    }

    private static void Grow(Visit visit, double limit)
    {
        if (TreePrice(visit) <= limit && visit.Menus.Open<UISkillTreePanel>("ButtonSkillTree") is { } tree)
            visit.Menus.Press(tree, "ButtonQuickBuy");
    }

    private static void Learn(Visit visit, double limit)
    {
        if (TalentPrice(visit) > limit || TalentPrice(visit) == null || visit.Menus.Open<UITalentPanel>("ButtonTalent") is not { } book)
            return;

        while (TalentPrice(visit) <= limit && visit.Menus.Enter<UITalentUpgradePanel>(book, "ButtonUpgrade") is { } shrine)
        {
            visit.Host.Run(3);
            visit.Menus.Press(shrine, "ButtonPick");
            visit.Menus.Return(book);
        }
    }

    /// <summary>The next price of all that can be bought, the materials included.</summary>
    private static IEnumerable<double> Prices(Visit visit) =>
        ItemPrices(visit).Concat(HeroPrices(visit).Select(static hero => hero.Price)).Concat(new[] { TreePrice(visit), TalentPrice(visit) }.OfType<double>());

    private static IEnumerable<double> ItemPrices(Visit visit)
    {
        BlacksmithService blacksmith = visit.Host.Get<BlacksmithService>();
        return visit.Host.Get<LoadoutService>().Worn.Equipments.Where(blacksmith.CanEnhanceNow).Select(item => (double)blacksmith.NextStep(item)!.GoldCost.Value);
    }

    private static IEnumerable<(EHero Hero, double Price)> HeroPrices(Visit visit)
    {
        HeroService heroes = visit.Host.Get<HeroService>();
        EHero own = DataManager.Save.User.Hero;
        return DataManager.Save.User.GetHeroesUnlocked().Select(static hero => hero.Type).Where(heroes.CanLevelUp)
            .Select(hero => (hero, heroes.NextLevel(hero)!.Cost.Value * (hero == own ? 1 : ShareOfOthers)));
    }

    private static double? TreePrice(Visit visit) => visit.Host.Get<SkillTreeService>() is { Next: { } node } tree && tree.HasNotify() && IsOpen(EFeature.SkillTree) ? node.CostValue : null;

    private static double? TalentPrice(Visit visit) =>
        visit.Host.Get<TalentService>().CostUnlockTalent is { } price && visit.Wallet.HasResource(price) && IsOpen(EFeature.Talent) ? price.Value : null;

    private static bool IsOpen(EFeature feature) => DataManager.Save.ButtonFeature.IsUnlock(feature);
}
