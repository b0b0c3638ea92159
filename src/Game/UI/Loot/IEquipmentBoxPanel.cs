using Game.Data;

namespace Game.UI;

/// <summary>The panel that lists the choice of a box. It lies in a later room, so tooltips open it by its address.</summary>
public interface IEquipmentBoxPanel
{
    const string Address = "Panel/UIEquipmentBoxTooltipPanel";

    void Show(EquipmentBoxData box);
}
