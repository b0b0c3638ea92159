/*
 * Spends a large fortune at random and can tell at any time what it is worth. Endow is called once
 * on a new save, then Act any number of times. Worth adds the prices of what was bought to what is
 * left in the wallet, so it gives the same text before and after each complete action. This works
 * only while enhancing, reversing and merging keep to their own items.
 */
using Engine;
using Game.Data;
using Game.Meta;

namespace Bench.Heroes;

/// <summary>A rich player who spends at random. Each kind of action has items of its own, so that all that was paid can be added up again.</summary>
internal static class Spender
{
    private const string Enhanced = "BoneArmor";
    private const string Reversed = "BoneBoot";
    private const string Merged = "Kunai";

    private static InventorySave Bag => DataManager.Save.Inventory;

    public static void Endow()
    {
        Rewards.Grant([LootParams.Of(EResource.Gold, 5_000_000), LootParams.Of(EResource.Gem, 20_000), LootParams.Of(EResource.ArmorFragment, 20_000)]);
        foreach (HeroEntity hero in DataManager.Base.Hero.Rows)
            Rewards.Grant([LootParams.Of(hero.HeroResource, 500), LootParams.Of(hero.StoneResource, 2000)]);
        // 81 is 3 to the power of 4, enough to merge by threes four times over: 27, 9, 3 and 1.
        // The items to be reversed start at level 5, so that level 0 later shows that one has been
        // reversed.
        for (int i = 0; i < 81; i++)
        {
            Bag.AddEquipment(Enhanced, ERarity.Common, 0);
            Bag.AddEquipment(Reversed, ERarity.Common, 5);
            Bag.AddEquipment(Merged, ERarity.Common, 0);
        }
    }

    public static void Act(Host host)
    {
        EHero hero = Dice.Pick(DataManager.Base.Hero.Rows).TypeHero;
        // Some services return an object and others a bool, so the comparisons with null give the
        // arms one type. The result itself is dropped, since an action that is refused is as
        // welcome as one that succeeds. Merging takes the three guns of lowest rarity.
        _ = Dice.Range(0, 7) switch
        {
            0 => host.Get<BlacksmithService>().Enhance(Dice.Pick(ItemsOf(host, Enhanced))),
            1 => host.Get<BlacksmithService>().Reverse(Dice.Pick(ItemsOf(host, Reversed))) != null,
            2 => host.Get<MergeService>().Merge([.. ItemsOf(host, Merged).OrderBy(item => item.EquipmentRarity).Take(3)]) != null,
            3 => host.Get<HeroService>().Unlock(hero),
            4 => host.Get<HeroService>().LevelUp(hero),
            5 => host.Get<HeroService>().StarUp(hero),
            _ => host.Get<HeroSkinService>().Buy(Dice.Pick(host.Get<HeroSkinTable>().Rows)),
        };
    }

    /// <summary>The wallet plus the prices of all that the player has. No action changes it, unless half of one is lost.</summary>
    public static string Worth(Host host)
    {
        BlacksmithService blacksmith = host.Get<BlacksmithService>();
        List<ResourceData> worth = [.. DataManager.Save.Resources.Resources.Select(amount => new ResourceData(amount.Key, amount.Value))];
        // The refund of an item stands for what its levels have cost.
        worth.AddRange(host.Get<LoadoutService>().Inventory.AllEquippableItem.SelectMany(blacksmith.RefundOf));
        // Reversing has a price of its own, which the refund does not return. These items start at
        // level 5, so each one at level 0 has paid it once.
        worth.AddRange(ItemsOf(host, Reversed).Where(item => item.ItemLevel == 0).Select(_ => blacksmith.CostResourceDown!));
        worth.AddRange(host.Get<HeroSkinTable>().Rows.Where(host.Get<HeroSkinService>().IsUnlocked).Select(skin => (ResourceData)skin.Cost!.Data!));
        foreach (HeroSave save in DataManager.Save.User.GetHeroesUnlocked())
        {
            HeroEntity hero = DataManager.Base.Hero.GetHero(save.Type);
            worth.Add(host.Get<HeroService>().UnlockCost(save.Type));
            // The first steps up to the hero's level are those paid for: level 3 adds the costs
            // and fragments of three steps. Stars work in the same way.
            worth.AddRange(hero.LevelUpgrades.Take(save.Level).SelectMany(step => new[] { step.Cost, step.Fragment }));
            worth.AddRange(hero.StarUpgrades.Take(save.Star).Select(step => step.HeroFragment));
        }

        // Energy is left out, so a change in it does not disturb the comparison. The sums are
        // sorted because the texts are compared as a whole.
        IEnumerable<string> sums = worth.Where(part => part.Resource != EResource.Energy).GroupBy(part => part.Resource, (resource, parts) => $"{resource} {parts.Sum(part => part.Value)}");
        // Three guns become one of the next rarity, so each rarity weighs three times the one
        // below it. Of 81 guns with a weight of 1, a merge leaves 78 and one with a weight of 3,
        // again 81 in all.
        return $"{string.Join(", ", sums.Order())}, {ItemsOf(host, Merged).Sum(item => Math.Pow(3, (int)item.EquipmentRarity))} common guns";
    }

    private static List<EquippableItem> ItemsOf(Host host, string id) => [.. host.Get<LoadoutService>().Inventory.AllEquippableItem.Where(item => item.Id == id)];
}
