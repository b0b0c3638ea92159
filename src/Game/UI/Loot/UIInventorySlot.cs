using System.Numerics;
using Game.Data;

namespace Game.UI;

/// <summary>A place for one reward or item, framed by its rarity. It can be clicked while something lies in it.</summary>
public class UIInventorySlot : UIBaseButton
{
    private static readonly string[] Frames =
        [.. Enum.GetNames<ERarity>().Select(static rarity => $"ui-kit/rarity.{rarity.ToLowerInvariant()}")];

    private readonly Widget holder = new() { Anchor = Anchor.Fill, Margin = new Edges(2, 0, 2, 4) };
    private readonly Label stack = new() { Style = TextStyle.Number, Anchor = Anchor.TopRight, Margin = new Edges(0, 8, 10, 0), IsActive = false };
    private int count;

    public UIInventorySlot()
    {
        Look = ButtonLook.None;
        Size = new Vector2(120, 126);
        Padding = 0;
        IsEnabled = () => Item != null;
        stack.Text = () => $"{count}";
        Add(holder);
        Add(stack);
    }

    public UIGeneralBaseIcon? Item { get; private set; }

    /// <summary>Decides the frame; plain slots have none.</summary>
    public ERarity Rarity { get; set; }

    public bool HasFrame { get; set; }

    /// <summary>The slot's picture, for icons that fly from it.</summary>
    public Sprite? Picture => (Item as UILootIcon)?.Picture;

    /// <summary>Puts an icon in, in place of what was there.</summary>
    public void SetItem(UIGeneralBaseIcon icon)
    {
        if (icon != Item)
            Clear();

        Item = icon;
        holder.Add(icon);
        icon.At = Vector2.Zero;
        ERarity? rarity = (icon as UILootIcon)?.Rarity;
        (Rarity, HasFrame) = (rarity ?? ERarity.Common, rarity != null);
    }

    /// <summary>How many of it there are; 0 shows nothing.</summary>
    public void SetStack(int count)
    {
        this.count = count;
        stack.SetActive(count > 0);
    }

    public void Clear()
    {
        Item?.Destroy();
        Item = null;
        SetStack(0);
        (Rarity, HasFrame) = (ERarity.Common, false);
    }

    protected override void Draw(Batch batch)
    {
        if (HasFrame)
            batch.Image(Sprites.Get(FrameOf(Rarity)), Matrix3x2.Identity, DrawnArea, Color.White);
        else
            batch.NineSlice(Sprites.Get(Kit.Well), Matrix3x2.Identity, DrawnArea with { Min = DrawnArea.Min + new Vector2(0, 6) }, Color.White);
    }

    public static string FrameOf(ERarity rarity) => Frames[(int)rarity];
}
