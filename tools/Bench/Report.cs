using System.Globalization;

namespace Bench;

/// <summary>Prints a line for each figure: its name, value and aim, then `ok` or `short`.</summary>
public sealed class Report
{
    public bool IsShort { get; private set; }

    public void AtMost(string name, double value, double aim, string unit) => Write(name, value, "at most", aim, unit, value <= aim);

    public void AtLeast(string name, double value, double aim, string unit) => Write(name, value, "at least", aim, unit, value >= aim);

    /// <summary>For figures that this computer cannot measure.</summary>
    public static void LeaveOut(string figures, string reason) => Console.WriteLine($"{figures,-64} left out: {reason}");

    private void Write(string name, double value, string bound, double aim, string unit, bool isMet)
    {
        IsShort |= !isMet;
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
            $"{name,-64} {value,10:0.####} {unit,-5} {bound} {aim:0.####} {unit}  {(isMet ? "ok" : "short")}"));
    }
}
