/*
 * Checks how rewards are credited, labelled, shown and closed, how a shortage of resources is
 * answered, and that a flying icon ends with its callback. The tests drive the static
 * PanelManager, DataManager and Shortage against the scene that ScreenFixture starts, and time
 * moves only when they run the fixture's host. xUnit builds a new instance for each test case, so
 * each one starts its own host and disposes it afterwards.
 */
using System.Numerics;
using Game.Data;
using Game.UI;
using Play;

namespace Game.Tests.UI;

public sealed class RewardTests : IDisposable
{
    private readonly ScreenFixture screen = new();

    /// <summary>
    /// Reads the save anew at each use, so a test has to keep the earlier balance in a local before
    /// it acts.
    /// </summary>
    private static double Gold => DataManager.Save.Resources.GetResource(EResource.Gold);

    public void Dispose() => screen.Dispose();

    [Fact]
    public void Rewards_are_credited_once_before_they_are_shown()
    {
        double before = Gold;
        LootParams[] loot = [new("EquipmentBox;Rare;Drone;2"), new("Resource;Gold;10"), new("Resource;Gold;5")];
        List<string> opened = [];
        // Stands in for the opening of boxes: it notes each box and takes it out of the waiting
        // save, so the number of waiting boxes can fall to zero.
        DataManager.Features.OpenBoxes = box =>
        {
            opened.Add($"{box.Rarity} {box.BoxType} {box.Value}");
            return Task.FromResult(DataManager.Save.Get<WaitingBoxesSave>().Remove(box.GetParams()));
        };

        UIRewardPanel panel = PanelManager.ShowRewards(loot, multiply: 2);
        // The gold entries are added and doubled, (10 + 5) x 2 = 30, and credited inside
        // ShowRewards, before a frame has run.
        Assert.Equal(before + 30, Gold);
        // Three entries give two slots: the gold shares one, and it comes before the box although
        // the box was passed first.
        Assert.Equal([ELootType.Resource, ELootType.EquipmentBox], panel.InventorySlot.Select(slot => slot.Item!.Data is ResourceData ? ELootType.Resource : ELootType.EquipmentBox));
        // Neither doubling nor adding up may write into the loot that the caller passed in.
        Assert.Equal(10, ((ResourceData)loot[1].Data!).Value);
        Assert.Empty(opened);

        int boxes = EquipmentBoxes.Count;
        Assert.True(boxes >= 2);
        panel.Close();
        // A second Close must not credit the gold or open the boxes again.
        panel.Close();
        screen.Host.Run(1);
        Assert.Equal(before + 30, Gold);
        Assert.Equal(boxes, opened.Count);
        // The entry asked for two boxes, but each is opened singly, with a value of 1.
        Assert.All(opened, box => Assert.Equal("Rare Drone 1", box));
        Assert.Equal(0, EquipmentBoxes.Count);
    }

    [Theory]
    [InlineData("Resource;Gem;1", "Gems")]
    [InlineData("Resource;Gem;2", "Gems x2")]
    [InlineData("Exp;1", "Experience")]
    [InlineData("Exp;2", "Experience x2")]
    [InlineData("EquipmentBox;Epic;Random;2", "Equipment box x 2")]
    [InlineData("Hero;AngelHero", "")]
    public void A_label_names_the_loot_and_its_amount(string text, string label) => Assert.Equal(label, new LootParams(text).Data!.ToText());

    [Fact]
    public void Rewards_can_be_seen_before_a_click_or_Esc_closes_them()
    {
        Hands hands = new(screen.Host);
        UIRewardPanel panel = PanelManager.ShowRewards(LootParams.Of(EResource.Gold, 1));
        for (int i = 0; i < 5; i++)
        {
            // Both ways of closing are tried in each of five steps, and the panel has to ignore
            // them all.
            hands.TapBeside();
            panel.OnBack();
            screen.Host.Run(0.1);
        }

        Assert.True(panel.IsOpen);
        screen.Host.Run(0.5);
        hands.TapBeside();
        screen.Host.Frame();
        Assert.False(panel.IsOpen);
    }

    [Fact]
    public void A_reward_appears_in_the_colour_that_its_listener_has_given_it()
    {
        UIRewardPanel panel = PanelManager.ShowRewards(LootParams.Of(EResource.Gold, 1), onRewardSpawnEvt: static slot => slot.Rarity = ERarity.Legendary);
        screen.Host.Run(0.1f);
        Assert.Equal(ERarity.Legendary.GetColor(), panel.InventorySlot[0].FindBelow<Particles>()!.Shades.Base);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_shortage_queues_its_sales_and_shows_a_notice_unless_the_shop_has_an_offer(bool hasOffer)
    {
        screen.Host.Get<HomeFeatures>().CheckShowFlashSale = cost => hasOffer && cost.Resource == EResource.Gold;

        // The first call returns false and leaves nothing in the queue. The second queues one sale
        // for each cost: Gold for the gold and Scroll for the boot fragments.
        Assert.False(Shortage.Answer(new ResourceData(EResource.Energy, 1)));
        Assert.True(Shortage.Answer(new ResourceData(EResource.Gold, 1e9), new ResourceData(EResource.BootFragment, 5)));

        Assert.Equal([EFlashSale.Gold, EFlashSale.Scroll], screen.Host.Get<HomeQueues>().FlashSaleQueue);
        Assert.Equal(!hasOffer, screen.Manager.Top is UINoticePanel);
    }

    [Fact]
    public void Failing_reward_does_not_affect_others_and_showing_credits_nothing()
    {
        double before = Gold;
        // The broken entry comes first, so the 7 gold arrive only if its exception does not end
        // the loop over the rest.
        PanelManager.ShowRewards([new LootParams(ELootType.Stat, new BrokenLoot()), new LootParams("Resource;Gold;7")]);
        Assert.Equal(before + 7, Gold);

        PanelManager.ShowRewards(new LootParams("Resource;Gold;7"), isLoot: false);
        Assert.Equal(before + 7, Gold);
    }

    [Theory]
    [InlineData("arrives")]
    [InlineData("callback fails")]
    [InlineData("switched off")]
    [InlineData("paused")]
    public void Flying_icon_always_calls_back(string fate)
    {
        Panel panel = PanelManager.Open<UIMissingPanel>();
        screen.Host.Run(0.5);
        Widget target = panel.FindBelow<UICloseButton>()!;
        int arrived = 0;
        UIFloatIcon icon = Game.Core.PoolManager.Spawn<UIFloatIcon>("Common/UIFloatIcon", panel.Canvas);
        icon.Set(null, new Vector2(-300, -200), target, 0.6f, _ =>
        {
            arrived++;
            if (fate == "callback fails")
                throw new InvalidOperationException("on purpose");
        });

        using IDisposable? pause = fate == "paused" ? Pause.Hold() : null;
        Task flight = icon.Run();
        screen.Host.Run(0.1);
        if (fate == "switched off")
            icon.SetActive(false);
        screen.Host.Run(0.4);

        // The task must succeed even when the callback throws, so that exception may not reach
        // whoever awaits the flight.
        Assert.True(flight.IsCompletedSuccessfully);
        Assert.Equal(1, arrived);
        Assert.False(icon.IsActive);
    }

    private sealed class BrokenLoot : LootData
    {
        public override List<LootParams> GetAllData() => throw new FormatException("on purpose");

        /// <summary>
        /// Returns itself, so a clone throws in GetAllData as well.
        /// </summary>
        public override ILootData CloneData() => this;
    }
}
