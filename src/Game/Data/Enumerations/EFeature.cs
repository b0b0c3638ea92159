namespace Game.Data;

/// <summary>The features of the home screen that are unlocked one by one.</summary>
public enum EFeature
{
    SkillTree = 0,
    Subscription = 1,
    DungeonEvent = 2,
    Quest = 3,
    SaleHero = 4,
    Loadout = 5,
    PiggyBank = 6,
    PlayGift = 7,
    StarterPack = 8,
    BattlePass = 9,
    Talent = 10,
    TowerHall = 11,
    SevenDaysLogin = 12,
    LuckyWheel = 13,
    MiningAndTech = 14,
    LimitedOffer = 15,
    Guild = 16,
}
