/*
 * Puts five pages behind tabs and lays a language button over them. The panel keeps the tab
 * control so that Choose can turn to a page from outside.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.UI;

namespace Viewer;

/// <summary>All pages of the gallery, and a switch for the language.</summary>
internal sealed class GalleryPanel : Panel
{
    private readonly UITabControl tabs;

    public GalleryPanel(Localization localization)
    {
        OverrideBack = true;
        tabs = new UITabControl
        {
            Margin = new Edges(40, 30, 40, 40),
            Tabs =
            [
                (new UIButtonTab { Text = () => "Controls" }, new ControlPage()),
                (new UIButtonTab { Text = () => "Lists" }, new ListPage()),
                (new UIButtonTab { Text = () => "Rewards" }, new RewardPage()),
                (new UIButtonTab { Text = () => "Movements" }, new MovePage()),
                (new UIButtonTab { Text = () => "Worlds" }, new WorldPage()),
            ],
        };
        // The button is a sibling of the tabs and not part of a page, so it stays in reach
        // whichever page is open.
        Content = new Overlay
        {
            Children =
            [
                tabs,
                new UIBaseButton
                {
                    Anchor = Anchor.TopRight, Margin = new Edges(0, 22, 70, 0), Height = 72, Look = ButtonLook.Violet,
                    Text = () => localization.Language == Languages.German ? "English" : "Deutsch",
                    Clicked = () => localization.Choose(localization.Language == Languages.German ? Languages.English : Languages.German),
                },
            ],
        };
    }

    /// <summary>
    /// Takes any number and keeps it within the pages: with five of them, -3 opens the first and 9
    /// the last.
    /// </summary>
    public void Choose(int tab) => tabs.SetTab(Math.Clamp(tab, 0, tabs.Pages.Count - 1));
}
