using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Meta;
using Game.Tests.Home;
using Game.Tests.Online;
using Game.UI;
using Play;
using Viewer;

namespace Game.Tests.Meta;

public sealed class ShopTests
{
    private static Panel? Top => PanelManager.Instance!.Top;

    private static ResourcesSave Wallet => DataManager.Save.Resources;

    [Theory]
    [InlineData("GemPack0", EResource.Gem, 40 + 200 + 100)]
    [InlineData("GoldPack0", EResource.Gold, 1500 + 1000)]
    public void A_pack_pays_its_bonus_once(string name, EResource resource, int expected)
    {
        using Device device = new();
        Rewards.Grant(LootParams.Of(EResource.Gem, 40));
        UIOfferBaseItem card = PanelManager.Open<UIShopPanel>().FindAllBelow<UIOfferBaseItem>().Single(card => card.Name == name);

        for (int i = 0; i < 2; i++)
        {
            device.Host.Run(0.6);
            Assert.Equal(i == 0, card.FindAllBelow<Image>().Any(static image => image.Name == "FirstTime"));
            card.FindBelow<Button>()!.Click();
            if (resource == EResource.Gem)
                device.Press("ButtonStoreGet");
            device.Press("ButtonContinue");
        }

        Assert.Equal(expected, Wallet.GetResource(resource));
        Assert.Equal(resource == EResource.Gem ? expected : 0, device.Gems);
    }

    /// <summary>The player goes on clicking in one place, where at first something costs no gems.</summary>
    [Theory]
    [InlineData(typeof(UIShopPanel), "ChestGolden/ButtonKey", "ChestGolden/ButtonGem")]
    [InlineData(typeof(UITalentPanel), "ButtonUpgrade", "ButtonRerollGem")]
    public void A_series_of_quick_clicks_never_comes_to_pay_gems(Type screen, string first, string dear)
    {
        using Device device = new();
        Hands hands = new(device.Host);
        Rewards.Grant([LootParams.Of(EResource.GoldenKey, 3), LootParams.Of(EResource.Gold, 100), LootParams.Of(EResource.Gem, 1000)]);
        PanelManager.Create(screen).Show();
        Assert.True(device.Host.RunUntil(() => Hands.FindButton(first) != null, atMost: 2));
        Vector2 place = Hands.PlaceOf(Hands.FindButton(first)!);

        for (int click = 0; click < 100; click++)
        {
            hands.TapAt(place);
            device.Host.Run(0.33);
        }

        Assert.Equal(1000, device.Gems);
        device.Host.Run(0.2);
        Assert.True(hands.Tap(dear));
        device.Host.Frame();
        Assert.True(device.Gems < 1000);
    }

    /// <summary>Each chest takes some clicks until its loot is in the bag.</summary>
    [Theory]
    [InlineData(0.05)]
    [InlineData(0.15)]
    [InlineData(0.3)]
    public void Steady_clicks_go_on_buying_chests_for_gems(double held)
    {
        const double pause = 0.6;
        using Device device = new();
        Hands hands = new(device.Host);
        Rewards.Grant(LootParams.Of(EResource.Gem, 10_000));
        PanelManager.Open<UIShopPanel>();
        device.Host.Run(1);
        Vector2 place = Hands.PlaceOf(Hands.FindButton("ChestGolden/ButtonGem")!);

        for (int click = 0; click < 40; click++)
        {
            hands.Touch(place, isDown: true);
            device.Host.Run(held);
            hands.Touch(place, isDown: false);
            device.Host.Run(pause - held);
        }

        Assert.InRange(device.Gems, 0, 8500);
    }

    /// <summary>The loot opens while the reveal still closes.</summary>
    [Fact]
    public void Enter_comes_back_to_the_chest_that_it_has_opened()
    {
        using Device device = new();
        Rewards.Grant(LootParams.Of(EResource.GoldenKey, 2));
        PanelManager.Open<UIShopPanel>();
        device.Host.Run(1);
        Button key = Hands.FindButton("ChestGolden/ButtonKey")!;
        Screens.Current.Focus(key);

        // It opens the chest, skips the reveal, leaves the loot, and shows what the next one presses.
        for (int press = 0; press < 4; press++)
        {
            device.Host.Input.Press(Key.Enter);
            device.Host.Frame();
            device.Host.Input.Release(Key.Enter);
            device.Host.Run(2);
        }

        Assert.Equal((key, 1), (Screens.Current.Focused, Wallet.GetResource(EResource.GoldenKey)));
    }

    [Fact]
    public void Tab_scrolls_the_shelf_and_reaches_every_pack()
    {
        using Device device = new();
        HashSet<UIOfferBaseItem> unreached = [.. PanelManager.Open<UIShopPanel>().FindAllBelow<UIOfferBaseItem>()];
        device.Host.Run(1);

        for (int i = 0; i < 40; i++)
        {
            new Hands(device.Host).Tap(Key.Tab);
            device.Host.Run(0.1);
            unreached.RemoveWhere(static card => card.FindAllBelow<Button>().Contains(Screens.Current.Focused!));
        }

        Assert.Empty(unreached.Select(static card => card.Name));
    }

    [Fact]
    public void The_check_in_pays_once_a_day_waits_for_a_missed_day_and_starts_over()
    {
        using Device device = new();
        DailyCheckinService checkin = device.Host.Get<DailyCheckinService>();
        PanelManager.Open<UIShopPanel>();
        device.Press("TabCheckin");
        device.Press("ButtonClaim");
        Assert.Null(checkin.ClaimX2());
        Assert.Equal((20, null), (device.Gems, GameDriver.Find("ButtonAd")));

        for (int day = 1; day < 7; day++)
        {
            DataManager.Save.NextDay();
            DataManager.Save.NextDay();
            Assert.Equal(day, checkin.CurrentDay);
            checkin.ClaimX2();
        }

        DataManager.Save.NextDay();
        Assert.Equal((0, true, 20 + 2 * (30 + 50)), (checkin.CurrentDay, checkin.CanClaim, device.Gems));
    }

    [Fact]
    public void A_box_is_left_only_by_a_choice_which_exchanges_it_for_the_piece_at_once()
    {
        using Device device = new();
        int items = DataManager.Save.Inventory.Saves.Count;
        PanelManager.ShowRewards(new LootParams("EquipmentBox;Epic;MainWeapon;2")).Close();

        for (int left = 1; left >= 0; left--)
        {
            Assert.True(device.Host.RunUntil(static () => Top is UIRewardEquipmentBoxPanel { CanClaim: true }, 6));
            Assert.True(Device.Shows("EquipmentBox/ChooseOne"));

            // A hurried click was not meant for the piece that has just landed there.
            GameDriver.Find("ButtonClaim")!.Click();
            new Hands(device.Host).Tap(Key.Escape);
            device.Host.Run(0.6);
            Button[] claims = [.. Hands.FreeButtons().Where(static button => button.Name == "ButtonClaim")];
            Assert.Equal(DataManager.Base.Equipment.Rows.Count(static item => item.Type == EEquipment.MainWeapon), claims.Length);

            claims[1].Click();
            claims[2].Click();

            Assert.Equal((left, items + 2 - left), (EquipmentBoxes.Count, DataManager.Save.Inventory.Saves.Count));
            device.Press("ButtonContinue");
        }

        Assert.Equal(2, DataManager.Save.Inventory.Saves.Count(static item => item is { Id: "Kunai", Rarity: ERarity.Epic }));
        Assert.Null(Top);
    }

    [Fact]
    public void Boxes_that_cannot_be_opened_are_kept_and_passed_over()
    {
        using Device device = new();
        string[] stuck = ["EquipmentBox", "EquipmentBox;Mythic;Drone;1", "EquipmentBox;Ultimate;Drone;1"];
        WaitingBoxesSave waiting = DataManager.Save.Get<WaitingBoxesSave>();
        waiting.Boxes = [.. stuck, "EquipmentBox;Rare;Random;1"];

        PanelManager.ShowRewards(LootParams.Of(EResource.Gold, 1)).Close();
        device.Press("ButtonClaim");
        device.Press("ButtonContinue");

        Assert.Equal(stuck, waiting.Boxes);
        Assert.Null(Top);
    }

    [Theory]
    [InlineData(50, 20)]
    [InlineData(49, 0)]
    public void Energy_is_sold_for_its_whole_price(int gems, int bought)
    {
        using Device device = new();
        Rewards.Grant(LootParams.Of(EResource.Gem, gems));
        double energy = Wallet.GetResource(EResource.Energy);
        UIShopResourcePanel popup = PanelManager.Open<UIShopResourcePanel>(static panel => panel.Show(EResource.Energy));

        device.Press("ButtonBuy");

        Assert.Equal((energy + bought, gems % 50, bought == 0), (Wallet.GetResource(EResource.Energy), device.Gems, popup.IsOpen));
    }

    [Fact]
    public void Random_presses_leave_no_fault()
    {
        using ShopPresses bot = new(seed: 1, AllOffers.Open);

        Assert.Null(bot.Run(presses: 100));
    }
}
