/*
 * Writes a time span part by part into the caller's buffer, so that an interpolated string needs
 * no string in between. ToString runs through the same TryFormat, by way of an interpolated
 * string. A result of false means that the buffer was too small, and the interpolation tries again
 * with a larger one.
 */
namespace Game.Core;

/// <summary>
/// Formats a remaining time, such as "1H 1M 1S". Seconds are shown only below a day, and zero parts are left out.
/// </summary>
public readonly struct CountdownText(TimeSpan span, bool isLowerCase) : ISpanFormattable
{
    public override string ToString() => string.Create(Formats.Culture, $"{this}");

    public string ToString(string? format, IFormatProvider? provider) => ToString();

    public bool TryFormat(Span<char> target, out int written, ReadOnlySpan<char> format, IFormatProvider? provider)
    {
        bool isLong = Math.Abs(span.Ticks) >= TimeSpan.TicksPerDay;
        written = 0;

        // One day, 5 minutes and 30 seconds give "1D 5M ", with the blank of the last unit. The
        // final "0S" covers spans without any part to show, such as half a second.
        return TryPart(span.Days, "D ", target, ref written)
            && TryPart(span.Hours, "H ", target, ref written)
            && TryPart(span.Minutes, "M ", target, ref written)
            && (isLong || TryPart(span.Seconds, "S", target, ref written))
            && (written > 0 || TryAppend(0, "S", target, ref written));
    }

    private bool TryPart(int amount, string unit, Span<char> target, ref int written) =>
        amount == 0 || TryAppend(amount, unit, target, ref written);

    private bool TryAppend(int amount, string unit, Span<char> target, ref int written)
    {
        // Checks the room for the unit as well, since the loop below writes without checking.
        if (!amount.TryFormat(target[written..], out int digits, default, Formats.Culture)
            || target.Length < written + digits + unit.Length)
            return false;

        written += digits;

        foreach (char letter in unit)
            target[written++] = isLowerCase ? char.ToLowerInvariant(letter) : letter;

        return true;
    }
}
