using System.Text;

namespace Engine;

/// <summary>A line for a whole number between two limits.</summary>
public class NumberInput : TextInput
{
    public int From { get; init; }
    public int To { get; init; } = int.MaxValue;

    /// <summary>What is written, within the limits.</summary>
    public int Number
    {
        get => (int)Math.Clamp(long.TryParse(Value, out long number) ? number : From, From, To);
        set => Value = Math.Clamp(value, From, To).ToString(System.Globalization.CultureInfo.InvariantCulture);
    }

    protected override bool Accepts(Rune letter) =>
        base.Accepts(letter) && (Rune.IsDigit(letter) && letter.IsAscii || From < 0 && letter.Value == '-');

    protected override void OnFinished() => Number = Number;
}
