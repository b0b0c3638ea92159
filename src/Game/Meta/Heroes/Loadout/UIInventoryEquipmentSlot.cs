/*
 * Mirrors one equipment type of the worn set by polling it in OnRefresh rather than listening to
 * events. Only a difference from the remembered Item leads to Change, which swaps the tile's
 * content and plays the effects.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>One of the hero's six slots. It shows the worn item, with a red dot while that can be enhanced, or the slot's own picture.</summary>
public sealed class UIInventoryEquipmentSlot : Widget
{
    private readonly LoadoutService loadout;
    private readonly BlacksmithService blacksmith;
    private readonly Particles sparkle = GearEffects.Equipped();

    public UIInventoryEquipmentSlot(EEquipment type, LoadoutService loadout, BlacksmithService blacksmith)
    {
        (Type, this.loadout, this.blacksmith) = (type, loadout, blacksmith);
        Slot = Add(new UIInventorySlot { Name = $"Slot{type}", TileWidth = 150, Clicked = () => UIEquipmentInfoPanel.Open(Item!) });

        Image typeImage = Slot.Add(new Image { Size = new Vector2(88), At = new Vector2(0, 3), Alpha = 0.32f, IsGrey = true, IsShown = () => Item == null });
        typeImage.Show(ResourcesLoader.GetSprite(AtlasName.EquipmentType, type));
        Add(sparkle);
        // Sets the first item directly instead of through Change, so opening the screen plays no
        // punch or sparkle.
        Slot.ShowItem(Item = loadout.Worn.GetEquipment(type));
    }

    public EEquipment Type { get; }

    public UIInventorySlot Slot { get; }

    public EquippableItem? Item { get; private set; }

    protected override void OnRefresh()
    {
        EquippableItem? worn = loadout.Worn.GetEquipment(Type);
        if (worn != Item)
            Change(worn);
        // Checked on each refresh, as whether the item can be enhanced may change while the same
        // item stays worn.
        Slot.SetNoti(worn != null && blacksmith.CanEnhanceNow(worn));
    }

    private void Change(EquippableItem? worn)
    {
        Slot.ShowItem(Item = worn);
        Slot.Punch();
        // Taking an item off still punches the tile, but there is no rarity to sparkle in.
        if (worn != null)
            sparkle.Play(worn.EquipmentRarity);
    }
}
