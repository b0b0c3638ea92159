namespace GuildProtocol;

public enum EGuildMilestone
{
    ContributeGuildPoint = 0,
}
