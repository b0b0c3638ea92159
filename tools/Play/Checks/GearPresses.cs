using Game.Data;
using Game.Meta;
using Game.UI;

namespace Play;

/// <summary>
/// Presses at random in the loadout and on every screen that it leads to. After each press no amount may be negative, one
/// gun must be worn, and the player's stats must equal the hero's plus what is worn.
/// </summary>
public sealed class GearPresses(Host host)
{
    private const int PressesPerRestock = 250;

    private readonly Hands hands = new(host);

    /// <summary>The kinds of panels that were opened.</summary>
    public HashSet<Type> Visited { get; } = [];

    /// <summary>Returns the first fault that a press has left behind, or null.</summary>
    public string? Run(int presses)
    {
        PanelManager manager = Scenes.Current.Add(PanelManager.CreateCanvas()).Get<PanelManager>();
        manager.OnPanelShow += panel => Visited.Add(panel.GetType());
        host.Frame();

        for (int i = 0; i < presses; i++)
        {
            if (i % PressesPerRestock == 0)
                Restock();
            Press(manager.Top ?? PanelManager.Open<UIInventoryPanel>());
            host.Run(Dice.Range(0, 4) * 0.08);
            if (FindFault() is { } fault)
                return $"press {i}: {fault}";
        }

        return null;
    }

    private static void Restock()
    {
        Rewards.Grant(
        [
            LootParams.Of(EResource.Gold, 9000), LootParams.Of(EResource.Gem, 300), LootParams.Of(EResource.EquipmentRdFragment, 150),
            LootParams.Of(EResource.HeroRdFragment, 90), LootParams.Of(EResource.HeroStoneRdFragment, 100),
        ]);
        string id = Dice.Pick(DataManager.Base.Equipment.Rows).Id;
        for (int level = 0; level < 3; level++)
        {
            DataManager.Save.Inventory.AddEquipment(id, ERarity.Common, level);
            DataManager.Save.Inventory.AddEquipment(EquipmentTable.StarterGun, ERarity.Common, 0);
        }
    }

    /// <summary>Touches the middle of one of the panel's buttons, whatever covers it; now and then presses Escape.</summary>
    private void Press(Panel panel)
    {
        List<Button> buttons = panel.FindAllBelow<Button>();
        if (buttons.Count == 0 || Dice.Range(0, 25) == 0)
            hands.Tap(Key.Escape);
        else
            hands.Tap(Dice.Pick(buttons));
    }

    private string? FindFault()
    {
        DatasaveManager saves = DataManager.Save;
        if (saves.Resources.Resources.Any(static amount => amount.Value < 0))
            return "an amount is negative";

        EquipmentSave[] worn = [.. saves.Inventory.Saves.Where(static item => item.IsEquipped)];
        if (worn.Count(static item => item.GetEquipment()!.Type == EEquipment.MainWeapon) != 1)
            return "not exactly one gun is worn";

        HeroSave hero = saves.User.HeroSaves[saves.User.Hero];
        IStatGroup expected = HeroFactory.GetHeroStat(hero.Type, hero.Level, hero.Star);
        foreach (EquipmentSave item in worn)
            EquipmentFactory.Instance.CreateEquipment(item.Id, item.Level, item.Rarity).OnEquip(expected);

        PlayerStat actual = host.Get<PlayerContext>().PlayerData.Stats;
        return expected.StatNames
            .Where(stat => Math.Abs(expected.GetValue(stat) - actual.GetValue(stat)) > 0.01f)
            .Select(stat => $"{stat} of {hero.Type} is {actual.GetValue(stat)}, not {expected.GetValue(stat)}")
            .FirstOrDefault();
    }
}
