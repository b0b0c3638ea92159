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

    /// <summary>The median, and where that of far more careers would lie.</summary>
    public string HoursWithRange
    {
        get
        {
            (double least, double most) = careers.MedianRange(static career => career.Hours);
            return MarkdownTable.Text($"{Hours:0.0} ({least:0.0} to {most:0.0})");
        }
    }

    public double Hours => careers.Median(static career => career.Hours);

    /// <summary>The stage in which the first run ends.</summary>
    public double FirstEnd => careers.Median(static career => career.FirstEnd);

    public IEnumerable<AttackTally> Attacks => careers.SelectMany(static career => career.Attacks);
}
