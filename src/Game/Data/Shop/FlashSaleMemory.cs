using Game.Core;

namespace Game.Data;

/// <summary>What the player ran short of away from home: the home screen offers it when he comes back.</summary>
public sealed class FlashSaleMemory : ISceneMemory
{
    private readonly List<EFlashSale> sales = [];

    /// <summary>In the order of need; the same sale may stand there twice.</summary>
    public IReadOnlyList<EFlashSale> Sales => sales;

    public void AddFlashSale(EFlashSale sale) => sales.Add(sale);

    /// <summary>The sales have been handed on; the memory stays.</summary>
    public void Clear() => sales.Clear();
}
