namespace Game.Online;

/// <summary>A purchase was paid. The receipt is never logged.</summary>
public readonly record struct PurchaseComplete(string ProductId, string Receipts, IProduct? ProductResult);
