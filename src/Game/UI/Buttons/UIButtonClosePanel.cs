namespace Game.UI;

/// <summary>Closes its own panel, or a given one, when its button is clicked.</summary>
public sealed class UIButtonClosePanel : Component, IButtonListener
{
    public Panel? PanelParent { get; init; }

    void IButtonListener.OnClick() => (PanelParent ?? Object.FindAbove<Panel>())?.Close();
}
