using System.Text.Json.Serialization;
using Game.Data;

namespace Game.Meta;

/// <summary>The sales that hero trials have opened, with one entry for each row of their table.</summary>
public sealed class HotSaleHeroSaves() : BaseDatasave("HotSaleHero")
{
    public Dictionary<int, HotSaleHeroSave> Saves { get; set; } = Table.Rows.ToDictionary(static row => row.Id, EntryFor);

    /// <summary>The home screen still has to show the sale of the hero that was tried last.</summary>
    public bool CanShowHeroSale { get; set; }

    public EHero HeroShowSale { get; set; } = EHero.None;

    [JsonIgnore]
    public int RunningCount
    {
        get
        {
            int count = 0;
            foreach (HotSaleHeroSave sale in Saves.Values)
                count += IsOffered(sale) ? 1 : 0;
            return count;
        }
    }

    private static HotSaleHeroTable Table => DataManager.Base.Get<HotSaleHeroTable>();

    public HotSaleHeroSave? Get(EHero hero) => Saves.Values.FirstOrDefault(sale => sale.Hero == hero);

    /// <summary>The running sale that ends first, or null.</summary>
    public HotSaleHeroSave? GetHeroNewest()
    {
        HotSaleHeroSave? first = null;
        foreach (HotSaleHeroSave sale in Saves.Values)
        {
            if (IsOffered(sale) && (first == null || sale.TimeEnd < first.TimeEnd))
                first = sale;
        }

        return first;
    }

    /// <summary>The running sales, the one that ends first at the front.</summary>
    public List<HotSaleHeroSave> FindRunning() => [.. Saves.Values.Where(IsOffered).OrderBy(static sale => sale.TimeEnd)];

    /// <summary>Starts the hero's sale and schedules its pop-up for the home screen. A hero without a row has no sale.</summary>
    public void Activate(EHero hero)
    {
        if (Table.GetSaleHero(hero) is not { } row || Get(hero) is not { } sale)
            return;

        sale.ActivateHotSale(row.Time);
        (CanShowHeroSale, HeroShowSale) = (true, hero);
        Save();
    }

    public void Deactivate(EHero hero)
    {
        Get(hero)?.DeactivateHotSale();
        Save();
    }

    public void ClearPopup()
    {
        if (!CanShowHeroSale)
            return;

        (CanShowHeroSale, HeroShowSale) = (false, EHero.None);
        Save();
    }

    public override void Fix()
    {
        foreach (HotSaleHeroEntity row in Table.Rows.Where(row => Saves.GetValueOrDefault(row.Id)?.Hero != row.Hero))
        {
            Saves[row.Id] = EntryFor(row);
            Save();
        }

        foreach (HotSaleHeroSave ended in Saves.Values.Where(static sale => sale is { IsActivated: true, IsRunning: false }))
        {
            ended.DeactivateHotSale();
            Save();
        }
    }

    /// <summary>A sale without a row belongs to another version. It is kept, but not shown.</summary>
    private static bool IsOffered(HotSaleHeroSave sale) => sale.IsRunning && Table.Has(sale.Id);

    private static HotSaleHeroSave EntryFor(HotSaleHeroEntity row) => new() { Id = row.Id, Hero = row.Hero };
}
