/*
 * Names the missions of the wheel; the names also form text keys and sprite paths, so a renamed
 * member needs its content renamed too.
 */
namespace Game.Meta;

public enum ELuckyWheelMission
{
    Login = 0,
    PlayDungeon = 1,
    PlayDungeonGold = 2,
    PlayDungeonStone = 3,
    PlayDungeonScroll = 4,
    OpenSilverChest = 5,
    WatchAds = 6,
    ClaimBuff = 7,
    Revive = 8,
    UpgradeTalent = 9,
}
