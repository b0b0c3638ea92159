namespace Game.Online;

/// <summary>Where the game reports what happens in it.</summary>
public interface ITrackingProvider
{
    bool IsReady { get; }

    ITrackingProvider SetUserId(string id);

    ITrackingProvider SetUserProperty(string name, string value);

    IEvent NewEvent(string name);
}

/// <summary>A report that is being written.</summary>
public interface IEvent
{
    IEvent AddIntParam(string name, int value);

    IEvent AddStringParam(string name, string value);

    IEvent AddFloatParam(string name, float value);

    IEvent AddDoubleParam(string name, double value);

    void Track();
}

/// <summary>Reports nothing: until, or in place of, a real one.</summary>
public sealed class NullTrackingProvider : ITrackingProvider
{
    public bool IsReady => false;

    public ITrackingProvider SetUserId(string id) => this;

    public ITrackingProvider SetUserProperty(string name, string value) => this;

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
