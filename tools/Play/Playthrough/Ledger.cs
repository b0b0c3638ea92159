using Game.Core;
using Game.Data;

namespace Play;

/// <summary>Books in a diary what the player of the current host gains and spends, by the habit that does it.</summary>
public sealed class Ledger
{
    private static readonly double[] ItemWorth = [30, 90, 270, 800];

    /// <summary>All other sources pay boxes, whose items the player chooses, which is worth half as much again.</summary>
    private static readonly string[] SourcesOfRandomItems = ["chests", "hall"];

    private readonly Diary diary;
    private readonly Dictionary<EResource, double> seen = new(DataManager.Save.Resources.Resources);
    private int lastItem = DataManager.Save.Inventory.LastIdSave;

    public Ledger(Diary diary)
    {
        this.diary = diary;
        Messenger.AddListener(EventKey.UpdateResource, Book);
    }

    /// <summary>The source for all bookings from now on.</summary>
    public string Source { get; set; } = "time away";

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

    /// <summary>The worth in gems of all that a source has paid.</summary>
    public static double WorthFrom(Diary diary, string source) =>
        diary.Gained.GetValueOrDefault(source, []).Sum(static gain => gain.Value * WorthOf(gain.Key))
        + diary.Items.GetValueOrDefault(source, []).Sum(static item => item.Value * ItemWorth.ElementAtOrDefault((int)item.Key)) * (SourcesOfRandomItems.Contains(source) ? 1 : 1.5);

    /// <summary>Books the items that have come since the last call.</summary>
    public void CountItems(bool areMerged)
    {
        InventorySave inventory = DataManager.Save.Inventory;
        foreach (EquipmentSave item in inventory.Saves.Where(item => !areMerged && item.IdSave > lastItem))
            Add(diary.Items, item.Rarity, 1);
        lastItem = inventory.LastIdSave;
    }

    public void NoteStandstill(RunReport report) => diary.Standstills.Add($"day {diary.Days}, {Source}: {report}");

    private void Book(EResource resource)
    {
        double amount = DataManager.Save.Resources.GetResource(resource);
        double change = amount - seen.GetValueOrDefault(resource);
        seen[resource] = amount;
        if (change != 0)
            Add(change > 0 ? diary.Gained : diary.Spent, resource, Math.Abs(change));
    }

    private void Add<T>(Dictionary<string, Dictionary<T, double>> book, T kind, double amount) where T : notnull
    {
        if (!book.TryGetValue(Source, out Dictionary<T, double>? account))
            book[Source] = account = [];
        account[kind] = account.GetValueOrDefault(kind) + amount;
    }
}
