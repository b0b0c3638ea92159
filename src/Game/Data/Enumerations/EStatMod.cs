namespace Game.Data;

/// <summary>How a modifier changes a stat. Percentages are fractions: 0.1 is ten per cent.</summary>
public enum EStatMod
{
    Flat = 0,
    PercentAdd = 1,
    PercentMul = 2,
    FlatMul = 3,
    Percent = 4,
}
