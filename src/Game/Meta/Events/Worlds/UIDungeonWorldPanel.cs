/*
 * Puts the page of worlds into a window with a backdrop and a resource bar, as an alternative to
 * the tab in UIQuestPanel.
 */
using System.Numerics;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The list of worlds on a screen of its own.</summary>
public sealed class UIDungeonWorldPanel : Panel
{
    private readonly UIDungeonWorldPage page;

    public UIDungeonWorldPanel(Host host)
    {
        page = host.Create<UIDungeonWorldPage>();
        Add(new UIWorldBackdrop(), index: 0);
        Content = new Overlay
        {
            Children =
            [
                new UIWindow { Title = "Quest/Tab_Worlds", Size = new Vector2(1820, 900), At = new Vector2(0, -64), Body = page },
                new UIScreenBar(EResource.Gold, EResource.Gem),
            ],
        };
    }

    public override void Show()
    {
        base.Show();
        // Unfolds the world chosen last, or the current one at first, and scrolls to it; without
        // this call no road would be open.
        page.Show();
    }
}
