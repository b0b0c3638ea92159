using Game.Core;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>The members of the guild records that need the game's texts, tables or services.</summary>
public static class GuildExtensions
{
    extension(Guild guild)
    {
        /// <summary>The sum of the members' levels.</summary>
        public async Task<int> GetPower() => (int)Math.Min(int.MaxValue, (await MembersOf(guild)).Sum(static member => (long)member.Level));

        public async Task<int> GetNumberUserOnline() => (await MembersOf(guild)).Count(static member => member.Status);
    }

    extension(GuildActivityMilestoneSave progress)
    {
        public bool CanClaim(int milestoneId, EGuildMilestone kind) =>
            Host.Current.Get<GuildActivityMilestoneTable>().Get(milestoneId) is { } milestone && progress.CanClaim(milestoneId, kind, milestone.Target);
    }

    extension(GuildActivityPackage activity)
    {
        public bool CanClaim(int milestoneId, EGuildMilestone kind) => activity.Milestone.CanClaim(milestoneId, kind);
    }

    public static string GetGuildJoinLocalize(this EGuildJoin join) => LocalizeText.GetLocalize(
        join == EGuildJoin.RequestJoin ? "Guild/Title_GuildInformation_TypeJoin_RequestJoin" : "Guild/Title_GuildInformation_TypeJoin_FreeJoin");

    public static string GetLocalize(this EGuildActivity tab) => LocalizeText.GetLocalize($"Guild/Title_Activity_{tab}");

    private static async Task<List<Member>> MembersOf(Guild guild) => (await Host.Current.Get<IMemberService>().GetMembers(guild.GuildMembers)).Data!;
}
