namespace GuildStore;

/// <summary>The game's tables of crates, milestones and shop items, built into the store from the same files.</summary>
internal static class ActivityTables
{
    private const string HonorPoint = "HonorPoint";

    public static IReadOnlyDictionary<int, Crate> Crates { get; } =
        Read("GuildActivityCrate", static row => new Crate(int.Parse(row["GuildPointRequire"]), new Loot(row["Reward"])));

    public static IReadOnlyDictionary<int, Milestone> Milestones { get; } =
        Read("GuildActivityMilestone", static row => new Milestone(Enum.Parse<EGuildMilestone>(row["Mission"]), int.Parse(row["Target"]), new Loot(row["Reward"])));

    public static IReadOnlyDictionary<int, ShopItem> Shop { get; } =
        Read("GuildActivityShop", static row => new ShopItem(new Loot(row["Item"]), row["Cost"].Split(';') is [HonorPoint, var price, ..] ? int.Parse(price) : 0));

    private static Dictionary<int, T> Read<T>(string table, Func<Dictionary<string, string>, T> toRow)
    {
        using StreamReader file = new(typeof(ActivityTables).Assembly.GetManifestResourceStream(table)!);
        string[][] lines = [.. file.ReadToEnd().Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries).Select(static line => line.Split('\t'))];
        return lines.Skip(1).Select(cells => lines[0].Zip(cells).ToDictionary()).ToDictionary(static row => int.Parse(row["Id"]), toRow);
    }

    public sealed record Crate(int GuildPointRequire, Loot Reward);

    public sealed record Milestone(EGuildMilestone Mission, int Target, Loot Reward);

    /// <param name="Honor">0 for an item with another price, which the game takes from its wallet.</param>
    public sealed record ShopItem(Loot Item, int Honor);

    /// <summary>A loot text such as "Resource;HonorPoint;20". The store understands its own two resources only.</summary>
    public sealed record Loot(string Text)
    {
        public int Points => AmountOf("GuildPoint");

        public int Honor => AmountOf(HonorPoint);

        private int AmountOf(string resource) => Text.Split(';') is ["Resource", var name, var amount, ..] && name == resource ? int.Parse(amount) : 0;
    }
}
