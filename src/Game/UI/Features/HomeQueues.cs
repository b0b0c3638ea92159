using Game.Data;

namespace Game.UI;

/// <summary>The features to announce and the flash sales to start on the home screen.</summary>
public sealed class HomeQueues
{
    public Queue<EFeature> FeatureUnlockQueue { get; } = new();

    /// <summary>Contains each sale at most once.</summary>
    public Queue<EFlashSale> FlashSaleQueue { get; } = new();

    public void EnQueue(EFeature feature) => FeatureUnlockQueue.Enqueue(feature);

    public void EnQueue(EFlashSale sale)
    {
        if (!FlashSaleQueue.Contains(sale))
            FlashSaleQueue.Enqueue(sale);
    }

    public void Clear()
    {
        FeatureUnlockQueue.Clear();
        FlashSaleQueue.Clear();
    }
}
