/*
 * Rebuilds its rows on each Show, skipping affixes below Rare and the null affix, and marks a row
 * unlocked once the item's rarity reaches that of the affix.
 */
using Game.Data;

namespace Game.Meta;

/// <summary>The affixes that an item has from Rare on.</summary>
public sealed class UIGroupEquipmentStatAffixes : Column
{
    public UIGroupEquipmentStatAffixes()
    {
        Spacing = 8;
        Align = Align.Stretch;
    }

    public void Show(EquippableItem item)
    {
        // Loops over a copy because destroying a row may change Children.
        foreach (SceneObject row in Children.ToArray())
            row.Destroy();

        foreach ((ERarity rarity, BaseAffix line) in item.LineAffixes)
        {
            if (rarity >= ERarity.Rare && line != NullAffix.Null)
                Add(new UIAffixText(line, rarity, isUnlocked: rarity <= item.EquipmentRarity));
        }
    }
}
