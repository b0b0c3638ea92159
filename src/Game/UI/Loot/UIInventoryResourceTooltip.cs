namespace Game.UI;

/// <summary>Describes the reward in a window.</summary>
public sealed class UIInventoryResourceTooltip : UIInventoryBaseTooltip
{
    public override void Show() => PanelManager.Open<UITooltipPanel>(panel => panel.Show(Data!));
}
