using Game.Online;
using Game.UI;

namespace Game.Meta;

/// <summary>Shows the home button of the limited bundles from when they are offered until all are bought.</summary>
public sealed class BundleLimitedOfferUnlockable(BundleLimitedOfferService bundles, IAPManager store) : Component, IUnlockable
{
    public bool Validate() => bundles is { IsUnlockable: true, IsBoughtAll: false };

    /// <summary>Listens also while the button is hidden, since buying the starter pack unlocks it.</summary>
    protected override void OnCreated()
    {
        store.OnPurchaseEvent += OnPurchase;
        Undo(() => store.OnPurchaseEvent -= OnPurchase);
    }

    private void OnPurchase(PurchaseState state, IProduct? product) => Find<IFeatureButton>()?.Init();
}
