namespace Game.Online;

/// <summary>The events that ads broadcast.</summary>
public static class AdEvents
{
    extension(EventKey)
    {
        /// <summary>A rewarded ad has paid out, watched or free.</summary>
        public static EventKey Action_WatchAds => new(30009);
    }
}
