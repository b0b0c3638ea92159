using System.Numerics;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The rewards of an offer in a well: one row of large slots, or a scrolling grid of small ones when there are many.</summary>
public sealed class UIOfferRewards : Plate
{
    private const int Slots = IPaidOffer.Slots;
    private const int GridColumns = 5;
    private const float SmallTile = 108;

    public UIOfferRewards(IReadOnlyList<LootParams> rewards) : base(Kit.Well)
    {
        ILootData[] loot = [.. rewards.Select(static reward => reward.Data).OfType<ILootData>()];
        Height = loot.Length > Slots ? 270 : 220;
        Add(loot.Length > Slots ? Many(loot) : Few(loot));
    }

    /// <summary>A slot with one reward; a tap tells what it is.</summary>
    public static UIInventorySlot Slot(ILootData loot, float width)
    {
        UIInventorySlot slot = new() { TileWidth = width, Components = [new UILootTooltip()] };
        slot.SetItem(UIHelper.CreateLootIcon(loot));
        return slot;
    }

    /// <summary>Slots of one size without a well, for cards.</summary>
    public static Row InRow(IEnumerable<LootParams> rewards, float width) =>
        new() { Spacing = 12, Children = [.. rewards.Select(static reward => reward.Data).OfType<ILootData>().Select(loot => Slot(loot, width))] };

    /// <summary>Items, boxes and heroes are larger than the amounts beside them.</summary>
    private static Widget Few(ILootData[] loot) => new Row
    {
        Spacing = Kit.Gap,
        Children = [.. loot.Select(one => Slot(one, loot.Length == Slots ? 132 : one is ResourceData ? 144 : 172))],
    };

    private static Widget Many(ILootData[] loot) => new ScrollView
    {
        Anchor = Anchor.Fill,
        Margin = 14,
        Content = new Grid
        {
            Columns = GridColumns,
            Cell = new Vector2(SmallTile + 10, SmallTile + 12),
            Align = Align.Center,
            Children = [.. loot.Select(static one => Slot(one, SmallTile))],
        },
    };
}
