using Game.Data;

namespace Game.UI;

/// <summary>Opens the item's panel without its buttons. A reward that is not drawn yet gets the plain tooltip.</summary>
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
