/*
 * Reads an id, rarity, level and amount from the form and grants that many equipment items as
 * rewards. AddItems checks the input in that order and grants nothing unless all of it is valid.
 */
using Game.Data;
using Game.UI;

namespace Game.Home;

/// <summary>Adds copies of one item to the bag.</summary>
public sealed class UICheatAddItemPanel : Panel
{
    /// <summary>
    /// The upper limit for one click, since each copy becomes a reward of its own.
    /// </summary>
    private const int MostCopies = 999;

    private readonly UICheatChoice<ERarity> rarity = new(Enum.GetValues<ERarity>(), static (one, _) => one.ToString());
    private readonly DatabaseManager tables;

    public UICheatAddItemPanel(DatabaseManager tables)
    {
        this.tables = tables;
        Content = CheatKit.Window(
            "Add Item",
            CheatKit.Line("Id", InputId),
            CheatKit.Line("Rarity", rarity),
            CheatKit.Line("Level", LevelId),
            CheatKit.Line("Amount", Amount),
            new UIButtonCheat("Add", AddItems) { IsDefault = true });
    }

    public UITextInput InputId { get; } = CheatKit.Input(EquipmentTable.StarterGun);

    public UITextInput LevelId { get; } = CheatKit.Input("Level", "0");

    public UITextInput Amount { get; } = CheatKit.Input("Amount", "1");

    private void AddItems()
    {
        // The form closes before the checks, so refused input closes it too.
        Close();
        if (!tables.Equipment.Has(InputId.Value))
        {
            CheatKit.Refuse($"There is no item \"{InputId.Value}\".");
            return;
        }

        // The highest level depends on the chosen rarity, so it is looked up at the click.
        int maxLevel = tables.EquipmentRarity.Require(rarity.Value).MaxLevel;
        // The amount is read only if the level is valid, so at most one of the two is refused per
        // click. An amount of 3 grants three separate LootParams, each with its own EquipmentData.
        if (CheatKit.TryReadNumber(LevelId.Value, 0, maxLevel, out int level) && CheatKit.TryReadNumber(Amount.Value, 1, MostCopies, out int amount))
            Rewards.Grant(Enumerable.Range(0, amount).Select(_ => new LootParams(ELootType.Equipment, new EquipmentData(InputId.Value, rarity.Value, level))));
    }
}
