namespace Play;

/// <summary>A measured figure and the range in which it should lie.</summary>
public sealed record Aim(string Name, double Value, double Least, double Most, string Unit = "")
{
    public bool IsMet => Value >= Least && Value <= Most;
}
