using System.Globalization;

namespace Game.Online;

/// <summary>Unix times, differences in whole units, fixed date formats, and weekdays counted from Monday.</summary>
public static class DateTimeExtensions
{
    public static readonly DateTime UnixEpoch = DateTime.UnixEpoch;

    extension(DateTime date)
    {
        /// <summary>Truncated towards 0. The date is not converted to UTC.</summary>
        public long ToUnixTime() => (date.Ticks - UnixEpoch.Ticks) / TimeSpan.TicksPerSecond;

        public long TotalDaysForTime(DateTime other) => (date - other).Ticks / TimeSpan.TicksPerDay;

        public long TotalHoursForTime(DateTime other) => (date - other).Ticks / TimeSpan.TicksPerHour;

        public long TotalMinutesForTime(DateTime other) => (date - other).Ticks / TimeSpan.TicksPerMinute;

        public long TotalSecondsForTime(DateTime other) => (date - other).Ticks / TimeSpan.TicksPerSecond;

        public long TotalMillisecondsForTime(DateTime other) => (date - other).Ticks / TimeSpan.TicksPerMillisecond;

        public string ToPattern() => date.ToString("yyyy/MM/dd HH:mm:ss", CultureInfo.InvariantCulture);

        public string ToShortDatePattern() => date.ToString("yyyy/MM/dd", CultureInfo.InvariantCulture);

        public string ToLongTimePattern() => date.ToString("HH:mm:ss", CultureInfo.InvariantCulture);

        public string ToShortTimePattern() => date.ToString("HH:mm", CultureInfo.InvariantCulture);

        public DateTime StartOfDay() => date.Date;

        /// <summary>The last moment of the day.</summary>
        public DateTime EndOfDay() => date.Date.AddDays(1).AddTicks(-1);
    }

    public static DateTime FromUnixTime(long seconds) => UnixEpoch.AddSeconds(seconds);

    /// <summary>0 is Monday.</summary>
    public static int GetCurrentDayInWeek() => TryGetDayOfWeek(UtcClock.Now.DayOfWeek);

    /// <inheritdoc cref="GetCurrentDayInWeek"/>
    public static int TryGetDayOfWeek(DayOfWeek day) => ((int)day + 6) % 7;
}
