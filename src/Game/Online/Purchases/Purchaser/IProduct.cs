using Game.Data;

namespace Game.Online;

/// <summary>A product as a purchaser knows it. Receipt and transaction are empty unless it was just purchased.</summary>
public interface IProduct
{
    string Id { get; }

    PurchaseType Type { get; }

    decimal LocalizedPrice { get; }

    string IsoCurrencyCode { get; }

    string LocalizedPriceString { get; }

    string LocalizedTitle { get; }

    string LocalizedDescription { get; }

    bool HasReceipt => Receipt != "";

    string Receipt { get; }

    string TransactionId { get; }
}
