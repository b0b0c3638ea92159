using System.Reflection;

namespace Game.Online;

/// <summary>Sends objects as events.</summary>
public interface IAnalyticTracker
{
    void LogEvent(object data);
}

/// <summary>
/// Sends an object as an event: the static field <c>EventName</c> of its class is the name, and its public properties are
/// the parameters.
/// </summary>
public sealed class AnalyticTracker(ITrackingProvider trackingProvider) : IAnalyticTracker
{
    private const string Name = "EventName";

    public ITrackingProvider TrackingProvider => trackingProvider;

    public void LogEvent(object data)
    {
        if (!trackingProvider.IsReady)
            return;

        Type type = data.GetType();
        string? name = type.GetField(Name, BindingFlags.Static | BindingFlags.NonPublic)?.GetValue(null)?.ToString();
        if (string.IsNullOrEmpty(name))
        {
            Logger.LogError($"Missing [{Name}] field to track for {type.FullName} type.");
            return;
        }

        IEvent report = trackingProvider.NewEvent(name);
        foreach (PropertyInfo property in type.GetProperties())
            Add(report, property.Name, property.GetValue(data));
        report.Track();
    }

    private static void Add(IEvent report, string name, object? value) => _ = value switch
    {
        int number => report.AddIntParam(name, number),
        float number => report.AddFloatParam(name, number),
        double number => report.AddDoubleParam(name, number),
        string text => report.AddStringParam(name, text),
        _ => report,
    };
}
