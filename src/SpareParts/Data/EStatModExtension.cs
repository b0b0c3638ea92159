namespace Game.Data;

public static class EStatModExtension
{
    /// <summary>The unit to show after a value of that kind.</summary>
    public static string GetRomanTxt(this EStatMod kind) =>
        kind is EStatMod.PercentAdd or EStatMod.PercentMul ? "%" : "";
}
