using Game.Core;
using Game.Data;

namespace Game.Online;

/// <summary>A product of <see cref="MockupPurchase"/>, priced as the catalogue says.</summary>
public sealed class MockupProduct(ProductData data) : IProduct
{
    public string Id => data.Id;

    public PurchaseType Type => data.Type;

    public decimal LocalizedPrice => decimal.TryParse(data.Price.Replace("$", ""), Formats.Culture, out decimal price) ? price : 0;

    public string IsoCurrencyCode => "$";

    public string LocalizedPriceString => data.Price;

    public string LocalizedTitle { get; set; } = "";

    public string LocalizedDescription { get; set; } = "";

    public string Receipt => "";

    public string TransactionId => "";
}
