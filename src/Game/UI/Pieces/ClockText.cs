namespace Game.UI;

/// <summary>What is left of a time as a clock shows it: "04:12", "23:10:05", and "1d 04h" from a day on.</summary>
public readonly struct ClockText(TimeSpan left) : ISpanFormattable
{
    public override string ToString() => ToString(null, null);

    public string ToString(string? format, IFormatProvider? provider) => string.Create(provider, $"{this}");

    public bool TryFormat(Span<char> target, out int written, ReadOnlySpan<char> format, IFormatProvider? provider)
    {
        if (left.TotalDays >= 1)
            return target.TryWrite($"{(int)left.TotalDays}d {left.Hours:00}h", out written);

        return left.TotalHours >= 1
            ? target.TryWrite($"{left.Hours:00}:{left.Minutes:00}:{left.Seconds:00}", out written)
            : target.TryWrite($"{left.Minutes:00}:{left.Seconds:00}", out written);
    }
}
