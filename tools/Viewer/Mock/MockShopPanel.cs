/*
 * Builds a shop-like screen in one go: an overlay with a tab control and a close button above it.
 * The panel's constructor creates the three pages together with their tab buttons, and each page
 * fills itself in its own constructor, so no later set-up call is needed. The cards come from
 * their index alone, and their buttons get no click handler here.
 */
using System.Numerics;
using Engine;
using Game.UI;

namespace Viewer;

/// <summary>A screen with tabs, a long list and a grid.</summary>
internal sealed class MockShopPanel : Panel
{
    public MockShopPanel() => Content = new Overlay
    {
        Margin = new Edges(160, 60, 160, 60),
        Children =
        [
            new UITabControl
            {
                Tabs =
                [
                    (new UIButtonTab { Text = () => "Gems" }, new MockGridPage()),
                    (new UIButtonTab { Text = () => "Guns" }, new MockListPage()),
                    (new UIButtonTab { Text = () => "Nothing" }, new MockEmptyPage()),
                ],
            },
            new UICloseButton { Anchor = Anchor.TopRight.By(0.6f, 0.6f), Margin = new Edges(0, 64, 0, 0) },
        ],
        Components = [new UITweenScale { FromScale = new Vector2(0.8f), IsFading = true }],
    };

    private sealed class MockGridPage : UIContentTab
    {
        /// <summary>
        /// Each name completes a sprite name that starts with "ui-kit/rarity.". Card wraps its
        /// index with a literal 6, which has to follow the length of this array.
        /// </summary>
        private static readonly string[] Frames = ["common", "uncommon", "rare", "epic", "legendary", "ultimate"];

        public MockGridPage() => Add(new ScrollView
        {
            Anchor = Anchor.Fill,
            Content = new Grid
            {
                Cell = new Vector2(220, 250), Spacing = new Vector2(24), Align = Align.Center,
                Children = [.. Enumerable.Range(0, 18).Select(Card)],
            },
        });

        /// <summary>
        /// Frame and price both follow from the index: card 7 gets frame 7 % 6 = 1, "uncommon", and
        /// the price (7 + 1) * 100 = 800.
        /// </summary>
        private static Plate Card(int i) => new(Kit.Row)
        {
            Children =
            [
                new Image($"ui-kit/rarity.{Frames[i % 6]}") { Anchor = Anchor.Top, Margin = new Edges(0, 16, 0, 0), Children = [new Image("icons/gem") { Size = new Vector2(84), At = new Vector2(0, 4) }] },
                new UIBaseButton { Anchor = Anchor.Bottom, Margin = new Edges(0, 0, 0, 18), Height = 72, Width = 180, Icon = () => "icons/gold", IconSize = 44, Text = () => $"{(i + 1) * 100}" },
            ],
        };
    }

    private sealed class MockListPage : UIContentTab
    {
        public MockListPage() => Add(ListPage.LongList());
    }

    private sealed class MockEmptyPage : UIContentTab
    {
        public MockEmptyPage() => Add(new UIEmptyState("features-2/info", "Common/Empty"));
    }
}
