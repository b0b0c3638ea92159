using System.Numerics;
using Game.UI;

namespace Game.Meta;

/// <summary>A section of the shelf with two rows of packs.</summary>
public abstract class UIShopOffer : Grid
{
    protected UIShopOffer(IReadOnlyList<Widget> cards)
    {
        Columns = Math.Max(1, (cards.Count + 1) / 2);
        Spacing = new Vector2(Kit.Gap);
        Cell = new Vector2(290, (UIShopGoodsPage.ShelfHeight - Kit.Gap) / 2);
        Children = [.. cards];
    }
}
