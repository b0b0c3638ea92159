namespace Game.Data;

/// <summary>Names and formulas that tables and tools share.</summary>
public static class GeneralConfigName
{
    public const string FORMULA_EXP_MONSTER = "n% * (level - 1) * stat_base";
    public const string START_COIN = "START_COIN";
    public const string START_GEM = "START_GEM";
    public const string START_DIAMOND = "START_DIAMOND";
}
