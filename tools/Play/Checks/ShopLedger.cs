using Game.Data;
using Game.Meta;
using Game.Online;

namespace Play;

/// <summary>Keeps its own books of a new player's wallet and compares them with what the save says he has bought.</summary>
internal sealed class ShopLedger
{
    private readonly Host host;
    private readonly ResourcesSave wallet = DataManager.Save.Resources;
    private readonly Dictionary<EResource, double> seen;
    private readonly Dictionary<EResource, double> spent = [];
    private readonly Dictionary<EChest, HashSet<DateTime>> adOpenings = Enum.GetValues<EChest>().ToDictionary(static kind => kind, static _ => new HashSet<DateTime> { default });
    private readonly Dictionary<string, string> paidProducts = [];
    private readonly double firstEnergy;

    public ShopLedger(Host host)
    {
        this.host = host;
        seen = new Dictionary<EResource, double>(wallet.Resources);
        firstEnergy = wallet.GetResource(EResource.Energy);
        Messenger.AddListener(EventKey.UpdateResource, Book);
        host.Get<DemoStore>().Delivered += transaction => paidProducts[transaction.Id] = transaction.ProductId;
    }

    /// <summary>Every gem that has left the wallet must be the price of something that the save has recorded, and the reverse.</summary>
    public string? FindFault()
    {
        if (wallet.Resources.Any(static amount => amount.Value < 0))
            return "an amount is negative";

        double prices = host.Get<ChestTable>().Rows.Sum(GemsFor) + GemsForGold() + GemsForEnergy();
        double gems = spent.GetValueOrDefault(EResource.Gem);
        return gems == prices ? null : $"{gems} gems were taken for goods that cost {prices}";
    }

    /// <summary>Every payment that the store has delivered must have been granted once.</summary>
    public string? FindUnpaidDelivery()
    {
        if (DataManager.Save.User.IAP_Count != paidProducts.Count)
            return $"{paidProducts.Count} payments were granted {DataManager.Save.User.IAP_Count} times";

        OfferSave records = host.Get<OffersSave>().GemSave;
        return host.Get<OfferGemTable>().Rows
            .Where(pack => records.GetItem(pack.Id)!.BoughtCount != paidProducts.Values.Count(product => product == pack.ProductId))
            .Select(static pack => $"{pack.ProductId} was not granted as often as it was paid")
            .FirstOrDefault();
    }

    private void Book(EResource resource)
    {
        double amount = wallet.GetResource(resource);
        spent[resource] = spent.GetValueOrDefault(resource) + Math.Max(0, seen.GetValueOrDefault(resource) - amount);
        seen[resource] = amount;
    }

    /// <summary>A press that neither a key nor an ad has paid for costs gems.</summary>
    private double GemsFor(ChestEntity chest)
    {
        ChestBaseSave save = host.Get<ChestsSave>().Saves[chest.Type];
        adOpenings[chest.Type].Add(save.TimeLastOpenAd);
        double presses = (double)save.OpenCount / chest.NumberOpen;
        return (presses - spent.GetValueOrDefault(chest.KeyCost.Resource) - (adOpenings[chest.Type].Count - 1)) * chest.CurrencyCost.Value;
    }

    private double GemsForGold() => host.Get<OfferGoldTable>().Rows.Sum(pack => pack.Gems * host.Get<OffersSave>().GoldSave.GetItem(pack.Id)!.BoughtCount);

    private double GemsForEnergy()
    {
        ShopResourceEntity offer = host.Get<ShopResourceTable>().Require(EResource.Energy);
        return (wallet.GetResource(EResource.Energy) - firstEnergy) / offer.Value * offer.Cost!.Value;
    }
}
