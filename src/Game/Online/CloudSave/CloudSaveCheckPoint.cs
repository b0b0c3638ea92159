namespace Game.Online;

/// <summary>Makes a screen check and upload the save when it is shown, and a second after each purchase while it is.</summary>
public sealed class CloudSaveCheckPoint : Component
{
    private const float SecondsAfterPurchase = 1;

    protected override void OnEnabled()
    {
        IAPManager purchases = Host.Current.Get<IAPManager>();
        purchases.OnPurchaseEvent += OnPurchase;
        Undo(() => purchases.OnPurchaseEvent -= OnPurchase);
        Save();
    }

    /// <summary>Starts a check and an upload without waiting for them.</summary>
    public static void Save()
    {
        CloudSaveController cloud = Host.Current.Get<CloudSaveController>();
        cloud.Run(cloud.ValidateAndSave());
    }

    private void OnPurchase(PurchaseState state, IProduct? product)
    {
        if (state == PurchaseState.Success)
            Delay(SecondsAfterPurchase, Save);
    }
}
