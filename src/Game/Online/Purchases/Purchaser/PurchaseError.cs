namespace Game.Online;

/// <summary>A purchase has failed.</summary>
public readonly record struct PurchaseError(string ProductId, PurchaseStatus ErrorType, IProduct? Product);
