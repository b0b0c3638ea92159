using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>Shows the home button of the starter chain from its first presentation until the last pack is bought.</summary>
public sealed class StarterPackUnlockable(FlashSaleSaves sales, ButtonFeatureSave features) : Component, IUnlockable
{
    public bool Validate() => sales.ShowStarterPack && features.IsUnlock(EFeature.StarterPack) && sales.GetCurrentFlashSale(out _);
}
