namespace Game.UI;

/// <summary>Shows a tooltip about a slot's reward when the slot is tapped.</summary>
public sealed class InventoryTooltipItem : UIBaseTooltip, IButtonListener
{
    /// <summary>Enter on the focused slot counts as a tap.</summary>
    void IButtonListener.OnClick() => Trigger();

    public override void ShowTooltip()
    {
        if (Get<UIInventorySlot>().Item?.Tooltip is { } tooltip && tooltip.CanShow())
            tooltip.Show();
    }
}
