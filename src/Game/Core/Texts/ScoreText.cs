namespace Game.Core;

/// <summary>Formats an amount: in full below a million, then with a suffix and one decimal, rounded down.</summary>
/// <remarks>Writes directly into a widget's text buffer: <c>Text = () => $"{gold.AsScore()}"</c> allocates nothing.</remarks>
public readonly struct ScoreText(double value) : ISpanFormattable
{
    private const double Million = 1_000_000;

    private static readonly string[] ScoreNames =
    [
        "", "M", "B", "T",
        .. from first in "ab" from second in "abcdefghijklmnopqrstuvwxyz" select $"{first}{second}",
    ];

    public override string ToString() => string.Create(Formats.Shown, $"{this}");

    public string ToString(string? format, IFormatProvider? provider) => ToString();

    public bool TryFormat(Span<char> target, out int written, ReadOnlySpan<char> format, IFormatProvider? provider)
    {
        int steps = 0;
        double unit = 1;
        for (double next = Million; steps < ScoreNames.Length - 1 && value >= next; next *= 1000)
            (steps, unit) = (steps + 1, next);

        double shown = steps == 0 ? value : Math.Floor(value / (unit / 10)) / 10;
        string suffix = ScoreNames[steps];
        if (!shown.TryFormat(target, out written, shown == Math.Floor(shown) ? "N0" : "F1", Formats.Shown)
            || !suffix.TryCopyTo(target[written..]))
            return false;

        written += suffix.Length;
        return true;
    }
}
