namespace Play;

/// <summary>The ways in which a floor can end.</summary>
public enum EFloorEnd
{
    Win,
    Fall,
    OutOfTime,
    Quit,
}
