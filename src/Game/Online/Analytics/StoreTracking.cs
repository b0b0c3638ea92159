namespace Game.Online;

/// <summary>Sends events to the analytics store. A failure is logged and never reaches the caller.</summary>
public sealed class StoreTrackingProvider(IAnalyticsStore store) : ITrackingProvider
{
    public bool IsReady => store.IsOn;

    public ITrackingProvider SetUserId(string id)
    {
        store.SetUserId(id);
        return this;
    }

    public ITrackingProvider SetUserProperty(string name, string value)
    {
        Guard(() => store.SetUserProperty(name, value));
        return this;
    }

    public IEvent NewEvent(string name) => new StoreEvent(store, name);

    private static void Guard(Action report)
    {
        try
        {
            report();
        }
        catch (Exception error)
        {
            Logger.LogWarningOnce($"[Analytics] an event was lost: {error.Message}");
        }
    }

    private sealed class StoreEvent(IAnalyticsStore store, string name) : IEvent
    {
        private readonly List<(string Name, object Value)> parameters = [];

        public IEvent AddIntParam(string name, int value) => Add(name, (long)value);

        public IEvent AddStringParam(string name, string value) => Add(name, value);

        public IEvent AddFloatParam(string name, float value) => Add(name, (double)value);

        public IEvent AddDoubleParam(string name, double value) => Add(name, value);

        public void Track() => Guard(() => store.Log(name, parameters));

        /// <summary>Drops a parameter without a name or a storable value, and the second of two with the same name.</summary>
        private StoreEvent Add(string? name, object? value)
        {
            name = name?.Trim();
            bool isGood = !string.IsNullOrEmpty(name) && value is not null and not double.NaN and not double.PositiveInfinity and not double.NegativeInfinity;
            if (isGood && !parameters.Exists(one => one.Name == name))
                parameters.Add((name!, value!));
            return this;
        }
    }
}
