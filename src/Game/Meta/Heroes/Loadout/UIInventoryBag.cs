using System.Numerics;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>A titled, scrolling list of item tiles that rebuilds itself when the inventory changes. Subclasses choose and order the items.</summary>
public abstract class UIInventoryBag : Plate
{
    /// <summary>The width that the bag takes up at the right edge of its screen.</summary>
    public const float Room = 860;

    private const int ItemPerRow = 5;
    private const float TileWidth = 134;

    private readonly LoadoutService loadout = Host.Current.Get<LoadoutService>();
    private readonly ScrollList<EquippableItem> scrollView;
    private readonly Row tools = new() { Spacing = 14, IsActive = false };
    private EquippableItem[] items = [];
    private int? shownVersion;

    protected UIInventoryBag(string title) : base(Kit.Panel)
    {
        Anchor = Anchor.RightEdge;
        Width = Room - 32;
        Add(new UITweenFadeMove { Offset = new Vector2(500, 0), DelayIn = 0.05f });
        scrollView = new ScrollList<EquippableItem>
        {
            Anchor = Anchor.Fill,
            Margin = new Edges(4),
            Padding = new Edges(8, 18, 8, 14),
            Lanes = ItemPerRow,
            RowSize = new Vector2(TileWidth, TileWidth * 1.05f),
            Spacing = new Vector2(14, 12),
            Items = () => items,
            ReusedRow = place => new UIInventoryTile(place, this, TileWidth),
        };
        Well = new Plate(Kit.Well) { Grow = 1, Height = 200, Children = [scrollView] };
        Children =
        [
            new Column { Anchor = Anchor.Fill, Margin = new Edges(26, 64, 26, 30), Spacing = 14, Align = Align.Stretch, Children = [tools, Well] },
            new UIHeader { Title = title, Anchor = Anchor.Top.By(0.5f, 0.45f) },
        ];
    }

    /// <summary>The listed items, in display order.</summary>
    public IReadOnlyList<EquippableItem> Items => items;

    protected Plate Well { get; }

    /// <summary>While true, the list is not rebuilt.</summary>
    protected virtual bool IsFrozen => false;

    /// <summary>The slot of an item that is in sight, or null.</summary>
    public UIInventorySlot? FindSlot(int index) => (scrollView.FindRow(index) as UIInventoryTile)?.Slot;

    public void Show()
    {
        shownVersion = loadout.Inventory.Version;
        items = [.. Select(loadout.Inventory.AllEquippableItem)];
    }

    protected internal abstract void OnSlotClick(EquippableItem item);

    /// <summary>Sets a tile's red dot and its locked and picked states. Called in every frame.</summary>
    protected internal virtual void Decorate(UIInventorySlot slot, UIGeneralEquipmentIcon icon)
    {
    }

    protected abstract IEnumerable<EquippableItem> Select(IEnumerable<EquippableItem> all);

    /// <summary>Puts buttons in a row above the list.</summary>
    protected void AddTools(params Widget[] buttons)
    {
        foreach (Widget button in buttons)
            tools.Add(button);
        tools.SetActive(true);
    }

    /// <summary>Rebuilds the list before the next frame is drawn.</summary>
    protected void Invalidate() => shownVersion = null;

    protected void ScrollToTop() => scrollView.GlideTo(Vector2.Zero);

    protected override void OnRefresh()
    {
        base.OnRefresh();
        if (shownVersion != loadout.Inventory.Version && !IsFrozen)
            Show();
    }
}
