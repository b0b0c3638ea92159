namespace Game.Data;

/// <summary>What is offered at once when the player runs short of something.</summary>
public enum EFlashSale
{
    Gold = 0,
    Scroll = 1,
    SilverKey = 2,
    GoldenKey = 3,
    HeroKey = 4,
    Hero = 5,
    Gem = 6,

    /// <summary>This and the following are the starter chain, offered one after the other.</summary>
    StarterPack = 7,
    DroneEpic = 8,
    ArmorEpic = 9,
    HelmetEpic = 10,
    NecklaceEpic = 11,
    BootEpic = 12,
}
