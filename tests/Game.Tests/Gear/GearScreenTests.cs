using System.Numerics;
using Game.Data;
using Game.Meta;
using Game.UI;
using Play;
using static Game.Tests.Gear.GearFixture;

namespace Game.Tests.Gear;

public sealed class GearScreenTests : IDisposable
{
    private readonly GearFixture gear = new();

    public void Dispose() => gear.Dispose();

    [Fact]
    public void The_bag_lists_unworn_items_by_rarity_then_slot_and_follows_what_is_equipped()
    {
        gear.Add("BoneBoot", ERarity.Rare);
        gear.Add("Kunai");
        gear.Add("BoneArmor", ERarity.Rare);
        gear.Add("Heal", ERarity.Epic);
        UIInventoryPanel loadout = gear.Open<UIInventoryPanel>();
        Assert.Equal(["Heal", "BoneArmor", "BoneBoot", "Kunai"], loadout.InventoryView.Items.Select(item => item.Id));

        gear.Press("Kunai");
        gear.Press("ButtonEquip");
        gear.Press("ButtonQuickEquip");

        Assert.Equal(["RifleGun"], loadout.InventoryView.Items.Select(item => item.Id));
        Assert.Equal("Kunai", loadout.GetKunaiEquipped().Item!.Id);
        Assert.Equal((int)gear.Damage, loadout.FindBelow<UIStatItem>()!.Shown);
        Assert.Contains(loadout.FindAllBelow<UIActor>(), actor => actor.Figure?.Skeleton.Name == "HealDrone");
    }

    [Fact]
    public void An_item_is_enhanced_until_a_price_is_missing_and_then_reversed()
    {
        Give("Gold;300|MainWpFragment;50|Gem;40");
        gear.Open<UIInventoryPanel>();
        gear.Press("SlotMainWeapon");
        UIStatItemNoListener stat = Top!.FindBelow<UIStatItemNoListener>()!;
        Assert.Equal((40, 4), (stat.Shown, stat.AddedAmount));

        for (int i = 0; i < 3; i++)
            gear.Press("ButtonEnhance");
        Assert.Equal((48, 0), (stat.Shown, stat.AddedAmount));
        Assert.Equal([EFlashSale.Gold], gear.Host.Get<HomeQueues>().FlashSaleQueue);
        gear.Press(nameof(UICloseButton));

        gear.Press("ButtonReverse");
        Button confirm = Top.FindBelow<UIPriceButton>()!;
        confirm.Click();
        confirm.Click();
        gear.Host.Run(1);

        Assert.IsType<UIRewardPanel>(Top);
        Assert.Equal((40, 300, 20), (stat.Shown, Owned(EResource.Gold), Owned(EResource.Gem)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_merge_is_saved_before_its_animation_which_can_be_interrupted(bool isCutShort)
    {
        gear.Add("IcyGun", ERarity.Ultimate);
        for (int i = 0; i < 3; i++)
            gear.Add("RifleGun");
        float damage = gear.Damage;
        UIMergeRarityPanel panel = gear.Open<UIMergeRarityPanel>();
        gear.Press("IcyGun");
        gear.Press("ButtonConfirm");

        gear.Press("RifleGun");
        gear.Press("RifleGun");
        gear.Press("MergeSlot0");
        Assert.Empty(panel.Bench.Picked);
        for (int i = 0; i < 4; i++)
            gear.Press("RifleGun");
        Assert.Equal((3, damage), (panel.Bench.Picked.Length, gear.Damage));

        gear.Press("ButtonMerge");
        Assert.Equal((3, ERarity.UnCommon), (DataManager.Save.Inventory.Saves.Count, gear.Gun.EquipmentRarity));
        gear.Press(Key.Escape);
        if (isCutShort)
            panel.Destroy();
        gear.Host.Run(1.5);

        Assert.Equal(!isCutShort, Top is UIMergeRarityResultPanel);
        Assert.DoesNotContain(DataManager.Save.Inventory.Saves, item => item.IsSourceCrafting || item.IsMaterialCrafting);
        if (!isCutShort)
        {
            gear.Press("ButtonMerged");
            gear.Press("RifleGun");
            Assert.Equal(["IcyGun", "RifleGun", "RifleGun"], panel.InventoryView.Items.Select(item => item.Id));
        }
    }

    [Fact]
    public void An_item_with_two_equals_leads_to_the_anvil_and_back()
    {
        gear.Add("RifleGun");
        gear.Open<UIInventoryPanel>();
        gear.Press("SlotMainWeapon");
        Assert.Null(Hands.FindButton("ButtonUpRarity"));

        gear.Add("RifleGun");
        gear.Host.Run(0.1);
        Vector2 place = Hands.PlaceOf(Hands.FindButton("ButtonUpRarity")!);
        Hands hands = new(gear.Host);
        for (int i = 0; i < 8; i++)
        {
            hands.TapAt(place);
            gear.Host.Run(0.12);
        }

        Assert.Equal([gear.Gun], Assert.Single(PanelManager.Instance!.GetPanels<UIMergeRarityPanel>()).Bench.Picked);

        gear.Press(Key.Escape);
        gear.Host.Run(1);
        Assert.IsType<UIInventoryPanel>(Top);
        Assert.False(gear.Gun.EquipmentSave.IsSourceCrafting);
        gear.Press("SlotMainWeapon");
        Assert.IsType<UIEquipmentInfoPanel>(Top);
    }

    [Theory]
    [InlineData(0, 3)]
    [InlineData(9, 1)]
    public void The_lessons_lead_through_equipping_and_enhancing(int level, int clicks)
    {
        TutorialsSave lessons = DataManager.Save.Tutorial;
        (lessons.CurrentTutorial, lessons.CurrentStep) = (ETutorial.Learn_Equip, 2);
        gear.Add("Kunai", level: level);
        Give("Gold;5000|MainWpFragment;50");
        gear.Open<UIInventoryPanel>();

        Assert.IsType<UITutorialPanel>(Top);
        gear.Press("Kunai");
        Assert.IsType<UITutorialPanel>(Top);
        gear.Press("ButtonEquip");
        Assert.Equal(("Kunai", ETutorial.Learn_Upgrade), (gear.Gun.Id, lessons.CurrentTutorial));

        lessons.NextStep();
        gear.Open<UIEquipmentInfoPanel>(panel => panel.Show(gear.Gun, isTooltip: true));
        Assert.IsType<UIEquipmentInfoPanel>(Top).Deactivate();
        gear.Press("SlotMainWeapon");
        for (int i = 0; i < clicks; i++)
            gear.Press("ButtonEnhance");

        Assert.IsType<UIRewardPanel>(Top);
        Assert.Equal((false, level + clicks, 1), (lessons.CanShowTutorial, gear.Gun.ItemLevel, Owned(EResource.GoldenKey)));
    }

    [Theory]
    [InlineData("Resource;Gem;50", "Gems|For chests, offers and second chances.")]
    [InlineData("Exp;50", "Experience|Raises your account level.")]
    [InlineData("Equipment;Epic;Drone;-1;2", "An epic drone|x2")]
    [InlineData("Equipment;Rare;-1", "A rare item of any kind")]
    [InlineData("Hero;PoisonHero", "Unlocks Wart. A hero you already have becomes shards.")]
    [InlineData("Equipment;Epic;25", "+25% critical damage", false)]
    public void A_slot_opens_the_tooltip_of_its_kind(string loot, string texts, bool isPlain = true)
    {
        UIHelper.GetUILootItem(new LootParams(loot).Data!, (Widget)PanelManager.Instance!.Object).Get<InventoryTooltipItem>().ShowTooltip();
        gear.Host.Run(0.5);

        string[] shown = [.. Top!.FindAllBelow<Label>().Where(label => label.IsSeen && label.ShownText != "").Select(label => label.ShownText).Order()];
        if (isPlain)
        {
            Assert.Equal(texts.Split('|').Order(), shown);
            return;
        }

        Assert.Equal([true, true, false, false], Top.FindAllBelow<UIAffixText>().Select(line => line.IsUnlocked));
        Assert.Contains(texts, shown);
        Assert.DoesNotContain("Enhance", shown);
    }

    [Fact]
    public void Tab_visits_every_item_of_a_long_bag_in_order()
    {
        for (int i = 0; i < 43; i++)
            gear.Add("BoneBoot");
        UIInventoryBag bag = gear.Open<UIInventoryPanel>().InventoryView;

        List<EquippableItem> visited = [];
        for (int i = 0; i < 100 && visited.Count < 43; i++)
        {
            gear.Press(Key.Tab);
            if (Screens.Current.Focused is UIInventorySlot { Name: "BoneBoot", Item: UIGeneralEquipmentIcon icon })
                visited.Add(icon.Item!);
        }

        Assert.Equal(bag.Items, visited);
    }
}
