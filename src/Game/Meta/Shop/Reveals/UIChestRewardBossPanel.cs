using Game.Data;

namespace Game.Meta;

/// <summary>The reveal of a boss's chest. Gold, gems and energy get no strip.</summary>
/// <param name="watchedKey">The preference that counts the reveals which were watched and not skipped at once.</param>
public abstract class UIChestRewardBossPanel(string watchedKey) : UIChestRewardBasePanel
{
    private const float WatchedSeconds = 3;

    public override void Show()
    {
        base.Show();
        Delay(WatchedSeconds, () => Preferences.Set(watchedKey, Preferences.Get(watchedKey, 0) + 1));
    }

    protected static bool HasStrip(LootParams loot) => loot.Data is ResourceData { Resource: > EResource.Energy };

    /// <summary>A chest with none of the material counts its gems, which the player would not see otherwise.</summary>
    protected ResourceData OrGems(ResourceData material) =>
        material.Value == 0 && GetAmountResource(EResource.Gem, EResource.Gem) is > 0 and var gems ? new ResourceData(EResource.Gem, gems) : material;
}
