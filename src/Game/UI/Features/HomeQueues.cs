using Game.Data;

namespace Game.UI;

/// <summary>What waits for its turn on the home screen: features to announce, one at a time, and sales to begin.</summary>
public sealed class HomeQueues
{
    public Queue<EFeature> FeatureUnlockQueue { get; } = new();

    /// <summary>Each sale waits once.</summary>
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
