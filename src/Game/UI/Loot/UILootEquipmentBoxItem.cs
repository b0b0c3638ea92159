using System.Numerics;
using Game.Data;

namespace Game.UI;

/// <summary>The icon of a box: a parcel in the colour of its rarity, with a badge for the type of its items.</summary>
public sealed class UILootEquipmentBoxItem : UILootItemBase
{
    private const float BadgeSize = 54;

    private readonly Image equipmentType = new() { Size = new Vector2(BadgeSize), Anchor = Anchor.TopLeft, At = new Vector2(2, -2) };

    public UILootEquipmentBoxItem() => Add(equipmentType);

    public override void SetData(ILootData data)
    {
        base.SetData(data);
        equipmentType.Show(LootLook.Of(data).Inside);
    }

    public override void SetSizeImage(float size)
    {
        base.SetSizeImage(size);
        equipmentType.Size = new Vector2(BadgeSize * size);
    }
}
