namespace Play;

/// <summary>One stage over all careers of one kind of player.</summary>
/// <param name="WinRate">The share of its visits that cleared it.</param>
/// <param name="Seconds">The median time from door to door, without panels, in each career's first wins.</param>
/// <param name="Health">The mean share of health at its door.</param>
/// <param name="Tries">The mean number of visits up to the first that cleared it.</param>
/// <param name="HeroLevel">The median in the run that first cleared it.</param>
public sealed record StageStatistics(int Stage, string Map, double WinRate, double Seconds, double Health, double Tries, double HeroLevel, double GunLevel)
{
    /// <summary>A player who has outgrown a room sweeps it, which says nothing about the room.</summary>
    private const int EarlyWins = 3;

    public bool HasFight { get; private init; }

    /// <returns>Null if no run reached the stage.</returns>
    public static StageStatistics? Of(int stage, IReadOnlyList<Career> careers)
    {
        StageReport[] visits = [.. careers.SelectMany(career => career.VisitsOf(stage))];
        if (visits.Length == 0)
            return null;

        CareerRun[] firstWins = [.. careers.Select(career => career.FirstToClear(stage)).OfType<CareerRun>()];
        return new StageStatistics(
            stage,
            visits[0].Map,
            visits.Average(static visit => visit.IsCleared ? 1 : 0),
            careers.SelectMany(career => career.VisitsOf(stage).Where(static visit => visit.IsCleared).Take(EarlyWins)).Median(static visit => visit.SecondsInRoom),
            visits.Average(static visit => visit.HealthAtDoor),
            careers.Average(career => career.TriesAt(stage)),
            firstWins.Median(static run => run.HeroLevel),
            firstWins.Median(static run => run.GunLevel))
        {
            HasFight = visits.Any(static visit => visit.Seconds > 5),
        };
    }
}
