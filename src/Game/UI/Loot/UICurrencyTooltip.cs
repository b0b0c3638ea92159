using Game.Data;

namespace Game.UI;

/// <summary>Explains a currency and shows how much of it the player has.</summary>
public sealed class UICurrencyTooltip : UIBaseTooltip
{
    public required EResource Type { get; init; }

    public override void ShowTooltip()
    {
        ResourceData owned = new(Type, DataManager.Save.Resources.GetResource(Type));
        PanelManager.Open<UITooltipPanel>(panel => panel.Show(owned));
    }
}
