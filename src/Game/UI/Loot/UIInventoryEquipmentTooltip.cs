using Game.Data;

namespace Game.UI;

/// <summary>Opens an item's own panel without its buttons. An item that is still to be drawn gets the plain tooltip.</summary>
public sealed class UIInventoryEquipmentTooltip : UIInventoryBaseTooltip
{
    public override void Show()
    {
        if (Data is EquipmentData { EquipmentEntity: not null } reward)
            PanelManager.Create(IEquipmentPanel.Address, panel => ((IEquipmentPanel)panel).Show(EquipmentFactory.Instance.CreateEquipment(reward), isTooltip: true));
        else
            PanelManager.Open<UITooltipPanel>(panel => panel.Show(Data!));
    }
}
