namespace Game.Online;

/// <summary>
/// The purchases that were begun and have not ended, at most one for each product. They are kept on the device, so a
/// delivery after a crash still knows its context.
/// </summary>
internal sealed class PurchaseOrders
{
    private readonly DeviceFile<List<Order>> file;
    private readonly List<Order> orders;
    private readonly List<Order> fromEarlierRuns;

    public PurchaseOrders(Host host)
    {
        file = new DeviceFile<List<Order>>(host, "orders");
        orders = file.Read() ?? [];
        fromEarlierRuns = [.. orders];
    }

    /// <summary>Null when the product has no open order.</summary>
    public string? ContextOf(string product) => orders.Find(order => order.Product == product)?.Context;

    /// <summary>Completes when the order is on the disk.</summary>
    public Task Open(string product, string context)
    {
        orders.Add(new Order(product, context));
        return file.Write(orders);
    }

    /// <summary>The write is not awaited: an order that stays in the file is dropped at the next start.</summary>
    public void Drop(string product)
    {
        fromEarlierRuns.RemoveAll(order => order.Product == product);
        if (orders.RemoveAll(order => order.Product == product) > 0)
            file.Write(orders);
    }

    /// <summary>Drops the orders of earlier runs for which the store has no goods waiting.</summary>
    public void DropAbandoned(Func<string, bool> isAwaited)
    {
        foreach (Order order in fromEarlierRuns.FindAll(order => !isAwaited(order.Product)))
            Drop(order.Product);
    }

    private sealed record Order(string Product, string Context);
}
