/*
 * Describes one product in an immutable record, with an optional payment attached. Receipt and
 * TransactionId are read from that payment and are empty without one. StorePurchase attaches a
 * payment to a copy, so the listed product stays without a receipt.
 */
using Game.Data;

namespace Game.Online;

/// <summary>A product as the store describes it.</summary>
public sealed record StoreProduct : IProduct
{
    public required string Id { get; init; }

    public PurchaseType Type { get; init; }

    public decimal LocalizedPrice { get; init; }

    public string IsoCurrencyCode { get; init; } = "";

    public string LocalizedPriceString { get; init; } = "";

    public string LocalizedTitle { get; init; } = "";

    public string LocalizedDescription { get; init; } = "";

    /// <summary>
    /// False unless it is set, and StorePurchase.Purchase refuses a product for which it is false.
    /// </summary>
    public bool IsAvailable { get; init; }

    /// <summary>Set on the product that comes with a delivery.</summary>
    public StoreTransaction? Transaction { get; init; }

    public string Receipt => Transaction?.Receipt ?? "";

    public string TransactionId => Transaction?.Id ?? "";

    /// <summary>Without the receipt.</summary>
    public override string ToString() =>
        $"--------------------------------\n Id: {Id}\n Type: {Type}\n LocalizedPrice: {LocalizedPrice}\n IsoCurrencyCode: {IsoCurrencyCode}\n"
        + $" LocalizedPriceString: {LocalizedPriceString}\n --------------------------------\n";
}
