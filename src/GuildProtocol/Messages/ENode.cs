namespace GuildProtocol;

/// <summary>The nodes below the root of the tree. Each holds one record, or one list of entries, for each guild or player.</summary>
public enum ENode
{
    Guild,
    Member,
    Loadout,
    GuildRequest,
    Chat,
    GuildLog,
    GuildActivity,
}
