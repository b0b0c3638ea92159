using Game.Data;

namespace Game.UI;

/// <summary>The panel that describes one item. Tooltips create it by address, since its class is in a higher layer.</summary>
public interface IEquipmentPanel
{
    const string Address = "Panel/UIEquipmentInfoPanel";

    /// <param name="item">The item to describe.</param>
    /// <param name="isTooltip">Whether to hide all actions, for items that the player does not own.</param>
    void Show(EquippableItem item, bool isTooltip);
}
