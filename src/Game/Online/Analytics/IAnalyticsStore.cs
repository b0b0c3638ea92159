namespace Game.Online;

/// <summary>Stores the analytics events.</summary>
public interface IAnalyticsStore
{
    bool IsOn { get; }

    /// <summary>While it is off, events are dropped.</summary>
    void SetCollection(bool isOn);

    void SetUserId(string id);

    void SetUserProperty(string name, string value);

    void Log(string name, IReadOnlyList<(string Name, object Value)> parameters);
}
