namespace Game.UI;

/// <summary>
/// Formats a remaining time as "04:12", "23:10:05" or, from one day on, "1d 04h". Seconds are rounded up, so that "00:00" means that
/// the time is over.
/// </summary>
public readonly struct ClockText(TimeSpan left) : ISpanFormattable
{
    private readonly TimeSpan left = TimeSpan.FromSeconds(Math.Ceiling(left.TotalSeconds));

    public override string ToString() => ToString(null, null);

    public string ToString(string? format, IFormatProvider? provider) => string.Create(provider, $"{this}");

    public bool TryFormat(Span<char> target, out int written, ReadOnlySpan<char> format, IFormatProvider? provider)
    {
        written = 0;
        if (left.TotalDays >= 1)
            return Append(target, ref written, (int)left.TotalDays, "0", "d ") && Append(target, ref written, left.Hours, "00", "h");

        return (left.TotalHours < 1 || Append(target, ref written, left.Hours, "00", ":"))
            && Append(target, ref written, left.Minutes, "00", ":")
            && Append(target, ref written, left.Seconds, "00", "");
    }

    /// <summary>Avoids boxing: an interpolated string boxes each number until the runtime has optimised it.</summary>
    private static bool Append(Span<char> target, ref int written, int number, string format, string suffix)
    {
        if (!number.TryFormat(target[written..], out int digits, format) || !suffix.TryCopyTo(target[(written + digits)..]))
            return false;
        written += digits + suffix.Length;
        return true;
    }
}
