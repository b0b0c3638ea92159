using Game.Core;

namespace Game.Guilds;

/// <summary>A crate or milestone can be claimed, or a request waits for the leader.</summary>
public sealed class GuildNewsCondition : NotifyCondition
{
    private readonly GameGuildService guilds = Host.Current.Get<GameGuildService>();
    private readonly GuildRewards rewards = Host.Current.Get<GuildRewards>();

    public override bool Validate() => guilds.HasSentRequestToGuild || rewards.HasCrate || rewards.HasMilestone;
}
