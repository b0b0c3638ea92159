using Game.Data;

namespace Game.UI;

/// <summary>The panel in which a chest opens. It lies in a later room, so battles open it by its address.</summary>
public interface IChestReveal
{
    const string SilverBossAddress = "Panel/UIChestRewardSilverBossPanel";
    const string GoldenBossAddress = "Panel/UIChestRewardGoldenBossPanel";

    /// <summary>Plays the reveal and closes, also after an error. It draws and credits nothing.</summary>
    /// <param name="chest">The kind of chest.</param>
    /// <param name="rewards">All loot, merged.</param>
    /// <param name="rewardsRaw">The loot of each chest, or of each row of a boss's chest.</param>
    void Show(EChest chest, IReadOnlyList<LootParams> rewards, IReadOnlyList<IReadOnlyList<LootParams>> rewardsRaw);
}
