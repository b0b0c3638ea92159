namespace Game.UI;

/// <summary>The green plus sign on a counter.</summary>
public sealed class UIPlusButton() : UIIconButton(52, Kit.Plus, Kit.PlusPressed);
