namespace Game.Online;

/// <summary>One payment. <paramref name="Charged"/> is the money that was really taken, in the product's currency.</summary>
public sealed record StoreTransaction(string Id, string ProductId, string Receipt, decimal Charged);
