using System.Numerics;

namespace Game.UI;

/// <summary>The tile of a feature that needs a connection. It shows when that is missing.</summary>
public class UIOnlineTileButton : UITileButton
{
    public UIOnlineTileButton(DungeonUnlockable unlock, Func<bool> isOffline) =>
        Add(new Image("hall-button/offline") { Name = "Offline", Size = new Vector2(54), Anchor = Anchor.TopLeft.By(0.2f, 0.8f), IsShown = () => unlock.Validate() && isOffline() });
}
