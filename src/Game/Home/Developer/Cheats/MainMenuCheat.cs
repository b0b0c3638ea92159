/*
 * Builds one button per registered cheat in a grid of four columns. The list is read once, in
 * Init, so a cheat registered later is missing from an open menu.
 */
using System.Numerics;
using Game.UI;

namespace Game.Home;

/// <summary>The buttons of all registered cheats.</summary>
public class MainMenuCheat(Cheats cheats) : UICheat
{
    private readonly Grid holder = new() { Columns = 4, Cell = new Vector2(350, 76), Spacing = new Vector2(12) };

    public override void Init()
    {
        Add(holder);
        foreach (Cheat cheat in cheats.Buttons)
            AddButton(cheat);
    }

    private void AddButton(Cheat cheat) => holder.Add(new UIButtonCheat(cheat.Label, () =>
    {
        // Closing comes before running, so a panel that the cheat opens is not opened above this
        // list.
        if (!cheat.KeepsListOpen)
            ClosePanel();
        cheat.Run();
    }));
}
