namespace Game.UI;

/// <summary>Tells in a window what the reward or item in its slot is.</summary>
public sealed class UILootTooltip : UIBaseTooltip
{
    public override void ShowTooltip()
    {
        if (Get<UIInventorySlot>().Item?.Data is { } data)
            PanelManager.Open<UITooltipPanel>(panel => panel.Show(data));
    }
}
