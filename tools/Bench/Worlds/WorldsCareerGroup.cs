using Play;

namespace Bench.Worlds;

/// <summary>The good bot plays the whole campaign from a fresh save. An exception ends the group with an error.</summary>
internal sealed class WorldsCareerGroup : BenchGroup
{
    public override string Name => "worlds-career";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        int worlds = BossDuel.FindRooms().DistinctBy(static room => room.Dungeon).Count();
        List<Career> played = [];
        foreach (Career world in CampaignCareer.Play(BotProfile.Good, seed: 1))
        {
            played.Add(world);
            CareerRun last = world.Runs[^1];
            Console.WriteLine($"world {played.Count,2}: {world.Hours,4:0.0} h, {world.Runs.Count,2} runs, hero {last.HeroLevel}, gun {last.GunLevel}");
        }

        RunReport[] broken = [.. played.SelectMany(static world => world.Runs).Select(static run => run.Report).Where(static run => run.End is ERunEnd.Stuck or ERunEnd.Failed)];
        Array.ForEach(broken, Console.WriteLine);
        report.AtLeast($"worlds won from a fresh save, in {played.Sum(static world => world.Hours):0.0} h", played.Count(static world => world.HasWon), worlds, "");
        report.AtMost("runs that stood still or failed", broken.Length, 0, "");
    }
}
