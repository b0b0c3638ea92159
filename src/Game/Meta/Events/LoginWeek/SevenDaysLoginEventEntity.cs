namespace Game.Meta;

/// <summary>One login week.</summary>
public sealed class SevenDaysLoginEventEntity
{
    public List<SevenDaysLoginEntity> RewardDays { get; } = [];

    /// <summary>Each day has its reward once.</summary>
    public bool IsComplete => RewardDays.Select(static day => day.Id).Order().SequenceEqual(Enumerable.Range(0, SevenDaysLoginTable.Days));
}
