namespace Game.UI;

/// <summary>A group of cheat controls for one screen. It is empty and hidden until the cheat panel shows it.</summary>
public abstract class UICheat : Column
{
    protected UICheat()
    {
        IsActive = false;
        Spacing = 12;
        Align = Align.Stretch;
    }

    /// <summary>Builds the controls.</summary>
    public abstract void Init();

    /// <summary>Closes the cheat panel, for cheats whose effect lies behind it.</summary>
    protected void ClosePanel() => FindAbove<Panel>()?.Close();
}
