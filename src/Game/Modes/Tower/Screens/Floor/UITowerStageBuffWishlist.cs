using Game.Data;

namespace Game.Modes;

/// <summary>The five sockets of the wishlist. They are updated from the save in each frame.</summary>
public sealed class UITowerStageBuffWishlist : Row
{
    private readonly TowerService tower;

    public UITowerStageBuffWishlist(TowerService tower, float socketWidth)
    {
        this.tower = tower;
        Spacing = socketWidth * 0.14f;
        BuffItems = [.. Enumerable.Range(0, TowerGameSaves.WishlistSize).Select(_ => Add(new UITowerStageBuffItem(socketWidth)))];
    }

    public IReadOnlyList<UITowerStageBuffItem> BuffItems { get; }

    /// <summary>The number of newest picks whose cards are still flying to their sockets.</summary>
    public int Arriving { get; set; }

    protected override void OnRefresh()
    {
        for (int i = 0; i < BuffItems.Count; i++)
            BuffItems[i].Set(i < tower.Wishlist.Count - Arriving ? DataManager.Base.Buff.Get(tower.Wishlist[i]) : null);
    }
}
