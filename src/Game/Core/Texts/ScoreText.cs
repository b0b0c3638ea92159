namespace Game.Core;

/// <summary>Formats an amount: in full below a million, then with a suffix for each further thousand.</summary>
/// <remarks>Writes directly into a widget's text buffer: <c>Text = () => $"{gold.AsScore()}"</c> allocates nothing.</remarks>
public readonly struct ScoreText(double value) : ISpanFormattable
{
    private const double Limit = 1_000_000;

    private static readonly string[] ScoreNames =
    [
        "", "M", "B", "T",
        .. from first in "ab" from second in "abcdefghijklmnopqrstuvwxyz" select $"{first}{second}",
    ];

    public override string ToString() => string.Create(Formats.Culture, $"{this}");

    public string ToString(string? format, IFormatProvider? provider) => ToString();

    public bool TryFormat(Span<char> target, out int written, ReadOnlySpan<char> format, IFormatProvider? provider)
    {
        double shown = value;
        int steps = 0;

        for (; steps < ScoreNames.Length && shown >= Limit; steps++)
            shown = MathF.Floor((float)(shown / 100)) / 10;

        string suffix = ScoreNames[Math.Min(steps, ScoreNames.Length - 1)];

        if (!shown.TryFormat(target, out written, shown == Math.Floor(shown) ? "N0" : "F1", Formats.Culture)
            || !suffix.TryCopyTo(target[written..]))
            return false;

        written += suffix.Length;
        return true;
    }
}
