using Game.Data;

namespace Game.UI;

/// <summary>The panel that opens a chest. Battles create it by address, since its class is in a higher layer.</summary>
public interface IChestReveal
{
    const string SilverBossAddress = "Panel/UIChestRewardSilverBossPanel";
    const string GoldenBossAddress = "Panel/UIChestRewardGoldenBossPanel";

    /// <summary>Plays the reveal and closes, even after an error. The rewards must be drawn and credited before.</summary>
    /// <param name="chest">The kind of chest.</param>
    /// <param name="rewards">All loot, merged.</param>
    /// <param name="rewardsRaw">The loot of each chest, or of each row of a boss's chest.</param>
    void SetReward(EChest chest, IReadOnlyList<LootParams> rewards, IReadOnlyList<IReadOnlyList<LootParams>> rewardsRaw);
}
