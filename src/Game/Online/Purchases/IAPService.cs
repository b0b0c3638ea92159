/*
 * Subscribes to IAPManager's purchase event in OnInit and leaves it in OnDispose; in between, each
 * event ends in a log line or a notice.
 */
using Game.Core;
using Game.UI;

namespace Game.Online;

/// <summary>Logs every purchase and tells the player about every failure that the store reports.</summary>
public sealed class IAPService(IAPManager manager) : Service
{
    public override void OnInit()
    {
        manager.OnPurchaseEvent += OnPurchaseEvent;
        Logger.Log("INIT-TRACKER IAP");
    }

    public override void OnDispose()
    {
        base.OnDispose();
        manager.OnPurchaseEvent -= OnPurchaseEvent;
    }

    private static void OnPurchaseEvent(PurchaseState state, IProduct? product)
    {
        // IAPManager raises the event with Success or Fail only, so a pending purchase causes no
        // notice here.
        if (state == PurchaseState.Success)
            Logger.Log($"-TRACKER IAP: {product?.Id}");
        else
            PanelManager.ShowNotice(LocalizeKey.NoticeKey._Notice_PurchaseFailed, translate: true, ENotice.OnlyYes);
    }
}
