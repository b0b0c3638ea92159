/*
 * Lists buttons that each replace this panel with an item or resource cheat.
 */
using Game.UI;

namespace Game.Home;

/// <summary>The cheats of the loadout.</summary>
public sealed class InventoryCheat : UICheat
{
    public override void Init()
    {
        AddButton<UICheatAddItemPanel>("Add Item");
        AddButton<UICheatAllItemPanel>("Add All Items");
        AddButton<UICheatResource>("Cheat Resource");
    }

    private void AddButton<T>(string label) where T : Panel => Add(new UIButtonCheat(label, OpenInstead<T>) { MinWidth = CheatKit.InputWidth });

    /// <summary>
    /// Closes this panel before opening the next, so the two are not stacked.
    /// </summary>
    private void OpenInstead<T>() where T : Panel
    {
        ClosePanel();
        PanelManager.Open<T>();
    }
}
