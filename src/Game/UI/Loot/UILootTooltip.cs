namespace Game.UI;

/// <summary>A tap on a slot tells what lies in it.</summary>
public sealed class UILootTooltip : UIBaseTooltip, IButtonListener
{
    /// <summary>Enter on the focused slot counts as a tap.</summary>
    void IButtonListener.OnClick() => Trigger();

    public override void ShowTooltip()
    {
        if (Get<UIInventorySlot>().Item?.Tooltip is { } tooltip && tooltip.CanShow())
            tooltip.Show();
    }
}
