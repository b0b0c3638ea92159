namespace Engine;

/// <summary>Static access to battle time, which stops while a pause is held.</summary>
public static class Clock
{
    public static double Now => Host.Current.Time.Now(TimeKind.Clock);
    public static float Delta => Host.Current.Time.Delta(TimeKind.Clock);

    /// <summary>Counts frames; never stands still.</summary>
    public static int Frame => Host.Current.Time.Frame;
}

/// <summary>The time of skills, movers and figures: the battle's time, slowed down or sped up.</summary>
public static class GameTime
{
    /// <summary>The game-wide speed factor; any system may write it, nothing clamps it.</summary>
    public static float TIME_SCALE
    {
        get => Host.Current.Time.Scale;
        set => Host.Current.Time.Scale = value;
    }

    public static double Now => Host.Current.Time.Now(TimeKind.Game);
    public static float Delta => Host.Current.Time.Delta(TimeKind.Game);
}

/// <summary>The time of screens: it always runs.</summary>
public static class RealTime
{
    public static double Now => Host.Current.Time.Now(TimeKind.Real);
    public static float Delta => Host.Current.Time.Delta(TimeKind.Real);
}

/// <summary>The trusted date in UTC: it follows no change of the device's clock.</summary>
public static class UtcClock
{
    public static DateTime Now => Host.Current.Time.Utc;

    /// <summary>For network time, tests and developers.</summary>
    public static void Set(DateTime utc) => Host.Current.Time.Utc = DateTime.SpecifyKind(utc, DateTimeKind.Utc);
}

/// <summary>Stops <see cref="Clock"/> while at least one handle is open. A scene change closes them all.</summary>
public static class Pause
{
    public static bool IsHeld => Host.Current.Time.IsStopped;

    public static IDisposable Hold() => Host.Current.Time.Hold();
}
