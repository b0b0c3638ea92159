using Game.Data;

namespace Content.Tables;

/// <summary>The offers whose rows follow a pattern: the play gifts, and a pack with its product for each world of the campaign.</summary>
internal static class OfferTables
{
    private const int Gifts = 30;

    private static readonly string[] FrameColors = ["Green", "Blue", "Purple", "Gold"];
    private static readonly EEquipmentBoxType[] GiftBoxes = [EEquipmentBoxType.Boot, EEquipmentBoxType.Necklace, EEquipmentBoxType.Drone];

    public static TableFile[] Make(DungeonStageTable stages)
    {
        int worlds = stages.Rows.Count(static stage => stage.Stage.Split('_') is [var world, "1"] && world.StartsWith("World", StringComparison.Ordinal));
        TableFile packs = new("OfferDungeon", "Id", "DungeonId", "ProductId", "SaleOff", "XValue", "FrameColor", "Rewards");
        TableFile products = new("IapConfig.worlds", "Product", "PurchaseType", "Price");
        for (int id = 0; id < worlds; id++)
        {
            string product = $"world_{id + 1}";
            string rewards = $"Resource;Gem;500|Resource;Gold;{5_000 * (id + 1)}|Resource;GoldenKey;3|Resource;ReviveCard;3";
            packs.Add(id, id, product, 67, 3, FrameColors[id % FrameColors.Length], rewards);
            products.Add(product, PurchaseType.Consumable, 4.99);
        }

        return [packs, products, PlayGifts()];
    }

    private static TableFile PlayGifts()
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
