using Game.Data;

namespace Game.UI;

/// <summary>The panel that describes one item. It lies in a later room, so tooltips open it by its address.</summary>
public interface IEquipmentPanel
{
    const string Address = "Panel/UIEquipmentInfoPanel";

    /// <param name="item">The item to describe.</param>
    /// <param name="isTooltip">True hides all actions, for items that the player does not own.</param>
    void Show(EquippableItem item, bool isTooltip);
}
