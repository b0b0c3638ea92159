using System.Text.Json.Serialization;
using Game.Data;

namespace Game.Meta;

/// <summary>The flash sales and the starter chain, with one entry for each row of their table.</summary>
public sealed class FlashSaleSaves() : BaseDatasave("FlashSale")
{
    public Dictionary<int, FlashSaleSave> Saves { get; set; } = Table.Rows.ToDictionary(static row => row.Id, EntryFor);

    /// <summary>The starter pack has been presented, so its home button is shown.</summary>
    public bool ShowStarterPack { get; set; }

    // The packs that follow the starter pack. Nothing reads these flags: a pack is offered as soon as the one before it is bought.
    public bool ShowDroneEpic { get; set; }
    public bool ShowArmorEpic { get; set; }
    public bool ShowHelmetEpic { get; set; }
    public bool ShowNecklaceEpic { get; set; }
    public bool ShowBootEpic { get; set; }

    /// <summary>A sale has started since the shop's page of sales was last opened.</summary>
    public bool IsNoti { get; set; }

    [JsonIgnore]
    public bool HasFlashSale
    {
        get
        {
            foreach (FlashSaleSave save in Saves.Values)
            {
                if (save.IsRunning && Table.Has(save.Id))
                    return true;
            }

            return false;
        }
    }

    private static FlashSaleTable Table => DataManager.Base.Get<FlashSaleTable>();

    /// <summary>Null for a kind without a row.</summary>
    public FlashSaleSave? GetSave(EFlashSale sale)
    {
        foreach (FlashSaleSave save in Saves.Values)
        {
            if (save.Sale == sale)
                return save;
        }

        return null;
    }

    /// <summary>Starts or restarts a sale. A running sale keeps its end.</summary>
    /// <returns>Whether the sale runs now.</returns>
    public bool ActiveSale(EFlashSale sale)
    {
        if (sale.IsStarterPack || GetSave(sale) is not { } save || Table.Get(sale) is not { } row)
        {
            Logger.Log($"Not Found Flash Sale: {sale} In Save Data");
            return false;
        }

        if (save.IsRunning)
            return true;

        (save.IsActive, save.TimeEnd, IsNoti) = (true, UtcClock.Now + row.TimeEndAdd, true);
        Save();
        Messenger.Broadcast(EventKey.NewFlashSaleCome);
        return true;
    }

    /// <summary>Packs of the chain are open until they are bought, the other sales while they run.</summary>
    public bool IsOpen(EFlashSale sale) => GetSave(sale) is { } save && (sale.IsStarterPack ? !save.IsClaimed : save.IsRunning);

    /// <summary>Whether the sale was bought today. Nothing counts how often a sale is shown, so the row's limit has no other effect.</summary>
    public bool IsMaxShowInDay(EFlashSale sale) => GetSave(sale)?.ShowInDay >= Table.Get(sale)?.MaxShowInDay;

    public void ClaimFlashSale(EFlashSale sale)
    {
        GetSave(sale)?.Claim();
        Save();
    }

    public void MarkShown(EFlashSale sale)
    {
        GetSave(sale)?.IsShowed = true;
        ShowStarterPack |= sale.IsStarterPack;
        Save();
    }

    public void ClearNews()
    {
        if (!IsNoti)
            return;

        IsNoti = false;
        Save();
    }

    public override void OnLoaded()
    {
        if (ShowStarterPack || !DataManager.Save.ButtonFeature.IsUnlock(EFeature.StarterPack))
            return;

        ShowStarterPack = true;
        Save();
    }

    public override void Fix()
    {
        // An entry without a row is kept, as the row may only be missing in this version.
        foreach (FlashSaleEntity row in Table.Rows.Where(row => Saves.GetValueOrDefault(row.Id)?.Sale != row.Type))
        {
            Saves[row.Id] = EntryFor(row);
            Save();
        }

        foreach (FlashSaleSave ended in Saves.Values.Where(static save => save is { IsActive: true, IsRunning: false }))
        {
            ended.Deactivate();
            Save();
        }
    }

    public override void NextDay()
    {
        foreach (FlashSaleSave save in Saves.Values)
            save.NextDay();
    }

    private static FlashSaleSave EntryFor(FlashSaleEntity row) => new() { Id = row.Id, Sale = row.Type };
}
