using Game.Data;

namespace Game.Online;

/// <summary>The answer to one call of <see cref="IAPManager.BuyProduct"/>. On success the goods are already saved.</summary>
public sealed class PurchaseResult(PurchaseState state, IAPPackage? package, IReadOnlyList<LootParams> loot)
{
    private IReadOnlyList<LootParams> unshownLoot = loot;

    public PurchaseState State => state;

    /// <summary>Null for a product that is not in the catalogue.</summary>
    public IAPPackage? Package => package;

    /// <summary>Hands the loot to a caller that shows it now. Loot that nobody takes is shown at home.</summary>
    public IReadOnlyList<LootParams> TakeLoot()
    {
        IReadOnlyList<LootParams> taken = unshownLoot;
        unshownLoot = [];
        return taken;
    }
}
