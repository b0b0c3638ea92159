namespace Game.Online;

/// <summary>The store's products, and the transactions that were paid and never confirmed.</summary>
public sealed record StoreStart(IReadOnlyList<StoreProduct> Products, IReadOnlyList<StoreTransaction> Unconfirmed);
