using Game.Data;

namespace Game.UI;

/// <summary>Opens the list of a box's possible contents.</summary>
public sealed class UIInventoryEquipmentBoxTooltip : UIInventoryBaseTooltip
{
    public override void Show() => PanelManager.Create(IEquipmentBoxPanel.Address, panel => ((IEquipmentBoxPanel)panel).Show((EquipmentBoxData)Data!));
}
