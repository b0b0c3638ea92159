namespace Game.Meta;

/// <summary>What a daily quest counts; the numbers are saved.</summary>
public enum EMissionDaily
{
    PlayDungeon = 0,
    Login = 1,
    PlayDungeonGold = 2,
    PlayDungeonScroll = 3,
    PlayDungeonStone = 4,
    WatchAds = 5,
    UpgradeEquipment = 6,
    OpenChestSilver = 7,
    OpenChestGolden = 8,
    OpenChestHero = 9,
    KillEnemy = 10,
    KillBoss = 11,
}
