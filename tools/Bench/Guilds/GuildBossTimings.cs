using Bench.Bosses;
using Play;

namespace Bench.Guilds;

/// <summary>The heaviest moment of each guild boss in his last look.</summary>
internal static class GuildBossTimings
{
    public static void Measure(Report report)
    {
        for (int guildEvent = 0; guildEvent < GuildRuns.Events; guildEvent++)
        {
            using BossDuel duel = GuildRuns.Duel(guildEvent, look: 5, BotProfile.Good);
            BossGroup.Measure(report, $"{GuildRuns.Boss!.Object.TemplateId} in look 5", duel);
        }
    }
}
