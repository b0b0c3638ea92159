using Game.Data;

namespace Game.Meta;

/// <summary>A quest, achievement or mission as its row shows it. The functions are read in every frame.</summary>
public sealed class Goal
{
    public required string Name { get; init; }

    public required string Icon { get; init; }

    /// <summary>On a shield. Portraits are squares, and have to be smaller than other pictures to fit into it.</summary>
    public float IconSize { get; init; } = 70;

    /// <summary>Makes the title for a target; called only when the target changes.</summary>
    public required Func<long, string> Title { get; init; }

    public required Func<long> Progress { get; init; }

    public required Func<long> Target { get; init; }

    public required Func<LootParams> Reward { get; init; }

    public required Func<EGoalState> State { get; init; }

    public required Func<bool> NeedsAd { get; init; }

    public required string AdPlace { get; init; }

    public required string AdPlacement { get; init; }

    /// <summary>
    /// Called when the button is pressed. Returns a function that claims the stage and day shown at that moment and tells
    /// whether it paid, so that an ad that ends later cannot claim another stage.
    /// </summary>
    public required Func<Func<bool>> PrepareClaim { get; init; }

    public required Action Go { get; init; }

    /// <summary>A goal with stages is shown on a shield, with a pip for each stage.</summary>
    public int Stages { get; init; }

    public Func<int> ClaimedStages { get; init; } = static () => 0;
}
