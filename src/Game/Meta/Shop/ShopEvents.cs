namespace Game.Meta;

/// <summary>Events of the shop and its offers.</summary>
public static class ShopEvents
{
    extension(EventKey)
    {
        public static EventKey PurchaseX3Gift => new(10020);

        /// <summary>The index of the claimed day.</summary>
        public static EventKey<int> ClaimDailyCheckin => new(10043);

        public static EventKey NewFlashSaleCome => new(10044);
    }
}
