using Game.Data;

namespace Game.Battle;

/// <summary>The result of a run. It is kept apart from the run's save section, which is cleared when the run ends.</summary>
public sealed class BattleOutcome
{
    private const float ExtraGoldShare = 0.5f;

    private bool isClaimedButtonGetExtraGold;

    public required EBattleResult Result { get; init; }

    public required int Dungeon { get; init; }

    /// <summary>The hero and the id of the gun, which may have been on trial for this run only.</summary>
    public EHero Hero { get; init; }

    /// <inheritdoc cref="Hero"/>
    public string? Gun { get; init; }

    /// <summary>The number of stages that were won.</summary>
    public required int StagesCleared { get; init; }

    public required int StageCount { get; init; }

    /// <summary>Whether the run got further than all earlier runs in the player's newest world.</summary>
    public required bool IsBestStage { get; init; }

    /// <summary>Already credited.</summary>
    public required IReadOnlyList<LootParams> ItemRewards { get; init; }

    public bool IsDungeonWon => Result == EBattleResult.Win && StagesCleared >= StageCount;

    public bool CanClaimExtraGold => !isClaimedButtonGetExtraGold && Gold != null;

    private ResourceData? Gold => ItemRewards.Select(static loot => loot.Data).OfType<ResourceData>().FirstOrDefault(static data => data.Resource == EResource.Gold);

    /// <summary>Credits half of the run's gold again, once.</summary>
    public void ClaimExtraGold()
    {
        if (isClaimedButtonGetExtraGold || Gold is not { } gold)
            return;

        isClaimedButtonGetExtraGold = true;
        Rewards.Grant(LootParams.Of(EResource.Gold, gold.Value * ExtraGoldShare));
        gold.Multiply(1 + ExtraGoldShare);
    }
}
