using Game.Data;

namespace Game.Guilds;

/// <summary>A weekly crate that each member may claim once the guild has enough points.</summary>
public sealed class GuildActivityCrateEntity
{
    public int Id { get; init; }

    [Within(1)]
    public int GuildPointRequire { get; init; }

    public LootParams Reward { get; init; } = new();
}
