using Game.Data;

namespace Game.UI;

/// <summary>
/// The panel that lists the contents of a box. Tooltips create it by address, since its class is in a higher layer.
/// </summary>
public interface IEquipmentBoxPanel
{
    const string Address = "Panel/UIEquipmentBoxTooltipPanel";

    void Show(EquipmentBoxData box);
}
