namespace Game.Core;

/// <summary>Values that several features share and no table holds.</summary>
public static class ConstantValue
{
    /// <summary>The highest star of a hero; so many stand in each row of stars.</summary>
    public const int MaxStarHeroUpgrade = 5;

    /// <summary>From this number on, buffs are passives of heroes.</summary>
    public const int MinHeroPassiveBuff = 1000;

    /// <summary>From this number on, buffs are passives of equipment.</summary>
    public const int MinEquipmentPassiveBuff = 2000;

    public const int DungeonMax = 5;
    public const int DungeonEvent_MaxAdDay = 2;
    public const int StepIdKunaiTutorial = 1000;
    public const int AccumulativeToGetSpecial_LuckyWheel = 200;
    public const int QuagmireWidth = 6;
    public const int QuagmireHeight = 7;
    public const int QuagmireBoosterAdDay = 2;
    public const float QuagmireCellSize = 135;
    public const int HoekCapacityDefault = 50;
    public const int AdLeftReduceTimeResearch = 2;

    public static readonly Color ShopTabColorTextOn = Color.White;
    public static readonly Color ShopTabColorTextOff = Color.Hex("#686c6d");
}
