namespace Game.UI;

/// <summary>Closes the panel on which its button lies, or another.</summary>
public sealed class UIButtonClosePanel : Component, IButtonListener
{
    public Panel? PanelParent { get; init; }

    void IButtonListener.OnClick() => (PanelParent ?? Object.FindAbove<Panel>())?.Close();
}
