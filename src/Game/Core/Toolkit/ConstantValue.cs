namespace Game.Core;

/// <summary>Values that several features share and that are in no table.</summary>
public static class ConstantValue
{
    /// <summary>A hero's maximum number of stars, and the number of stars in a row of stars.</summary>
    public const int MaxStarHeroUpgrade = 5;

    /// <summary>Buffs with this number or above are passives of heroes.</summary>
    public const int MinHeroPassiveBuff = 1000;

    /// <summary>Buffs with this number or above are passives of equipment.</summary>
    public const int MinEquipmentPassiveBuff = 2000;

    public const int DungeonMax = 5;

    public const int DungeonEvent_MaxAdDay = 2;

    public const int StepIdKunaiTutorial = 1000;

    public const int AccumulativeToGetSpecial_LuckyWheel = 200;

    /// <summary>The columns of blocks in the mine.</summary>
    public const int QuagmireWidth = 6;

    /// <summary>The rows of blocks in the mine that are visible at a time.</summary>
    public const int QuagmireHeight = 7;

    /// <summary>How many refills of each mining tool a player can get from ads in a day.</summary>
    public const int QuagmireBoosterAdDay = 2;

    /// <summary>The side of a block, in design pixels.</summary>
    public const float QuagmireCellSize = 135;

    /// <summary>How many picks a player can hold before any research.</summary>
    public const int HoekCapacityDefault = 50;

    /// <summary>How many ads a day can shorten research.</summary>
    public const int AdLeftReduceTimeResearch = 2;

    public static readonly Color ShopTabColorTextOn = Color.White;
    public static readonly Color ShopTabColorTextOff = Color.Hex("#686c6d");
}
