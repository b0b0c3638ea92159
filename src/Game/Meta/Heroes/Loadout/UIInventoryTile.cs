using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>One reused cell of a bag. The slot is a child of its own, so that a lesson can lift it while the list places the cell.</summary>
internal sealed class UIInventoryTile : Widget
{
    private readonly UIInventoryBag bag;

    public UIInventoryTile(ListSlot<EquippableItem> place, UIInventoryBag bag, float width)
    {
        this.bag = bag;
        Slot = Add(new UIInventorySlot { TileWidth = width, Clicked = () => bag.OnSlotClick(place.Item) });
        place.Changed = Bind;
        Bind();

        void Bind()
        {
            Slot.Name = place.Item.Id;
            Slot.ShowItem(place.Item);
            OnRefresh();
        }
    }

    public UIInventorySlot Slot { get; }

    protected override void OnRefresh() => bag.Decorate(Slot, (UIGeneralEquipmentIcon)Slot.Item!);
}
