using Game.Data;

namespace Content.Tables;

/// <summary>The offers whose rows follow a pattern.</summary>
internal static class OfferTables
{
    private const int Gifts = 30;

    private static readonly EEquipmentBoxType[] GiftBoxes = [EEquipmentBoxType.Boot, EEquipmentBoxType.Necklace, EEquipmentBoxType.Drone];

    public static TableFile PlayGifts()
    {
        TableFile table = new("PlayGift", "Id", "Reward", "ProductId");
        for (int run = 1; run <= Gifts; run++)
            table.Add(run, GiftFor(run), run == 1 ? "gift_pack" : "");
        return table;
    }

    /// <summary>Five kinds take turns. The boxes hold what the campaign does not, first UnCommon, then Rare.</summary>
    private static string GiftFor(int run) => Math.DivRem(run - 1, 5) switch
    {
        (_, 0) => $"Resource;Gold;{200 * run}",
        (_, 1) => "Resource;EquipmentRdFragment;10",
        (_, 2) => "Resource;Gem;20",
        (_, 3) => "Resource;SilverKey;1",
        var (box, _) => $"EquipmentBox;{ERarity.UnCommon + box / GiftBoxes.Length};{GiftBoxes[box % GiftBoxes.Length]};1",
    };
}
