using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.UI;

/// <summary>
/// A slot for one reward or item, with a frame for its rarity. It can be clicked while it holds something that is
/// not locked.
/// </summary>
public class UIInventorySlot : UIBaseButton
{
    /// <summary>Frames are slightly taller than wide, since the rarity marks stick out at the bottom.</summary>
    private const float HeightPerWidth = 1.05f;

    private static readonly string[] Frames =
        [.. Enum.GetNames<ERarity>().Select(static rarity => $"ui-kit/rarity.{rarity.ToLowerInvariant()}")];

    private readonly Widget holder = new() { Anchor = Anchor.Fill, Margin = new Edges(2, 2, 2, 8) };
    private readonly UIShinyInventorySlot shinySlot = new();
    private readonly Label stackAmountTxt = new() { Style = TextStyle.Number, Anchor = Anchor.TopRight, Margin = new Edges(0, 8, 10, 0), IsActive = false };
    private readonly Image notiObject = new(Kit.Badge) { Size = new Vector2(34), Anchor = Anchor.TopRight.By(0.7f, 0.7f), IsActive = false };
    private double count;

    public UIInventorySlot()
    {
        Look = ButtonLook.None;
        MinWidth = 0;
        TileWidth = 120;
        Padding = 0;
        IsEnabled = () => Item != null && !IsLocked;
        stackAmountTxt.Text = () => $"{count.AsScore()}";
        Add(holder);
        Add(shinySlot);
        Add(stackAmountTxt);
        Add(notiObject);
    }

    public event InventorySlotOnClickItem? OnItemClick;

    public UIGeneralBaseIcon? Item { get; private set; }

    /// <summary>Sets the width. The height follows from the frame's proportions.</summary>
    public float TileWidth
    {
        init => Size = new Vector2(value, value * HeightPerWidth);
    }

    /// <summary>The rarity of the frame. It is replaced by the icon's rarity, if that has one.</summary>
    public ERarity Rarity { get; set; }

    /// <summary>Whether to show a frame or only a plain background.</summary>
    public bool HasFrame { get; set; }

    /// <summary>Without an action of its own, it only has a tooltip.</summary>
    public override bool IsAside => Clicked == null && OnItemClick == null;

    public bool HasNoti => notiObject.IsActive;

    public bool IsShining => shinySlot.IsShining;

    /// <summary>The picture in the slot, for flying icons.</summary>
    public Sprite? Picture => Item?.Picture;

    private bool IsLocked => Item is UIGeneralEquipmentIcon { IsLocked: true };

    public static string FrameOf(ERarity rarity) => Frames[(int)rarity];

    /// <summary>Replaces the icon in the slot.</summary>
    public void SetItem(UIGeneralBaseIcon icon)
    {
        if (icon != Item)
            Clear();

        Item = icon;
        holder.Add(icon);
        icon.At = Vector2.Zero;
        FollowRarity();
    }

    /// <summary>Shows a run-time item and reuses the icon of the previous one. Null empties the slot.</summary>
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

    /// <summary>Sets the number of items. It is hidden below two.</summary>
    public void SetStack(int count)
    {
        this.count = count;
        stackAmountTxt.SetActive(count > 1);
    }

    /// <summary>Shows or hides the red dot.</summary>
    public void SetNoti(bool isShown) => notiObject.SetActive(isShown);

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
        shinySlot.Rarity = HasFrame && !IsLocked ? Rarity : ERarity.Common;
    }
}
