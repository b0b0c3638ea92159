/*
 * Shows three uses of ScrollList: a long list to scroll, a strip that snaps to its items, and a
 * reel that OnUpdate keeps turning. Rows are reused for other items while a list scrolls, so they
 * read slot.Item inside functions each time and never store the item they were built with.
 */
using System.Numerics;
using Engine;
using Game.UI;

namespace Viewer;

/// <summary>Lists that scroll, strips that rest on an item, and a reel that is turned and has no end.</summary>
internal sealed class ListPage : UIContentTab
{
    private static readonly string[] Guns = ["RifleGun", "Kunai", "Shuriken", "GatlingGun", "RailGun", "IcyGun", "FireGun", "Boomerang", "ElectricBallista", "FlameThrower"];

    /// <summary>
    /// Kept because OnUpdate moves it; the other two lists are left to the user.
    /// </summary>
    private readonly ScrollList<string> reel;

    public ListPage()
    {
        // Dragging is off, so only OnUpdate turns the reel. Having no end lets the offset grow
        // without the list running out.
        reel = new ScrollList<string> { Size = new Vector2(140, 420), IsEndless = true, IsDraggable = false, Items = () => Guns, RowSize = new Vector2(140), ReusedRow = GunRow };
        Add(new Row
        {
            Anchor = Anchor.Fill,
            Spacing = 40,
            Align = Align.Stretch,
            Children = [LongList(), new Column { Spacing = 30, Width = 640, Children = [Strip(), Reels()] }],
        });
    }

    /// <summary>
    /// Multiplied by the time passed, so the speed is 260 units a second at any frame rate, a
    /// little under two rows of 140.
    /// </summary>
    protected override void OnUpdate(float delta) => reel.Offset += new Vector2(0, 260 * delta);

    /// <summary>A thousand guns, each of which can be sold.</summary>
    public static ScrollList<int> LongList()
    {
        // Each call makes its own list. "Sell" removes from this very list, and Items hands it out
        // again, so a sold gun is gone for that list only.
        List<int> items = [.. Enumerable.Range(1, 1000)];
        // The state tests 7 before 5: item 35 is On, 10 is Off and 8 is Plain. Pictures repeat
        // every ten items by the remainder, so item 10 shows Guns[0] again.
        return new ScrollList<int>
        {
            Anchor = Anchor.Fill,
            Grow = 1,
            Items = () => items,
            Spacing = new Vector2(12),
            ReusedRow = slot => new UIListRow
            {
                State = () => slot.Item % 7 == 0 ? RowState.On : slot.Item % 5 == 0 ? RowState.Off : RowState.Plain,
                Parts =
                [
                    new Image { Sprite = () => $"guns/icon.{Guns[slot.Item % Guns.Length]}", Size = new Vector2(80) },
                    new Label { Text = () => $"Gun {slot.Item}", Style = TextStyle.Button, Grow = 1, TextAlign = new Vector2(0, 0.5f) },
                    new UIBaseButton { Text = () => "Sell", Look = ButtonLook.Danger, Height = 72, Clicked = () => items.Remove(slot.Item) },
                ],
            },
        };
    }

    private static Plate Strip() => new(Kit.Well)
    {
        Size = new Vector2(640, 180),
        Children =
        [
            new ScrollList<string>
            {
                // Scrolls sideways only and comes to rest on an item.
                Anchor = Anchor.Fill, Margin = 12, IsHorizontal = true, IsVertical = false, Snaps = true, Items = static () => Guns,
                RowSize = new Vector2(150), ReusedRow = GunRow,
            },
        ],
    };

    /// <summary>
    /// The well around the reel is turned by 20 degrees, to show that rows are still cut off at its
    /// edges when these are not upright.
    /// </summary>
    private Row Reels() => new()
    {
        Spacing = 60,
        Children =
        [
            new Plate(Kit.Well) { LocalRotation = 20, Size = new Vector2(160, 440), Children = [reel] },
            new Column
            {
                Spacing = 16,
                Children =
                [
                    new Label { Text = () => "Clipped although turned", Style = TextStyle.Body },
                    new UIEmptyState("features-2/info", "Common/Empty"),
                ],
            },
        ],
    };

    /// <summary>
    /// Serves the reel and the strip alike; the picture follows the slot when it gets another gun.
    /// </summary>
    private static Image GunRow(ListSlot<string> slot) => new() { Sprite = () => $"guns/icon.{slot.Item}" };
}
