namespace Game.Online;

/// <summary>The store has refused a purchase, or the player has cancelled it.</summary>
public sealed class StoreException(PurchaseStatus reason) : Exception($"The purchase failed: {reason}.")
{
    public PurchaseStatus Reason => reason;
}
