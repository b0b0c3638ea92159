namespace Game.Online;

/// <summary>The base of the objects that <see cref="AnalyticTracker"/> sends as events.</summary>
public abstract class EventTracking
{
    public string? id { get; init; }
}
