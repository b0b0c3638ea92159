/*
 * Shows a grey, faded icon of the slot's type for as long as the inherited Item is null, and lets
 * Set exchange that item for one built from a profile's equipment record.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Guilds;

/// <summary>One equipment slot of a profile: the equipped item, or the slot's icon.</summary>
public sealed class UIEquipmentPlaceHolder : UIInventorySlot
{
    public UIEquipmentPlaceHolder(EEquipment type)
    {
        EquipmentType = type;
        Name = $"Slot{type}";
        TileWidth = 132;
        IsFocusable = false;
        TouchMode = TouchMode.Transparent;
        Add(new Image { Size = new Vector2(78), At = new Vector2(0, 3), Alpha = 0.32f, IsGrey = true, IsShown = () => Item == null })
            .Show(ResourcesLoader.GetSprite(AtlasName.EquipmentType, type));
    }

    public EEquipment EquipmentType { get; }

    /// <summary>
    /// The factory builds a displayable item from the record's id, level and rarity; a null record
    /// passes null on.
    /// </summary>
    public void Set(EquipmentModel? item) => ShowItem(item == null ? null : EquipmentFactory.Instance.CreateEquipment(item.Id, item.Level, item.Rarity));
}
