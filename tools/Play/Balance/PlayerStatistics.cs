namespace Play;

/// <summary>All careers of one kind of player in one world.</summary>
public sealed class PlayerStatistics(IReadOnlyList<Career> careers)
{
    public string Name => careers[0].Player.Name;

    public IReadOnlyList<Career> Careers => careers;

    /// <summary>From the first stage to the last that any run reached.</summary>
    public IReadOnlyList<StageStatistics> Stages { get; } =
        [.. Enumerable.InfiniteSequence(1, 1).Select(stage => StageStatistics.Of(stage, careers)).TakeWhile(static stage => stage != null).OfType<StageStatistics>()];

    public IEnumerable<CareerRun> Runs => careers.SelectMany(static career => career.Runs);

    public double Hours => careers.Median(static career => career.Hours);

    /// <summary>The stage in which the first run ends.</summary>
    public double FirstEnd => careers.Median(static career => career.FirstEnd);

    public IEnumerable<AttackTally> Attacks => careers.SelectMany(static career => career.Attacks);
}
