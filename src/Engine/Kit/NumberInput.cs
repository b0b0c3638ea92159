using System.Text;

namespace Engine;

/// <summary>A text input for a whole number within a range.</summary>
public class NumberInput : TextInput
{
    public int From { get; init; }
    public int To { get; init; } = int.MaxValue;

    /// <summary>The entered number, clamped to the range.</summary>
    public int Number
    {
        get => (int)Math.Clamp(long.TryParse(Value, out long number) ? number : From, From, To);
        set => Value = Math.Clamp(value, From, To).ToString(System.Globalization.CultureInfo.InvariantCulture);
    }

    protected override bool Accepts(Rune letter) =>
        base.Accepts(letter) && (Rune.IsDigit(letter) && letter.IsAscii || From < 0 && letter.Value == '-');

    protected override void OnFinished() => Number = Number;
}
