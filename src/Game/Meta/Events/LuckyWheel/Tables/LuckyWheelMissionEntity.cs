namespace Game.Meta;

/// <summary>One mission of the wheel, with its stages in the order in which they are claimed.</summary>
public sealed class LuckyWheelMissionEntity
{
    public ELuckyWheelMission Mission => Stages[0].Mission;

    public List<LuckyWheelMissionStage> Stages { get; } = [];

    /// <summary>An index beyond the last stage gives the last one.</summary>
    public LuckyWheelMissionStage GetStage(int index) => Stages[Math.Min(index, Stages.Count - 1)];
}
