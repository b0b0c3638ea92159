using Game.Data;

namespace Content.Tables;

/// <summary>What follows from a world's stages: their rewards, and the world's pack with its product. Each world has files of its own.</summary>
internal static class CampaignTables
{
    private const int Stages = 30;

    private static readonly string[] FrameColors = ["Green", "Blue", "Purple", "Gold"];

    public static IEnumerable<TableFile> Make(DungeonStageTable stages) =>
        from stage in stages.Rows
        let place = stage.Stage.Split(["World", "_"], StringSplitOptions.None)
        where place is ["", _, _]
        group (Number: int.Parse(place[2]), Row: stage) by int.Parse(place[1]) into world
        from table in new[] { Rewards(world.Key, world), Pack(world.Key), Product(world.Key) }
        select table;

    private static string FileOf(string table, int world) => world == 1 ? table : $"{table}.world{world}";

    /// <summary>
    /// A stage pays by the level of its enemies. Cards come after the 2nd, 4th and 7th of each ten, and after the bosses on
    /// the way.
    /// </summary>
    private static TableFile Rewards(int world, IEnumerable<(int Number, DungeonStageEntity Row)> stages)
    {
        TableFile table = new(FileOf("Dungeon", world), "Dungeon", "Stages", "Buff", "Reward");
        foreach ((int number, DungeonStageEntity stage) in stages)
        {
            int level = stage.LevelEnemyStage;
            bool hasCard = number % 10 is 0 or 2 or 4 or 7 && number != Stages;
            string reward = $"Resource;Gold;{15 * (level + 5)}|Exp;{10 + 2 * level}|Resource;BaseStone;2"
                + "|Resource;MainWpFragment;2|Resource;ArmorFragment;2|Resource;HelmetFragment;2|Resource;PigCoin;1";
            table.Add(world - 1, stage.Stage, hasCard ? 1 : 0, reward);
        }

        return table;
    }

    private static TableFile Pack(int world)
    {
        TableFile table = new(FileOf("OfferDungeon", world), "Id", "DungeonId", "ProductId", "SaleOff", "XValue", "FrameColor", "Rewards");
        string rewards = $"Resource;Gem;500|Resource;Gold;{5_000 * world}|Resource;GoldenKey;3|Resource;ReviveCard;3";
        table.Add(world - 1, world - 1, $"world_{world}", 67, 3, FrameColors[(world - 1) % FrameColors.Length], rewards);
        return table;
    }

    private static TableFile Product(int world)
    {
        TableFile table = new($"IapConfig.world{world}", "Product", "PurchaseType", "Price");
        table.Add($"world_{world}", PurchaseType.Consumable, 4.99);
        return table;
    }
}
