using Game.Data;

namespace Game.Meta;

/// <summary>What a <see cref="UIGoalRow"/> shows: one stage of one goal.</summary>
public sealed class Goal
{
    /// <summary>The name of a sprite.</summary>
    public required string Icon { get; init; }

    /// <summary>Already translated.</summary>
    public required string Title { get; init; }

    public required Func<long> Progress { get; init; }

    public required long Target { get; init; }

    public required LootParams Reward { get; init; }

    public required Func<EPrizeState> State { get; init; }

    /// <summary>Claims exactly this stage. After an ad it may be called when the row is gone.</summary>
    public required Action Claim { get; init; }

    public required Action Go { get; init; }

    /// <summary>Set when the claim costs an ad.</summary>
    public (string Place, string Placement)? Ad { get; init; }
}
