namespace Game.Online;

/// <summary>A purchase was handed to the store.</summary>
public readonly record struct PurchaseProcess(string ProductId);
