using Game.Data;

namespace Game.Online;

/// <summary>A product of the catalogue, with its list price as text.</summary>
public readonly record struct ProductData(string Id, PurchaseType Type, string Price);

/// <summary>The store has answered the initialisation.</summary>
public readonly record struct PurchaseInitialize(InitializationStatus Status);

/// <summary>A purchase was handed to the store.</summary>
public readonly record struct PurchaseProcess(string ProductId);

/// <summary>A purchase was paid. The receipt is never logged.</summary>
public readonly record struct PurchaseComplete(string ProductId, string Receipts, IProduct? ProductResult);

/// <summary>A purchase has failed.</summary>
public readonly record struct PurchaseError(string ProductId, PurchaseStatus ErrorType, IProduct? Product);

/// <summary>Whether the store can be used.</summary>
public enum InitializationStatus
{
    Ready,
    NotReady,
}
