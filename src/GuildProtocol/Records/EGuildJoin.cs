namespace GuildProtocol;

public enum EGuildJoin
{
    FreeJoin = 0,
    RequestJoin = 1,
}
