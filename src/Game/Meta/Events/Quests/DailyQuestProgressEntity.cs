using Game.Data;

namespace Game.Meta;

/// <summary>A chest that the day's medals open.</summary>
public sealed class DailyQuestProgressEntity
{
    public int Id { get; init; }

    public int Milestone { get; init; }

    public List<LootParams> Reward { get; init; } = [];

    public bool IsSpecial { get; init; }
}
