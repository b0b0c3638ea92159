/*
 * Spends gold evenly over worn items, heroes, skill tree and talents. UpgradeHabit raises a price
 * limit round by round and calls Buy on each Upgrade that has something within it. Prices lists
 * only steps that can be taken now, and IsWithin compares them with the limit, both for IsDue and
 * before each purchase. The Upgrade classes keep no state of their own: prices come fresh from the
 * services, so a purchase in one affects the next.
 */
using Game.Data;
using Game.Meta;
using Game.UI;

namespace Play;

/// <summary>
/// Spends the gold on heroes, items, tree and talents. Each round buys what costs less than a limit that rises by a
/// quarter from round to round, so that everything grows at the same pace.
/// </summary>
internal sealed class UpgradeHabit() : Habit("upgrades")
{
    private const int FirstLimit = 400;
    private const double Step = 1.25;

    /// <summary>
    /// The order decides who buys first at the same limit: items, heroes, tree, talents.
    /// </summary>
    private readonly IReadOnlyList<Upgrade> upgrades = [new ItemUpgrade(), new HeroUpgrade(), new TreeUpgrade(), new TalentUpgrade()];

    public override bool IsDue(Visit visit) => upgrades.Any(upgrade => upgrade.IsWithin(visit, visit.Wallet.GetResource(EResource.Gold)));

    public override void Do(Visit visit)
    {
        double gold = visit.Wallet.GetResource(EResource.Gold);
        // The bound lies one step above the gold, so that the last limit reaches it: 1000 gold
        // gives 400, 500, 625, 781.25, about 977 and about 1221. Gold is read once, but Prices
        // leaves out what can no longer be paid.
        for (double limit = FirstLimit; limit < Step * gold; limit *= Step)
        {
            // Lazy on purpose of effect: each upgrade is tested only after the one before it has
            // bought.
            foreach (Upgrade upgrade in upgrades.Where(upgrade => upgrade.IsWithin(visit, limit)))
                upgrade.Buy(visit, limit);
        }
    }
}

/// <summary>Something that gold makes stronger, step by step.</summary>
internal abstract class Upgrade
{
    /// <summary>The gold for each step that the player can pay right now, materials included.</summary>
    public abstract IEnumerable<double> Prices(Visit visit);

    /// <summary>Buys every step up to this price.</summary>
    public abstract void Buy(Visit visit, double limit);

    /// <summary>
    /// An empty price list gives false, so locked or finished upgrades are skipped.
    /// </summary>
    public bool IsWithin(Visit visit, double limit) => Prices(visit).Any(price => price <= limit);
}

internal sealed class ItemUpgrade : Upgrade
{
    public override IEnumerable<double> Prices(Visit visit) => visit.Host.Get<LoadoutService>().Worn.Equipments.Select(item => PriceOf(visit, item)).OfType<double>();

    public override void Buy(Visit visit, double limit)
    {
        if (visit.Menus.Open<UIInventoryPanel>("ButtonLoadout") is not { } screen)
            return;

        foreach (EquippableItem item in visit.Host.Get<LoadoutService>().Worn.Equipments.ToArray())
        {
            // A null price compares as false with any limit, so items that cannot be enhanced now
            // are passed over, and PressWhile stops in the same way.
            if (PriceOf(visit, item) <= limit && visit.Menus.Enter<UIEquipmentInfoPanel>(screen, $"Slot{item.EquipmentType}") is { } details)
                visit.Menus.PressWhile(details, "ButtonEnhance", () => PriceOf(visit, item) <= limit);
        }
    }

    /// <summary>
    /// Null means that no step is possible now; Prices drops such entries with OfType.
    /// </summary>
    private static double? PriceOf(Visit visit, EquippableItem item) =>
        visit.Host.Get<BlacksmithService>() is var blacksmith && blacksmith.CanEnhanceNow(item) ? blacksmith.NextStep(item)!.GoldCost.Value : null;
}

/// <summary>The levels of the player's hero, and a quarter as much for the others, who only fight in guild events.</summary>
internal sealed class HeroUpgrade : Upgrade
{
    /// <summary>
    /// Factor on the price of heroes other than the player's own. A level for 200 gold counts as
    /// 800, so it waits for a limit of at least 800.
    /// </summary>
    private const int ShareOfOthers = 4;

    public override IEnumerable<double> Prices(Visit visit) => Heroes().Select(hero => PriceOf(visit, hero)).OfType<double>();

    public override void Buy(Visit visit, double limit)
    {
        if (visit.Menus.Open<UIInventoryPanel>("ButtonLoadout") is not { } loadout || visit.Menus.Enter<UIHeroUpgradePanel>(loadout, "ButtonHeroes") is not { } screen)
            return;

        foreach (EHero hero in Heroes().Where(hero => PriceOf(visit, hero) <= limit))
        {
            visit.Menus.Press(screen, $"Hero{hero}");
            visit.Menus.PressWhile(screen, "ButtonLevelUp", () => PriceOf(visit, hero) <= limit);
        }
    }

    private static IEnumerable<EHero> Heroes() => DataManager.Save.User.GetHeroesUnlocked().Select(static hero => hero.Type);

    /// <summary>
    /// A weighted price, not always the gold paid: it serves only for comparison with the limit.
    /// </summary>
    private static double? PriceOf(Visit visit, EHero hero) => visit.Host.Get<HeroService>() is var heroes && heroes.CanLevelUp(hero)
        ? heroes.NextLevel(hero)!.Cost.Value * (hero == DataManager.Save.User.Hero ? 1 : ShareOfOthers)
        : null;
}

internal sealed class TreeUpgrade : Upgrade
{
    /// <summary>
    /// One price or none: the tree must be unlocked, have a next node and report through HasNotify
    /// that there is something to do.
    /// </summary>
    public override IEnumerable<double> Prices(Visit visit) =>
        DataManager.Save.ButtonFeature.IsUnlock(EFeature.SkillTree) && visit.Host.Get<SkillTreeService>() is { Next: { } node } tree && tree.HasNotify() ? [node.CostValue] : [];

    public override void Buy(Visit visit, double limit)
    {
        // A single press per round, with no further look at the limit, which IsWithin has checked
        // before.
        if (visit.Menus.Open<UISkillTreePanel>("ButtonSkillTree") is { } tree)
            visit.Menus.Press(tree, "ButtonQuickBuy");
    }
}

internal sealed class TalentUpgrade : Upgrade
{
    private const double ReelSeconds = 3;

    public override IEnumerable<double> Prices(Visit visit) =>
        DataManager.Save.ButtonFeature.IsUnlock(EFeature.Talent) && visit.Host.Get<TalentService>().CostUnlockTalent is { } price && visit.Wallet.HasResource(price) ? [price.Value] : [];

    public override void Buy(Visit visit, double limit)
    {
        if (visit.Menus.Open<UITalentPanel>("ButtonTalent") is not { } book)
            return;

        // The price is read again each time, since it may change with every talent. Leaving the
        // shrine with Return makes the book's button reachable for the next round.
        while (IsWithin(visit, limit) && visit.Menus.Enter<UITalentUpgradePanel>(book, "ButtonUpgrade") is { } shrine)
        {
            // Lets the reels run before ButtonPick is pressed.
            visit.Host.Run(ReelSeconds);
            visit.Menus.Press(shrine, "ButtonPick");
            visit.Menus.Return(book);
        }
    }
}
