using System.Numerics;
using Game.Data;
using Game.Meta;
using Game.UI;

namespace Game.Tests.Gear;

public sealed class RandomPressTests
{
    private const int Presses = 5000;

    [Fact]
    public void Random_presses_on_the_hero_and_equipment_screens_keep_wallet_gun_and_stats_sound()
    {
        using GearFixture gear = new();
        HashSet<Type> seen = [];
        PanelManager.Instance!.OnPanelShow += panel => seen.Add(panel.GetType());

        for (int i = 0; i < Presses; i++)
        {
            if (i % 250 == 0)
                Restock(gear);
            if (GearFixture.Top == null)
                PanelManager.Open<UIInventoryPanel>();

            List<Button> buttons = GearFixture.Top!.FindAllBelow<Button>();
            if (buttons.Count > 0 && Dice.Range(0, 25) > 0)
                Tap(gear.Host, Dice.Pick(buttons));
            else
                gear.Press(Key.Escape);
            gear.Host.Run(Dice.Range(0, 4) * 0.08);
            AssertSound(gear.Host.Get<PlayerContext>().Data);
        }

        Assert.Superset(new HashSet<Type> { typeof(UIEquipmentReversePanel), typeof(UIMergeRarityResultPanel), typeof(UIHeroUpgradePanel), typeof(UIHeroSkinPanel) }, seen);
    }

    private static void Restock(GearFixture gear)
    {
        GearFixture.Give("Gold;9000|Gem;300|EquipmentRdFragment;150|HeroRdFragment;90|HeroStoneRdFragment;100");
        string id = Dice.Pick(DataManager.Base.Equipment.Rows).Id;
        for (int i = 0; i < 3; i++)
        {
            gear.Add(id, level: i);
            gear.Add("Kunai");
        }
    }

    /// <summary>Touches the middle of the button, whatever covers it.</summary>
    private static void Tap(Host host, Button button)
    {
        Vector2 pixel = Screens.Current.ToWindow(button.ToScreen(button.Area.Centre));
        host.Input.Report(new InputEvent(InputKind.PointerDown, 0, pixel));
        host.Input.Report(new InputEvent(InputKind.PointerUp, 0, pixel));
        host.Frame();
    }

    private static void AssertSound(PlayerData player)
    {
        DatasaveManager saves = DataManager.Save;
        Assert.DoesNotContain(saves.Resources.Resources, amount => amount.Value < 0);
        EquipmentSave[] worn = [.. saves.Inventory.Saves.Where(item => item.IsEquiped)];
        Assert.Single(worn, item => item.GetEquipment()!.Type == EEquipment.MainWeapon);

        HeroSave hero = saves.User.HeroSaves[saves.User.Hero];
        IStatGroup expected = HeroFactory.GetHeroStat(hero.Type, hero.Level, hero.Star);
        foreach (EquipmentSave item in worn)
            EquipmentFactory.Instance.CreateEquipment(item.Id, item.Level, item.Rarity).OnEquip(expected);
        foreach (StatKey stat in Enum.GetValues<StatKey>().Where(expected.HasStat))
        {
            if (Math.Abs(expected.GetValue(stat) - player.Stats.GetValue(stat)) > 0.01f)
                Assert.Fail($"{stat} of {hero.Type}: expected {Describe(expected, stat)}, found {Describe(player.Stats, stat)}");
        }
    }

    private static string Describe(IStatGroup stats, StatKey stat) =>
        $"{stats.GetValue(stat)} ({string.Join(", ", stats.GetModifiers(stat).Select(modifier => $"{modifier.Type} {modifier.Value} by {modifier.Source}"))})";
}
