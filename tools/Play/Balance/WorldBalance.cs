using Game.Data;

namespace Play;

/// <summary>What new, usual and good players make of one world.</summary>
/// <param name="Dungeon">Counted from 0.</param>
/// <param name="Unavoided">The bosses' attacks against a bot that never dodges.</param>
public sealed record WorldBalance(int Dungeon, IReadOnlyList<PlayerStatistics> Players, IReadOnlyList<BossRoom> Bosses, IReadOnlyList<AttackTally> Unavoided)
{
    public PlayerStatistics New => Players[0];

    public PlayerStatistics Usual => Players[1];

    public PlayerStatistics Good => Players[2];

    /// <param name="careers">For each kind of player; career k has the seed <paramref name="firstSeed"/> + k.</param>
    public static WorldBalance Measure(int dungeon, int careers, int threads, int firstSeed = 1)
    {
        BossRoom[] bosses = [.. BossDuel.FindRooms().Where(room => room.Dungeon == dungeon)];
        (BotProfile Player, int Seed)[] jobs = [.. from player in BotProfile.Skills from seed in Enumerable.Range(firstSeed, careers) select (player, seed)];
        Career[] played = new Career[jobs.Length];

        // One at a time to each thread, since careers differ much in length.
        Parallel.ForEachAsync(jobs.Index(), new ParallelOptions { MaxDegreeOfParallelism = threads }, (job, _) =>
        {
            played[job.Index] = Career.Play(dungeon, job.Item.Player, job.Item.Seed);
            return ValueTask.CompletedTask;
        }).Wait();

        return new WorldBalance(dungeon, [.. played.Chunk(careers).Select(static same => new PlayerStatistics(same))], bosses, [.. bosses.SelectMany(FightBlind)]);
    }

    public bool IsBossStage(int stage) => Bosses.Any(room => room.Stage == stage);

    private static IReadOnlyList<AttackTally> FightBlind(BossRoom room)
    {
        using BossDuel duel = new(room, BotProfile.Blind);
        duel.Play(2 * BossDuel.UsualSeconds);
        return duel.Attacks;
    }
}
