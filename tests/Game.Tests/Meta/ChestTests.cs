/*
 * Opens chests on a simulated device and checks what is drawn, paid, saved and shown. Some tests
 * call ChestService directly, others go through the shop card or a reveal panel, and the results
 * are read back from saves and panels. Time passes in two ways: UtcClock is set for cooldowns,
 * while Host.Run and RunUntil carry animations and delayed answers forward. xUnit builds a new
 * instance for each case, so each gets its own device, released in Dispose.
 */
using Game.Core;
using Game.Data;
using Game.Meta;
using Game.Online;
using Game.Tests.Home;
using Game.Tests.Online;
using Game.UI;
using Play;

namespace Game.Tests.Meta;

public sealed class ChestTests : IDisposable
{
    private readonly Device device = new();

    private static Panel? Top => PanelManager.Instance!.Top;

    private static InventorySave Bag => DataManager.Save.Inventory;

    private ChestService Chests => device.Host.Get<ChestService>();

    public void Dispose() => device.Dispose();

    [Theory]
    [InlineData(EChest.Silver)]
    [InlineData(EChest.Golden10)]
    [InlineData(EChest.Hero)]
    public void Chest_drops_follow_their_weights_and_guarantees(EChest kind)
    {
        ChestOdds odds = ChestOdds.Measure(device.Host, kind, count: 1500);

        Assert.Equal(0, odds.Faults);
        Assert.InRange(odds.LargestDeviation, 0, 5);
    }

    [Fact]
    public void The_tenth_golden_chest_never_lowers_an_item()
    {
        // The one row leaves Legendary as the sole outcome of the draw. With nine openings saved,
        // the next is the tenth, whose guarantee must not replace it by something lower.
        ChestEntity chest = new(EChest.Golden, new ResourceData(EResource.Gem, 0), new ResourceData(EResource.None, 1), ChestEntity.None, 0);
        chest.AddRow(new ChestEquipmentRow { Id = "Kunai", Rarity = "Legendary", Weight = 1 });
        SaveOf(EChest.Golden).OpenCount = 9;

        Assert.Equal(ERarity.Legendary, ((EquipmentData)Chests.OpenWithGems(chest)!.Rewards[0].Data!).Rarity);
    }

    [Theory]
    [InlineData(2, 2)]
    [InlineData(-1, 4)]
    public void Ads_open_chests_within_cooldown_and_daily_count(int limit, int expected)
    {
        ChestEntity silver = Chests.Find(EChest.Silver)!;
        SaveOf(EChest.Silver).AdLimit = limit;

        // A second ad right after the first meets the cooldown and returns null; moving the clock
        // by TimeRewardAd ends it. With a limit of 2, rounds three and four open nothing, which
        // gives a count of 2 and a limit of 0. With -1 the four rounds open a chest each and the
        // limit stays at -1, so Math.Min(limit, 0) fits both cases.
        for (int i = 0; i < 4; i++)
        {
            Chests.OpenWithAd(silver);
            Assert.Null(Chests.OpenWithAd(silver));
            UtcClock.Set(UtcClock.Now.AddSeconds(silver.TimeRewardAd));
        }

        Assert.Equal((expected, Math.Min(limit, 0)), (SaveOf(EChest.Silver).OpenCount, SaveOf(EChest.Silver).AdLimit));
        DataManager.Save.NextDay();
        Assert.Equal(silver.MaxRewardDay, Chests.AdsLeft(silver));
    }

    [Fact]
    public void An_ad_that_was_watched_under_a_clock_that_was_ahead_causes_no_wait()
    {
        // The saved time lies a year ahead, so a plain comparison with the clock would block ads
        // for that long.
        SaveOf(EChest.Silver).TimeLastOpenAd = UtcClock.Now.AddYears(1);

        Assert.NotNull(Chests.OpenWithAd(Chests.Find(EChest.Silver)!));
    }

    [Theory]
    [InlineData(EChest.Silver, 1, 3)]
    [InlineData(EChest.Golden, 1, 3)]
    [InlineData(EChest.Hero, 1, 3)]
    [InlineData(EChest.Golden10, 5, 6)]
    [InlineData(EChest.Hero10, 5, 6)]
    public void A_reveal_stops_in_time_on_what_was_credited(EChest kind, int strips, double seconds)
    {
        ChestOpening opening = Buy(kind);
        ChestPresentation.Show(opening);
        var reveal = (UIChestRewardBasePanel)Top!;

        Assert.True(device.Host.RunUntil(() => reveal.Scrollers[0].IsAtRest, seconds));
        // With one strip, ^1 is the strip that has just stopped; with five, the last must still be
        // moving when the first rests.
        Assert.Equal(strips == 1, reveal.Scrollers[^1].IsAtRest);
        // RunUntil returns as soon as the first strip rests, so this spends what is left until the
        // clock reads the given number of seconds.
        device.Host.Run(seconds - RealTime.Now);

        Assert.Equal(strips, reveal.Scrollers.Count(static strip => strip.IsAtRest));
        Assert.Equal(opening.RewardsRaw.Select(static chest => $"{chest[0]}"), reveal.Scrollers.SelectMany(static strip => strip.Items).Select(static item => $"{item.Loot}"));
        Assert.Equal(DataManager.Save.Resources.GetResource(EResource.Gold), reveal.CurrencyReward.Shown);
        Assert.True(device.Host.RunUntil(static () => Top is UIRewardPanel, 4));
        Assert.Equal(opening.Rewards.Count, ((UIRewardPanel)Top!).InventorySlot.Count);
    }

    [Fact]
    public void A_new_hero_is_presented_and_listed_as_a_hero()
    {
        device.Host.Get<UserSave>().HeroSaves.Values.ToList().ForEach(static hero => hero.IsUnlocked = false);
        // With 49 openings saved, the next one is the fiftieth, which has to bring a hero.
        SaveOf(EChest.Hero).OpenCount = 49;
        ChestOpening opening = Buy(EChest.Hero);
        // Checked before Show, since the purchase itself has to credit the hero; the reveal comes
        // afterwards.
        Assert.True(DataManager.Save.User.IsUnlockHero(opening.NewHero!.Value));

        ChestPresentation.Show(opening);
        device.Press("ButtonSkip");
        Assert.IsType<UIChestRewardClaimHeroPanel>(Top);
        device.Press("ButtonContinue");

        Assert.IsType<HeroData>(Assert.IsType<UIRewardPanel>(Top).InventorySlot[1].Item!.Data);
    }

    [Fact]
    public void The_ribbon_of_the_hero_chest_promises_what_a_player_with_all_heroes_gets()
    {
        UserSave user = device.Host.Get<UserSave>();
        Array.ForEach([.. user.HeroSaves.Values], static hero => hero.IsUnlocked = true);
        user.Save();
        SaveOf(EChest.Hero).OpenCount = 49;

        ResourceData shards = Assert.IsType<ResourceData>(Buy(EChest.Hero).RewardsRaw[0][0].Data);

        Assert.Contains($" {shards.Value} shards", LocalizeText.GetLocalize("Common/Get_Hero_After", 1));
    }

    [Theory]
    [InlineData("ButtonGem", 0)]
    [InlineData("ButtonKey", 1)]
    public void A_double_click_pays_once_and_the_item_is_in_the_bag_before_the_reveal_ends(string way, int keys)
    {
        Rewards.Grant([LootParams.Of(EResource.Gem, 120), LootParams.Of(EResource.SilverKey, keys)]);
        Button button = Card(EChest.Silver).FindAllBelow<Button>().Single(button => button.Name == way);
        // Waits until the button takes clicks. The two clicks then follow with no frame between
        // them, so the first must already keep the second from paying.
        device.Host.RunUntil(() => button.TakesClicks, atMost: 1);

        button.Click();
        button.Click();

        // The gem price is 60: of 120 gems one payment leaves 60, and a second would leave 0. With
        // a key, the gems stay at 120 and the key is used up.
        Assert.Equal((keys == 0 ? 60 : 120, 0), (device.Gems, DataManager.Save.Resources.GetResource(EResource.SilverKey)));
        ChestService chests = device.Host.Get<ChestService>();
        Assert.Equal([true, false], ((EChest[])[EChest.Silver, EChest.Golden]).Select(kind => chests.CanOpenGem(chests.Find(kind)!)));
        Assert.Single(Bag.Saves, static item => item is { Id: "Kunai", Rarity: ERarity.UnCommon });
        device.Host.Run(0.3);
        new Hands(device.Host).Tap(Key.Escape);
        device.Host.Run(0.5);
        Assert.IsType<UIRewardPanel>(Top);
    }

    [Fact]
    public void An_ad_that_ends_after_the_shop_has_closed_still_opens_the_chest()
    {
        device.Failures[EService.Ads] = EServiceBehaviour.Twice;
        UIChestCard card = Card(EChest.Golden);
        // The shop is closed before the host runs again, so the ad's answer arrives when the card
        // that asked for it is no longer on an open panel.
        card.FindBelow<UIAdButton>()!.Click();
        card.FindAbove<Panel>()!.Close();

        device.Host.Run(8);
        Top?.Close();
        device.Host.Run(2);

        Assert.Equal((1, 0), (SaveOf(EChest.Golden).OpenCount, SaveOf(EChest.Golden).AdLimit));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(0)]
    public void The_lesson_ends_with_the_chest_or_is_passed_without_a_key(int keys)
    {
        TutorialsSave lessons = DataManager.Save.Tutorial;
        (lessons.CanShowTutorial, lessons.CurrentStep) = (true, 3);
        Rewards.Grant(LootParams.Of(EResource.SilverKey, keys));
        PanelManager.Open<UIShopPanel>();
        device.Host.Run(1);

        if (keys > 0)
        {
            Assert.Equal(["ButtonKey"], Hands.FreeButtons().Select(static button => button.Name));
            GameDriver.Find("ButtonKey")!.Click();
        }

        // Both ways end at step 0 of Learn_Equip. The count of opened silver chests equals keys: 1
        // after the click, 0 when the lesson is passed over.
        Assert.Equal((ETutorial.Learn_Equip, 0, keys), (lessons.CurrentTutorial, lessons.CurrentStep, SaveOf(EChest.Silver).OpenCount));
        device.Host.Run(0.5);
        Assert.Null(PanelManager.Instance!.GetPanel<UITutorialPanel>());
    }

    [Theory]
    [InlineData(0, "Gold;5")]
    [InlineData(1, "Gold;5", "Gem;9", "ReviveCard;1")]
    [InlineData(3, "BaseStone;1", "MainWpFragment;2", "BootFragment;3")]
    public void A_boss_reveal_has_a_strip_for_each_find_and_ends_by_itself(int strips, params string[] resources)
    {
        LootParams[] loot = [.. resources.Select(static text => LootParams.Of(new ResourceData(text)))];
        UIChestRewardGoldenBossPanel reveal = PanelManager.Create<UIChestRewardGoldenBossPanel>();

        reveal.SetReward(EChest.Golden, loot, [.. loot.Chunk(1)]);

        // Strips take the finds from the end of the list: with three finds, one strip shows
        // ReviveCard;1, while three strips show BootFragment, MainWpFragment and BaseStone in that
        // order.
        Assert.Equal(resources.Reverse().Take(strips), reveal.Scrollers.Select(static strip => $"{strip.Items[0].Loot}".Replace(' ', ';')));
        Assert.True(device.Host.RunUntil(() => reveal.IsGone, 8));
    }

    private ChestBaseSave SaveOf(EChest kind) => device.Host.Get<ChestsSave>().Saves[kind];

    /// <summary>
    /// Buys at the exact price. The first call must fail, so the balance has to be below the cost
    /// beforehand; Refund then credits CurrencyCost and the second call succeeds.
    /// </summary>
    private ChestOpening Buy(EChest kind)
    {
        ChestEntity chest = Chests.Find(kind)!;
        Assert.Null(Chests.OpenWithGems(chest));
        Rewards.Refund(chest.CurrencyCost);
        return Chests.OpenWithGems(chest)!;
    }

    private UIChestCard Card(EChest kind)
    {
        UIShopPanel shop = PanelManager.Open<UIShopPanel>();
        device.Host.Run(0.5);
        return shop.FindBelow<UIShopChest>()!.Get(kind)!;
    }
}
