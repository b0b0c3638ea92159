/*
 * Defines how events are built and sent: a provider creates an event, each Add call returns an
 * event to chain on, and Track ends the chain. The null pair fulfils the same contract without
 * keeping anything, so callers need no check for a missing provider.
 */
namespace Game.Online;

/// <summary>Creates and sends analytics events.</summary>
public interface ITrackingProvider
{
    bool IsReady { get; }

    ITrackingProvider SetUserId(string id);

    ITrackingProvider SetUserProperty(string name, string value);

    IEvent NewEvent(string name);
}

/// <summary>An event that is being built.</summary>
public interface IEvent
{
    IEvent AddIntParam(string name, int value);

    IEvent AddStringParam(string name, string value);

    IEvent AddFloatParam(string name, float value);

    IEvent AddDoubleParam(string name, double value);

    void Track();
}

/// <summary>Drops all events. It is used until a real provider is ready.</summary>
public sealed class NullTrackingProvider : ITrackingProvider
{
    public bool IsReady => false;

    public ITrackingProvider SetUserId(string id) => this;

    public ITrackingProvider SetUserProperty(string name, string value) => this;

    /// <summary>
    /// The event stays a null event even if a real provider takes over before Track, so callers
    /// should ask for the current provider at each event.
    /// </summary>
    public IEvent NewEvent(string name) => new NullEvent();
}

public sealed class NullEvent : IEvent
{
    public IEvent AddIntParam(string name, int value) => this;

    public IEvent AddStringParam(string name, string value) => this;

    public IEvent AddFloatParam(string name, float value) => this;

    public IEvent AddDoubleParam(string name, double value) => this;

    public void Track()
    {
    }
}
