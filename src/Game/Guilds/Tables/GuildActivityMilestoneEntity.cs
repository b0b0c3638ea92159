/*
 * Holds one row of the milestone table: the mission, the target to reach and its reward.
 */
using Game.Data;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>A weekly goal of each member.</summary>
public sealed class GuildActivityMilestoneEntity
{
    public int Id { get; init; }

    public EGuildMilestone Mission { get; init; }

    [Within(1)]
    public int Target { get; init; }

    public LootParams Reward { get; init; } = new();
}
