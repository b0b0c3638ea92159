namespace Game.Meta;

/// <summary>What an achievement measures; the numbers are saved. 1 to 9 are those of the heroes.</summary>
public enum EAchievement
{
    ClearDungeon = 0,
    OwnHeroPoison = 1,
    OwnHeroFrozen = 2,
    OwnHeroNinja = 3,
    OwnHeroJump = 4,
    OwnHeroRocket = 5,
    OwnHeroShinigami = 6,
    OwnHeroCowboy = 7,
    OwnHeroAngel = 8,
    OwnHeroEvil = 9,
    HeroLevel = 10,
    AccountLevel = 11,
    UpgradeEquipmentLevel = 12,
    WatchAds = 13,
    OpenChestSilver = 14,
    OpenChestGolden = 15,
    OpenChestHero = 16,
    KillEnemy = 17,
    KillBoss = 18,
    PlayDungeonEventGold = 19,
    PlayDungeonEventScroll = 20,
    PlayDungeonEventStone = 21,
    IdleGold = 22,
}
