using System.Globalization;

namespace Engine;

/// <summary>
/// Stores the latest date seen on this device, so that turning back the clock between two sessions has no effect.
/// </summary>
internal sealed class DateKeeper
{
    private const string Setting = "LatestDate";
    private const double SecondsBetween = 60;

    private readonly Host host;
    private double next;

    public DateKeeper(Host host)
    {
        this.host = host;
        if (Latest > host.Time.Utc)
        {
            host.Log.Write(LogLevel.Warning, $"The device's clock was turned back to {host.Time.Utc:u}; the date goes on from {Latest:u}.");
            host.Time.Utc = Latest;
        }

        host.Add(FramePhase.End, "date", _ => Tick());
        host.Paused += _ => Remember();
        host.Quitting += Remember;
    }

    private DateTime Latest =>
        DateTime.TryParse(host.Preferences.Get(Setting), CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out DateTime date)
            ? date
            : DateTime.MinValue;

    private void Tick()
    {
        if (host.Time.Now(TimeKind.Real) < next)
            return;

        next = host.Time.Now(TimeKind.Real) + SecondsBetween;
        Remember();
    }

    private void Remember() => host.Preferences.Set(Setting, host.Time.Utc.ToString("O", CultureInfo.InvariantCulture));
}
