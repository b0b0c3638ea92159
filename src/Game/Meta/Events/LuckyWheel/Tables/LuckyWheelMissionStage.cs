using Game.Data;

namespace Game.Meta;

/// <summary>One stage of a mission of the wheel.</summary>
public sealed class LuckyWheelMissionStage
{
    [Needs(ContentKind.Text, "LuckyWheel/Title_{0}")]
    [Needs(ContentKind.Sprite, "Mission/{0}")]
    public ELuckyWheelMission Mission { get; init; }

    /// <summary>Its place in the mission, from 0.</summary>
    public int Id { get; init; }

    [Within(1)]
    public int Target { get; init; }

    public LootParams Reward { get; init; } = new();

    public EMissionClaim Claim { get; init; }
}
