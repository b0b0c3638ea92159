using Game.Core;
using Game.Data;

namespace Play;

/// <summary>Books in a diary what the player of the current host gains and spends, by the habit that does it.</summary>
public sealed class Ledger
{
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

    private Books Books => diary.Present.Books;

    /// <summary>Books the items that have come since the last call.</summary>
    public void CountItems(bool areMerged)
    {
        InventorySave inventory = DataManager.Save.Inventory;
        foreach (EquipmentSave item in inventory.Saves.Where(item => !areMerged && item.IdSave > lastItem))
            Books.Add(Books.Items, Source, item.Rarity, 1);
        lastItem = inventory.LastIdSave;
    }

    public void NoteStandstill(RunReport report) => diary.Standstills.Add($"day {diary.Days}, {Source}: {report}");

    private void Book(EResource resource)
    {
        double amount = DataManager.Save.Resources.GetResource(resource);
        double change = amount - seen.GetValueOrDefault(resource);
        seen[resource] = amount;
        if (change != 0)
            Books.Add(change > 0 ? Books.Gained : Books.Spent, Source, resource, Math.Abs(change));
    }
}
