using Game.Core;
using Game.Data;

namespace Game.Meta;

/// <summary>Sells a fixed amount of a resource on the spot.</summary>
public sealed class ShopResourceService(ShopResourceTable table, ResourcesSave wallet) : Service
{
    /// <summary>Null for a resource that is not sold, or whose price is no resource.</summary>
    public ShopResourceEntity? Find(EResource resource) => table.Get(resource) is { Cost: not null } offer ? offer : null;

    /// <summary>Null when the price cannot be paid.</summary>
    public List<LootParams>? Buy(ShopResourceEntity offer) => wallet.TryPay(offer.Cost!) ? Rewards.Grant(LootParams.Of(offer.Buy)) : null;
}
