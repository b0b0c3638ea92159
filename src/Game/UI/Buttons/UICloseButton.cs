namespace Game.UI;

/// <summary>The red cross in the corner of a window.</summary>
public sealed class UICloseButton : UIIconButton
{
    public UICloseButton() : base(72, Kit.Close, Kit.ClosePressed)
    {
        IsWayOut = true;
        IsAside = true;
        Add(new UIButtonClosePanel());
    }
}
