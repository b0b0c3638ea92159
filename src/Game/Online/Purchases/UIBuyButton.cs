using System.Numerics;
using Game.Core;
using Game.UI;

namespace Game.Online;

/// <summary>
/// The button of every product. It shows the price, is grey while the product cannot be bought and hidden when it is not
/// sold at all, and shows the loot after a purchase.
/// </summary>
public sealed class UIBuyButton : UIBaseButton
{
    private readonly IAPManager store = Host.Current.Get<IAPManager>();
    private bool isWaiting;

    public UIBuyButton()
    {
        Name = "ButtonBuy";
        Look = ButtonLook.Primary;
        (Spends, IsDear) = (true, true);
        MinWidth = 200;
        Text = () => store.GetPriceFormat(Product!());
        IsEnabled = () => store.CanBuy(Product!(), Context());
        base.IsShown = () => IsShown?.Invoke() != false && store.IsOffered(Product!());
        if (store.IsDemo)
            Add(new UIDemoTag { Anchor = Anchor.TopLeft, At = new Vector2(-60, 20) });
    }

    /// <summary>The id of its row in IapConfig.</summary>
    public required Func<string> Product { get; init; }

    /// <summary>Tells the product's grant what is meant, such as a gun or a tier. It is read in every frame and fixed at the click.</summary>
    public Func<string> Context { get; init; } = static () => "";

    /// <summary>A further condition for showing the button.</summary>
    public new Func<bool>? IsShown { get; init; }

    /// <summary>
    /// Lets the screen react to a success, if it is still open; the goods are saved already. The button shows the loot
    /// afterwards unless the screen has taken it.
    /// </summary>
    public Action<PurchaseResult>? Bought { get; init; }

    protected override void Action()
    {
        if (isWaiting)
            return;

        isWaiting = true;
        store.BuyProduct(Product(), Context(), Answer);
    }

    private void Answer(PurchaseResult result)
    {
        isWaiting = false;
        if (result.State == PurchaseState.Pending)
            Tell(LocalizeKey.StoreKey._Pending);
        else if (result.State == PurchaseState.Fail && !store.IsInitialized)
            Tell(LocalizeKey.StoreKey._Unavailable);

        if (result.State != PurchaseState.Success || !IsAlive || FindAbove<Panel>() is { IsOpen: false })
            return;

        Sounds.Play(AddressableName.SFX_Product_Bought);
        Bought?.Invoke(result);
        if (result.TakeLoot() is { Count: > 0 } loot)
            NotifyPurchase.ShowLoot(loot);
    }

    private static void Tell(string key) => PanelManager.ShowNotice(key, translate: true, ENotice.OnlyYes);
}
