using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The chest section of the shelf: the single chests above, the ten-chests below.</summary>
public sealed class UIShopChest : Column
{
    private readonly UIChestCard[] singles;

    public UIShopChest(ChestService chests, ResourcesSave wallet)
    {
        singles = [.. Sold(EChest.Silver, EChest.Golden, EChest.Hero).Select(chest => new UIChestCard(chest, chests, wallet))];
        Spacing = Kit.Gap;
        Children =
        [
            new Row { Spacing = Kit.Gap, Children = [.. singles] },
            new Row { Spacing = Kit.Gap, Children = [.. Sold(EChest.Golden10, EChest.Hero10).Select(chest => new UITenChestCard(chest, chests))] },
        ];

        IEnumerable<ChestEntity> Sold(params EChest[] kinds) => kinds.Select(chests.Find).OfType<ChestEntity>();
    }

    public UIChestCard? Get(EChest kind) => Array.Find(singles, card => card.Entity.Type == kind);
}
