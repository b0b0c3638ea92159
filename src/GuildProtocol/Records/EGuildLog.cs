namespace GuildProtocol;

public enum EGuildLog
{
    CreateGuild = 0,
    AcceptJoin = 1,
    Kick = 2,
    Left = 3,
    NewAchievement = 4,
}
