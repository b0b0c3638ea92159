using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.UI;

/// <summary>A place for one reward or item, framed by its rarity. It can be clicked while something that is not locked lies in it.</summary>
public class UIInventorySlot : UIBaseButton
{
    /// <summary>The frames are a little higher than wide: the marks of the rarity hang over their lower edge.</summary>
    private const float HeightPerWidth = 1.05f;

    private static readonly string[] Frames =
        [.. Enum.GetNames<ERarity>().Select(static rarity => $"ui-kit/rarity.{rarity.ToLowerInvariant()}")];

    private readonly Widget holder = new() { Anchor = Anchor.Fill, Margin = new Edges(2, 2, 2, 8) };
    private readonly UIShinyInventorySlot shine = new();
    private readonly Label stack = new() { Style = TextStyle.Number, Anchor = Anchor.TopRight, Margin = new Edges(0, 8, 10, 0), IsActive = false };
    private readonly Image dot = new(Kit.Badge) { Size = new Vector2(34), Anchor = Anchor.TopRight.By(0.7f, 0.7f), IsActive = false };
    private double count;

    public UIInventorySlot()
    {
        Look = ButtonLook.None;
        MinWidth = 0;
        TileWidth = 120;
        Padding = 0;
        IsEnabled = () => Item != null && !IsLocked;
        stack.Text = () => $"{count.AsScore()}";
        Add(holder);
        Add(shine);
        Add(stack);
        Add(dot);
    }

    /// <summary>Raised with the slot and its icon.</summary>
    public event Action<UIInventorySlot, UIGeneralBaseIcon>? OnItemClick;

    public UIGeneralBaseIcon? Item { get; private set; }

    /// <summary>Sets the size, in the proportions of the frames.</summary>
    public float TileWidth
    {
        init => Size = new Vector2(value, value * HeightPerWidth);
    }

    /// <summary>Decides the frame. It follows the icon's rarity when the icon has one.</summary>
    public ERarity Rarity { get; set; }

    /// <summary>Without a frame, the slot is a plain well.</summary>
    public bool HasFrame { get; set; }

    public bool HasNoti => dot.IsActive;

    public bool IsShining => shine.IsShining;

    /// <summary>The slot's picture, for icons that fly from it.</summary>
    public Sprite? Picture => Item?.Picture;

    private bool IsLocked => Item is UIGeneralEquipmentIcon { IsLocked: true };

    public static string FrameOf(ERarity rarity) => Frames[(int)rarity];

    /// <summary>Puts an icon in, in place of what was there.</summary>
    public void SetItem(UIGeneralBaseIcon icon)
    {
        if (icon != Item)
            Clear();

        Item = icon;
        holder.Add(icon);
        icon.At = Vector2.Zero;
        FollowRarity();
    }

    /// <summary>Shows a run-time item, reusing the icon of the previous one. Null empties the slot.</summary>
    public void ShowItem(EquippableItem? item)
    {
        if (item == null)
            Clear();
        else if (Item is not UIGeneralEquipmentIcon icon)
            SetItem(new UIGeneralEquipmentIcon().Init(item));
        else if (icon.Item != item)
            icon.Init(item);
        FollowRarity();
    }

    /// <summary>How many of it there are; fewer than two show no number.</summary>
    public void SetStack(int count)
    {
        this.count = count;
        stack.SetActive(count > 1);
    }

    /// <summary>Shows or hides the red dot.</summary>
    public void SetNoti(bool isShown) => dot.SetActive(isShown);

    public void Clear()
    {
        Item?.Destroy();
        Item = null;
        SetStack(0);
        SetNoti(false);
        (Rarity, HasFrame) = (ERarity.Common, false);
    }

    protected override void Action()
    {
        if (Item is { } icon)
            OnItemClick?.Invoke(this, icon);
        base.Action();
    }

    protected override void OnRefresh()
    {
        base.OnRefresh();
        FollowRarity();
    }

    protected override void Draw(Batch batch)
    {
        if (HasFrame)
            batch.Image(Sprites.Get(FrameOf(Rarity)), Matrix3x2.Identity, DrawnArea, Color.White);
        else
            batch.NineSlice(Sprites.Get(Kit.Well), Matrix3x2.Identity, DrawnArea with { Min = DrawnArea.Min + new Vector2(0, 6) }, Color.White);
    }

    private void FollowRarity()
    {
        if (Item?.Rarity is { } rarity)
            (Rarity, HasFrame) = (rarity, true);
        shine.Rarity = HasFrame && !IsLocked ? Rarity : ERarity.Common;
    }
}
