using Game.Core;

namespace Game.Data;

/// <summary>The sales that the home screen offers on the player's return, because something ran short elsewhere.</summary>
public sealed class FlashSaleMemory : ISceneMemory
{
    private readonly List<EFlashSale> flashSales = [];

    /// <summary>In the order in which they were added; a sale can be listed twice.</summary>
    public IReadOnlyList<EFlashSale> FlashSales => flashSales;

    public void AddFlashSale(EFlashSale sale) => flashSales.Add(sale);

    /// <summary>Called when the home screen has taken over the sales.</summary>
    public void Clear() => flashSales.Clear();
}
