namespace Play;

/// <summary>One run as a bot played it.</summary>
/// <param name="Summary">Where and in which state it ended, for people.</param>
public sealed record RunReport(ERunEnd End, IReadOnlyList<StageReport> Stages, string Summary)
{
    /// <summary>Where actors did not do what their stats say. In tests, each fails the game that was played.</summary>
    public IReadOnlyList<string> WrongStats { get; init; } = [];

    public int StagesCleared => Stages.Where(static stage => stage.IsCleared).Select(static stage => stage.Stage).DefaultIfEmpty().Max();

    public override string ToString() => $"{End}: {Summary}";
}
