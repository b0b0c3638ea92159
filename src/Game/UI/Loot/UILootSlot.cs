using System.Numerics;
using Game.Data;

namespace Game.UI;

/// <summary>Creates slots of any size that show a reward.</summary>
public static class UILootSlot
{
    private const float UsualWidth = 120;

    /// <summary>Creates a slot that is scaled as a whole, including the amount and the rarity marks.</summary>
    public static Widget Create(ILootData data, float width, bool hasTooltip)
    {
        UIInventorySlot slot = new() { IsFocusable = hasTooltip, LocalScale = new Vector2(width / UsualWidth) };
        slot.SetItem(UIHelper.CreateLootIcon(data));
        if (hasTooltip)
            slot.Add(new InventoryTooltipItem());
        else
            slot.TouchMode = TouchMode.Transparent;
        return new Widget { Size = new Vector2(width, width * 1.05f), Children = [slot] };
    }
}
