namespace Game.Online;

/// <summary>Where reports of the game end up.</summary>
public interface IAnalyticsStore
{
    bool IsOn { get; }

    /// <summary>Off, nothing is written down.</summary>
    void SetCollection(bool isOn);

    void SetUserId(string id);

    void SetUserProperty(string name, string value);

    void Log(string name, IReadOnlyList<(string Name, object Value)> parameters);
}
