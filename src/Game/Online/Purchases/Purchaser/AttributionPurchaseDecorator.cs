/*
 * Turns paid purchases into revenue events by overriding the completion step of its base class.
 * The listeners hear first, then the charged amount is scaled by the share constant, so 10 becomes
 * about 8, and sent with the transaction id.
 */
using System.Globalization;

namespace Game.Online;

/// <summary>Reports each completed purchase to the attribution service, after the game has heard of it.</summary>
public sealed class AttributionPurchaseDecorator(string eventName, IPurchase purchaser, AttributionHandler attribution) : PurchaseDecorator(purchaser)
{
    private const float ShareAfterStoreFee = 0.8f;

    private readonly HashSet<string> reported = [];

    public static double ConvertRevenue(decimal revenue) => (double)revenue * ShareAfterStoreFee;

    protected override void PurchaseCompletedHandler(PurchaseComplete purchase)
    {
        if (purchase == default)
            return;

        base.PurchaseCompletedHandler(purchase);
        // Add returns false for an id it already holds, so a repeated delivery is not counted
        // twice. An empty id bypasses the set and is logged each time.
        if (purchase.ProductResult is { } product && (product.TransactionId == "" || reported.Add(product.TransactionId)))
            LogRevenueEvent(product.TransactionId, product.IsoCurrencyCode, ConvertRevenue((product as StoreProduct)?.Transaction?.Charged ?? 0));
    }

    private void LogRevenueEvent(string orderId, string currency, double revenue) => attribution.Provider.NewEvent(eventName)
        .AddStringParam("af_currency", currency)
        .AddStringParam("af_revenue", revenue.ToString(CultureInfo.InvariantCulture))
        .AddStringParam("af_quantity", "1")
        .AddStringParam("af_order_id", orderId)
        .Track();
}
