using Game.Core;
using Game.Data;

namespace Game.Online;

/// <summary>Writes uncaught errors to the log with the version and the user id, and flushes the saves. Nothing is sent anywhere.</summary>
public sealed class CrashReporter(Host host, DatasaveManager saves) : Service
{
    /// <summary>An error that repeats in every frame must not cost a flush each time.</summary>
    private const float SecondsBetweenReports = 10;

    private int version;
    private double nextReport;

    public string UserId { get; set; } = "";

    private string Context => $"version {version}, user {(UserId == "" ? "none" : UserId)}";

    /// <summary>
    /// For the real program: reports the errors that end the process, on any thread, and those that the frame logs and
    /// survives. Dispose the result before the host.
    /// </summary>
    public IDisposable Watch()
    {
        AppDomain.CurrentDomain.UnhandledException += OnUnhandled;
        host.Log.Written += OnLogged;
        Logger.Log("INIT crash reporter");
        return new Subscription(this);
    }

    /// <summary>Reports an error that ends the program.</summary>
    public void ReportFatal(Exception error)
    {
        nextReport = double.PositiveInfinity;
        host.Log.Error($"Crash, {Context}", error);
        host.Log.Guard(nameof(CrashReporter), () => saves.Flush());
    }

    public override void OnInit() => version = BuildNumber.BundleVersion;

    private void OnUnhandled(object sender, UnhandledExceptionEventArgs args)
    {
        // The failing thread may have no host, and the saves log through it.
        host.Enter();
        ReportFatal(args.ExceptionObject as Exception ?? new InvalidOperationException($"{args.ExceptionObject}"));
    }

    private void OnLogged(LogLine line)
    {
        if (line.Level != LogLevel.Error || RealTime.Now < nextReport)
            return;

        nextReport = RealTime.Now + SecondsBetweenReports;

        // Not inside the failing call: what it has begun to change belongs into one write with the rest of its frame.
        Delay(0, () =>
        {
            Logger.LogWarning($"[Crash] The game goes on after the error above; {Context}");
            saves.Flush();
        });
    }

    private void StopWatching()
    {
        AppDomain.CurrentDomain.UnhandledException -= OnUnhandled;
        host.Log.Written -= OnLogged;
    }

    private sealed class Subscription(CrashReporter reporter) : IDisposable
    {
        public void Dispose() => reporter.StopWatching();
    }
}
