/*
 * Opens the gallery panel over a backdrop, on the tab that the address asks for.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.UI;
using Game.Visuals;

namespace Viewer;

/// <summary>Every piece of which screens consist, in its states.</summary>
internal sealed class WidgetPage : Page
{
    public override string Address => "Widgets/1";

    public override string Shows => "the kit of all screens: 1 controls, 2 lists, 3 rewards, 4 movements, 5 worlds";

    public override void Build(SceneObject root, string address)
    {
        string[] parts = address.Split('/');
        root.Add(Backdrop.Create(1));
        root.Add(PanelManager.CreateCanvas());
        // Tabs count from 1 in the address and from 0 in the panel: Widgets/3 chooses 2, and a
        // missing or unreadable number chooses 0.
        PanelManager.Open<GalleryPanel>().Choose(parts.Length > 1 && int.TryParse(parts[1], out int tab) ? tab - 1 : 0);
    }
}
