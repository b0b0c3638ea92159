namespace GuildProtocol;

/// <summary>Points and claims last for a week that begins on Sunday at 00:00 UTC.</summary>
public static class GuildWeek
{
    public static DateTime StartOf(DateTime utc) => utc.Date.AddDays(-(int)utc.DayOfWeek);

    public static DateTime EndOf(DateTime utc) => StartOf(utc).AddDays(7);
}
