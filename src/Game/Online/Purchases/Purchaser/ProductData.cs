using Game.Data;

namespace Game.Online;

/// <summary>A product of the catalogue, with its list price as text.</summary>
public readonly record struct ProductData(string Id, PurchaseType Type, string Price);
