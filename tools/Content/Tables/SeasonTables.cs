/*
 * Writes the battle pass, the login weeks and the bundles sold beside them, the latter with a
 * second table of their store products. Make returns the four tables together. Weeks and bundle
 * packs meet in the EventId, which is the position in WeekPrizes for the one and in Packs for the
 * other, so reordering either list changes which belong together.
 */
using Game.Data;

namespace Content.Tables;

/// <summary>The battle pass and the login weeks.</summary>
internal static class SeasonTables
{
    private const int PassLevels = 30;
    private const int SeasonSeconds = 28 * 24 * 60 * 60;

    /// <summary>
    /// Six prizes make six weeks, as many as there are packs. The hero comes first and so belongs
    /// to event 0.
    /// </summary>
    private static readonly string[] WeekPrizes =
        ["Hero;PoisonHero", .. new[] { "Drone", "Necklace", "Boot", "MainWeapon", "Random" }.Select(static box => $"EquipmentBox;Epic;{box};1")];

    private static readonly (EEquipment Slot, string Name, EResource Parts)[] Packs =
    [
        (EEquipment.MainWeapon, "gun", EResource.MainWpFragment),
        (EEquipment.Drone, "drone", EResource.DroneFragment),
        (EEquipment.Necklace, "necklace", EResource.NecklaceFragment),
        (EEquipment.Armor, "armor", EResource.ArmorFragment),
        (EEquipment.Helmet, "helmet", EResource.HelmetFragment),
        (EEquipment.Boot, "boot", EResource.BootFragment),
    ];

    /// <summary>
    /// The position of a size gives the bundle's Id and, plus one, the ending of its product name.
    /// </summary>
    private static readonly (int Gems, ERarity Box, int Boxes, int Parts, double Price)[] Bundles =
        [(150, ERarity.Rare, 1, 50, 1.99), (200, ERarity.Epic, 1, 100, 4.99), (500, ERarity.Epic, 2, 100, 9.99)];

    public static TableFile[] Make() => [BattlePass(), LoginWeeks(), .. LoginBundles()];

    private static TableFile BattlePass()
    {
        TableFile table = new("BattlePass", "Id", "Level", "ExpRequire", "Free", "Premium", "ProductId", "Time");
        for (int level = 1; level <= PassLevels; level++)
        {
            (string free, string premium) = PassRewards(level);
            // Level 1 requires 150 and level 30 requires 135000. Only the first row carries the
            // product and the season's length of 2419200 seconds; the others leave them empty or
            // 0.
            table.Add(level - 1, level, 150 * level * level, free, premium, level == 1 ? "pass_premium" : "", level == 1 ? SeasonSeconds : 0);
        }

        return table;
    }

    /// <summary>
    /// The case of the last level has to stand first: 30 % 5 is 0, which would otherwise fall
    /// through to the golden keys.
    /// </summary>
    private static (string Free, string Premium) PassRewards(int level) => (level % 5) switch
    {
        _ when level == PassLevels => ("EquipmentBox;Epic;Random;1", "EquipmentBox;Epic;MainWeapon;1"),
        1 => ($"Resource;Gold;{300 * level}", "Resource;Gem;150"),
        2 => ("Resource;Gem;20", "Resource;HeroKey;2"),
        3 => ("Resource;EquipmentRdFragment;20", "Resource;SilverKey;3"),
        4 => ("Resource;WindKey;2", "Resource;WindKey;5"),
        _ => ("Resource;GoldenKey;1", "Resource;GoldenKey;2"),
    };

    private static TableFile LoginWeeks()
    {
        TableFile table = new("SevenDaysLogin", "Id", "Reward", "EventId");
        foreach ((int week, string prize) in WeekPrizes.Index())
        {
            string[] resources = [$"Gold;{2000 * (week + 1)}", "SilverKey;2", "Gem;50", "HeroKey;2", "WindKey;3", "GoldenKey;1"];
            // The six resources take days 0 to 5, and the appended prize lands on day 6. Gold
            // grows by week, from 2000 in the first to 12000 in the sixth.
            foreach ((int day, string reward) in resources.Select(static resource => $"Resource;{resource}").Append(prize).Index())
                table.Add(day, reward, week);
        }

        return table;
    }

    private static TableFile[] LoginBundles()
    {
        TableFile bundles = new("SevenDaysLoginBundle", "Id", "Reward", "ProductId", "EventId", "Tag");
        TableFile products = new("IapConfig.login", "Product", "PurchaseType", "Price");
        foreach ((int pack, (EEquipment slot, string name, EResource parts)) in Packs.Index())
            foreach ((int id, var size) in Bundles.Index())
            {
                // The same name goes into both tables and links a bundle to its price. The first
                // size of the gun pack becomes "login_gun_1".
                string product = $"login_{name}_{id + 1}";
                bundles.Add(id, $"Resource;Gem;{size.Gems}|EquipmentBox;{size.Box};{slot};{size.Boxes}|Resource;{parts};{size.Parts}", product, pack, slot);
                products.Add(product, PurchaseType.Consumable, size.Price);
            }

        return [bundles, products];
    }
}
