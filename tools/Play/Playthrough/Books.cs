using Game.Data;

namespace Play;

/// <summary>What a player has gained and spent, by source.</summary>
public sealed class Books
{
    private static readonly double[] ItemWorth = [30, 90, 270, 800];

    /// <summary>All other sources pay boxes, whose items the player chooses, which is worth half as much again.</summary>
    private static readonly string[] SourcesOfRandomItems = ["chests", "hall"];

    public Dictionary<string, Dictionary<EResource, double>> Gained { get; init; } = [];

    public Dictionary<string, Dictionary<EResource, double>> Spent { get; init; } = [];

    /// <summary>By rarity, without those that a merge has made.</summary>
    public Dictionary<string, Dictionary<ERarity, double>> Items { get; init; } = [];

    /// <summary>What a resource is worth in gems.</summary>
    public static double WorthOf(EResource resource) => resource switch
    {
        EResource.Gold => 1 / 50.0,
        EResource.Gem or (>= EResource.BaseStone and <= EResource.LightStone) or (>= EResource.MainWpFragment and <= EResource.BootFragment) or EResource.HonorPoint => 1,
        >= EResource.NormalHero and <= EResource.EvilHero => 10,
        EResource.SilverKey => 60,
        EResource.GoldenKey => 250,
        EResource.HeroKey => 100,
        EResource.WindKey => 40,
        EResource.ReviveCard => 50,
        EResource.Drill or EResource.Bomb => 15,
        EResource.Quagmire => 0.2,
        EResource.Steel => 0.1,
        _ => 0,
    };

    public static Books SumOf(IEnumerable<Books> parts)
    {
        Books sum = new();
        foreach (Books part in parts)
        {
            AddAll(sum.Gained, part.Gained);
            AddAll(sum.Spent, part.Spent);
            AddAll(sum.Items, part.Items);
        }

        return sum;
    }

    public static void Add<T>(Dictionary<string, Dictionary<T, double>> book, string source, T kind, double amount) where T : notnull
    {
        if (!book.TryGetValue(source, out Dictionary<T, double>? account))
            book[source] = account = [];
        account[kind] = account.GetValueOrDefault(kind) + amount;
    }

    public double Gain(string source, EResource resource) => Gained.GetValueOrDefault(source, []).GetValueOrDefault(resource);

    /// <summary>The worth in gems of all that a source has paid, without the tools that the mine itself has used up.</summary>
    public double WorthFrom(string source) =>
        Gained.GetValueOrDefault(source, []).Where(gain => source != "mine" || gain.Key is not (EResource.Drill or EResource.Bomb)).Sum(static gain => gain.Value * WorthOf(gain.Key))
        + Items.GetValueOrDefault(source, []).Sum(static item => item.Value * ItemWorth.ElementAtOrDefault((int)item.Key)) * (SourcesOfRandomItems.Contains(source) ? 1 : 1.5);

    private static void AddAll<T>(Dictionary<string, Dictionary<T, double>> sum, Dictionary<string, Dictionary<T, double>> part) where T : notnull
    {
        foreach ((string source, Dictionary<T, double> account) in part)
            foreach ((T kind, double amount) in account)
                Add(sum, source, kind, amount);
    }
}
