using System.Numerics;

namespace Game.UI;

/// <summary>The tile of a feature that needs a connection. It names the world that opens it, and shows when the connection is missing.</summary>
public class UIOnlineTileButton : UITileButton
{
    public UIOnlineTileButton(DungeonUnlockable unlock, Func<bool> isOffline)
    {
        FilledText hint = new("Notice/Title_UnlockAtDungeon");
        Add(new Label { Name = "LockText", Text = () => hint.With(unlock.Dungeon + 1), Style = TextStyle.Number with { Size = 21 }, Width = 108, Wraps = true, IsShown = () => !unlock.Validate() });
        Add(new Image("hall-button/offline") { Name = "Offline", Size = new Vector2(54), Anchor = Anchor.TopLeft.By(0.2f, 0.8f), IsShown = () => unlock.Validate() && isOffline() });
    }
}
