namespace Game.Online;

/// <summary>How a purchase ended for its caller.</summary>
public enum PurchaseState
{
    Success,
    Fail,

    /// <summary>The order is still open. If the store delivers later, the goods are granted then and shown at home.</summary>
    Pending,
}
