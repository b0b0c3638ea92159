namespace Game.Data;

/// <summary>How often a product of the store can be bought.</summary>
public enum PurchaseType
{
    Consumable = 0,
    NonConsumable = 1,
    Subscription = 2,
}
