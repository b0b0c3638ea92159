using System.Numerics;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The rewards of an offer in a well: one row of large slots, or a scrolling grid of small ones when there are many.</summary>
public sealed class UIOfferRewards : Plate
{
    private const int GridColumns = 5;
    private const float SmallTile = 108;

    public UIOfferRewards(IReadOnlyList<LootParams> rewards, ERarity colour) : base(Kit.Well)
    {
        bool isMany = rewards.Count > IPaidOffer.Slots;
        Height = isMany ? 270 : 220;
        Add<Widget>(isMany ? InGrid(rewards, colour) : InRow(rewards, width: rewards.Count == IPaidOffer.Slots ? 140 : 172, colour));
    }

    /// <summary>A slot with one reward; a tap tells what it is. A reward without a rarity gets a tile of the given colour.</summary>
    public static UIInventorySlot Slot(ILootData loot, float width, ERarity colour)
    {
        UIInventorySlot slot = new() { TileWidth = width, Components = [new InventoryTooltipItem()] };
        slot.SetItem(UIHelper.CreateLootIcon(loot));
        if (!slot.HasFrame)
            slot.Add(new Image($"ui-kit-4/offer.{colour.ToString().ToLowerInvariant()}") { Anchor = Anchor.Fill, Margin = new Edges(0, 0, 0, 6) }, index: 0);
        return slot;
    }

    public static Row InRow(IEnumerable<LootParams> rewards, float width, ERarity colour) => new() { Spacing = width / 10, Children = Slots(rewards, width, colour) };

    private static ScrollView InGrid(IEnumerable<LootParams> rewards, ERarity colour) => new()
    {
        Anchor = Anchor.Fill,
        Margin = 14,
        Content = new Grid { Columns = GridColumns, Cell = new Vector2(SmallTile + 10, SmallTile + 12), Align = Align.Center, Children = Slots(rewards, SmallTile, colour) },
    };

    private static Widget[] Slots(IEnumerable<LootParams> rewards, float width, ERarity colour) =>
        [.. rewards.Select(static reward => reward.Data).OfType<ILootData>().Select(loot => Slot(loot, width, colour))];
}
