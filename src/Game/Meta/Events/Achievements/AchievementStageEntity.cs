using Game.Data;

namespace Game.Meta;

/// <summary>One stage of an achievement, counted from 0.</summary>
public sealed class AchievementStageEntity
{
    public EAchievement Type { get; init; }

    public int Index { get; init; }

    [Within(1)]
    public long Target { get; init; }

    public LootParams Reward { get; init; } = new();

    public EMissionClaim Claim { get; init; }
}
