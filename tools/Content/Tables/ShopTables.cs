/*
 * Writes the chest table and the equipment box table from the equipment rows, so a new item enters
 * both without a change here. Chests first gathers lists of Drop records through small helpers,
 * then writes each drop as a row that repeats the chest's own terms. Boxes writes one row for each
 * pair of rarity and box kind, with the item numbers joined in one cell.
 */
using Game.Data;
using Game.Meta;

namespace Content.Tables;

/// <summary>The chests and boxes, which list every item of the game.</summary>
internal static class ShopTables
{
    private const int Hour = 3600;
    private const int None = ChestEntity.None;
    private const int RandomBoxPieces = 3;

    public static TableFile Chests(EquipmentTable equipment)
    {
        // With 20 items, this gives 20 Common rows of weight 80 and 20 UnCommon rows of weight 20,
        // so the split between them stays 80 to 20.
        Drop[] silver = [.. Items(equipment, (ERarity.Common, 80), (ERarity.UnCommon, 20)), Gold(200, 400), .. Parts(4, 6)];
        Drop[] golden = [.. Items(equipment, (ERarity.UnCommon, 70), (ERarity.Rare, 27), (ERarity.Epic, 3)), Gold(800, 1200), .. Parts(10, 14)];
        Drop[] hero =
        [
            .. Resources(EChestReward.HeroFragment, EResource.NormalHero, EResource.EvilHero, 6, 10),
            .. Resources(EChestReward.HeroStone, EResource.BaseStone, EResource.LightStone, 10, 14),
            Gold(300, 500),
        ];

        TableFile table = new("Chest", "Chest", "RewardAdTime", "RewardAdMaxDay", "Gem", "Key", "RewardType", "Id", "Rarity", "Min", "Max", "Weight");
        Add(EChest.Silver, adSeconds: 4 * Hour, adsADay: 2, gems: 60, EResource.SilverKey, silver);
        Add(EChest.Golden, adSeconds: 44 * Hour, adsADay: 1, gems: 250, EResource.GoldenKey, golden);
        // Takes the same drops as the single golden chest for nine times its gems, without a key
        // or ads. Hero10 relates to Hero in the same way.
        Add(EChest.Golden10, adSeconds: None, adsADay: 0, gems: 2250, EResource.None, golden);
        Add(EChest.Hero, adSeconds: 20 * Hour, adsADay: 1, gems: 100, EResource.HeroKey, hero);
        Add(EChest.Hero10, adSeconds: None, adsADay: 0, gems: 900, EResource.None, hero);
        return table;

        void Add(EChest chest, int adSeconds, int adsADay, int gems, EResource key, Drop[] drops)
        {
            foreach (Drop drop in drops)
                table.Add(chest, adSeconds, adsADay, gems, key, drop.Group, drop.Id, drop.Rarity, drop.Min, drop.Max, drop.Weight);
        }
    }

    /// <summary>A slot's box offers all items of the slot.</summary>
    public static TableFile Boxes(EquipmentTable equipment)
    {
        TableFile table = new("EquipmentBox", "Id", "Rarity", "Type", "Ids");
        int id = 0;
        foreach (ERarity rarity in (ERarity[])[ERarity.UnCommon, ERarity.Rare, ERarity.Epic])
            foreach (EEquipmentBoxType kind in Enum.GetValues<EEquipmentBoxType>())
            {
                // Kinds and slots are two enums matched by the names of their members, so renaming
                // a member in one of them empties the box. A kind without matching items still
                // gets its row, with an empty Ids cell. The random box repeats the AnyItem marker
                // three times instead of listing items.
                IEnumerable<int> pieces = kind == EEquipmentBoxType.Random
                    ? Enumerable.Repeat(EquipmentBoxEntity.AnyItem, RandomBoxPieces)
                    : equipment.Rows.Where(item => item.Type.ToString() == kind.ToString()).Select(static item => item.IdNum);
                table.Add(id++, rarity, kind, string.Join('|', pieces));
            }

        return table;
    }

    /// <summary>Every item has a row in each rarity, so the rarities keep their shares however many items there are.</summary>
    private static IEnumerable<Drop> Items(EquipmentTable equipment, params (ERarity Rarity, int Percent)[] shares) =>
        from share in shares
        from item in equipment.Rows
        select new Drop(EChestReward.Equipment, item.Id, share.Rarity, 1, 1, share.Percent);

    private static Drop Gold(int min, int max) => new(EChestReward.Currency, nameof(EResource.Gold), null, min, max, 1);

    private static IEnumerable<Drop> Parts(int min, int max) => Resources(EChestReward.Fragment, EResource.MainWpFragment, EResource.BootFragment, min, max);

    /// <summary>
    /// Takes every number from first to last, both included, so the result depends on the order of
    /// EResource. A member inserted between the two joins the drops, and a last that lies well
    /// before first makes Range throw.
    /// </summary>
    private static IEnumerable<Drop> Resources(EChestReward group, EResource first, EResource last, int min, int max) =>
        Enumerable.Range((int)first, last - first + 1).Select(id => new Drop(group, ((EResource)id).ToString(), null, min, max, 1));

    /// <summary>
    /// Rarity is null for anything but equipment and becomes an empty cell.
    /// </summary>
    private sealed record Drop(EChestReward Group, string Id, ERarity? Rarity, int Min, int Max, int Weight);
}
