/*
 * Grants one copy of each row of the equipment table, in the rarity chosen in the form and at
 * level 0.
 */
using Game.Data;
using Game.UI;

namespace Game.Home;

/// <summary>Adds one of every item to the bag.</summary>
public sealed class UICheatAllItemPanel : Panel
{
    public UICheatAllItemPanel()
    {
        // A local is enough here, because AddItems captures it and reads the selection at the
        // click.
        UICheatChoice<ERarity> rarity = new(Enum.GetValues<ERarity>(), static (one, _) => one.ToString());
        Content = CheatKit.Window("Add All Items", CheatKit.Line("Rarity", rarity), new UIButtonCheat("Add", AddItems) { IsDefault = true });

        void AddItems()
        {
            GrantAllItems(rarity.Value);
            Close();
        }
    }

    /// <summary>
    /// Static and independent of the form, so it can also be called without opening the panel.
    /// </summary>
    internal static void GrantAllItems(ERarity rarity) =>
        Rewards.Grant(DataManager.Base.Equipment.Rows.Select(row => new LootParams(ELootType.Equipment, new EquipmentData(row.Id, rarity, level: 0))));
}
