/*
 * Tests offers that can be bought or claimed once, and the checks that the tables behind them must
 * pass. Most tests act through panels on a simulated device and then ask the service, the wallet
 * or IAPManager for the outcome. The last two build a DatabaseManager of their own, so they can
 * load invented or damaged tables without touching those in DataManager.Base.
 */
using Game.Data;
using Game.Meta;
using Game.Online;
using Game.Tests.Online;
using Game.UI;

namespace Game.Tests.Meta;

/// <summary>Play gifts, limited bundles and world packs.</summary>
public sealed class OneTimeOfferTests : IDisposable
{
    private readonly Device device = new();

    public void Dispose() => device.Dispose();

    [Fact]
    public void A_gift_is_claimed_once_after_its_run_and_the_pack_ignores_claims()
    {
        PlayGiftService gifts = device.Host.Get<PlayGiftService>();
        ResourcesSave wallet = DataManager.Save.Resources;
        double gold = wallet.GetResource(EResource.Gold);
        // A claim before the first run returns an empty list instead of failing.
        Assert.Equal((false, 0), (gifts.CanClaimAny, gifts.Claim(1).Count));

        DataManager.Save.User.Play();
        PanelManager.Open<UIPlayGiftPanel>();
        device.Press("ButtonClaim");
        Assert.Equal((gold + 200, 0, false), (wallet.GetResource(EResource.Gold), gifts.Claim(1).Count, gifts.CanClaimAny));

        device.Press("ButtonContinue");
        device.Press("ButtonPack");
        device.Buy();
        // Gift 1 was claimed before the purchase, yet the pack still pays in full: 2 * 6 * 20 =
        // 240 gems and 12 silver keys.
        Assert.Equal((2 * 6 * 20, 2 * 6), (device.Gems, wallet.GetResource(EResource.SilverKey)));
        Assert.False(device.Host.Get<IAPManager>().CanBuy("gift_pack", ""));
    }

    [Theory]
    [InlineData("", "", EEquipment.Drone)]
    [InlineData("Drone", "", EEquipment.Necklace)]
    [InlineData("Drone Necklace Armor Helmet Boot", "Boot Drone", EEquipment.Helmet)]
    public void Limited_bundles_open_on_the_slot_that_is_needed_most(string epicSlots, string bought, EEquipment needed)
    {
        BundleLimitedOfferService bundles = device.Host.Get<BundleLimitedOfferService>();
        BundleLimitedOfferTable table = device.Host.Get<BundleLimitedOfferTable>();
        foreach (EEquipment slot in BundleLimitedOfferTable.SlotsByNeed)
        {
            string item = DataManager.Base.Equipment.Rows.First(row => row.Type == slot).Id;
            // The epic item is added for each slot and only wearing it differs, so an epic left in
            // the bag must not count as a filled slot. In the third case the named slots are
            // filled and Helmet wins over Necklace, although neither was bought, so a different
            // order applies there than in the first two.
            DataManager.Save.Inventory.AddEquipment(item, ERarity.Epic, level: 0).IsEquipped = epicSlots.Contains(slot.ToString());
            if (bought.Contains(slot.ToString()))
                bundles.Grant(table.Get(slot)!);
        }

        PanelManager.Open<UIBundleLimitedOfferPanel>();
        // No slot is chosen first, so the bundle that ends up bought tells on which one the panel
        // opened.
        device.Buy();

        Assert.True(bundles.IsBought(table.Get(needed)!.Id));
        Assert.False(device.Host.Get<IAPManager>().CanBuy(table.Get(needed)!.ProductId, ""));
    }

    [Fact]
    public void Limited_bundles_are_offered_from_the_second_day()
    {
        BundleLimitedOfferService bundles = device.Host.Get<BundleLimitedOfferService>();
        // 47 hours are too early and 48 are enough, which pins the limit to the full second day.
        device.Skip(TimeSpan.FromHours(47));
        Assert.False(bundles.IsUnlockable);
        device.Skip(TimeSpan.FromHours(1));
        Assert.True(bundles.IsUnlockable);
    }

    [Fact]
    public void The_shelf_shows_the_nearest_open_world_pack_and_pages_through_the_others()
    {
        DatabaseManager tables = new();
        App.Startup.AddTables(tables);
        // Four worlds are enough for paging. Ids count from 0 and products from 1, so pack 2 sells
        // world_3; null stands for a table that this source does not have.
        tables.LoadDatabase(new TableSource(static file => file switch
        {
            "IapConfig" => "Product\tPrice\n" + string.Concat(Enumerable.Range(1, 4).Select(static world => $"world_{world}\t1\n")),
            "OfferDungeon" => "Id\tProductId\tFrameColor\n" + string.Concat(Enumerable.Range(0, 4).Select(static id => $"{id}\tworld_{id + 1}\tBlue\n")),
            _ => null,
        }));
        OffersSave records = device.Host.Get<OffersSave>();
        // Pack 1 is the player's current dungeon and already bought. Packs 0 and 2 are equally
        // near, and the shelf must settle on 2.
        records.OfferDungeon.Items = [.. Enumerable.Range(0, 4).Select(static id => new OfferItemSave { Id = id, IsBoughtFirstTime = id == 1 })];
        records.Save();
        WorldPacks packs = new(tables.OfferDungeon, records, new DungeonSave { CurrentDungeon = 1 });
        UIShopOfferDungeon shelf = device.Show(new UIShopOfferDungeon(packs));
        Assert.Equal("WorldPack2", Shown());

        device.Press("ButtonPrevious");
        // Going back from 2 skips the bought pack 1 and lands on 0, where there is no earlier pack
        // and so no button. Buying 0 returns the shelf to 2.
        Assert.Equal(("WorldPack0", null), (Shown(), Home.GameDriver.Find("ButtonPrevious")));
        device.Buy();
        Assert.Equal((500, "WorldPack2"), (device.Gems, Shown()));

        // The records are changed behind the shelf's back, so it has to notice on its own that
        // nothing is left to sell.
        records.OfferDungeon.Items.ForEach(static pack => pack.Bought());
        device.Host.Run(0.1);
        Assert.False(shelf.IsActive);

        // Single also makes sure that the shelf holds one pack at a time.
        string Shown() => Assert.Single(shelf.FindAllBelow<UIShopOfferDungeonItem>()).Name;
    }

    [Theory]
    [InlineData("FlashSale", "\tflash_gem\t", "\tflash_jem\t", "is not in IapConfig")]
    [InlineData("FlashSale", "\tflash_gem\t", "\tskin_7\t", "used twice")]
    [InlineData("FlashSale", "flash_gem\t67", "flash_gem\t100", "SaleOff")]
    [InlineData("FlashSale", "Gem;600", "Gem;1|Exp;1|Exp;2|Exp;3|Exp;4", "slots")]
    [InlineData("LimitedOffer", "EquipmentBox;Epic;Armor;2", "Exp;1", "equipment box")]
    [InlineData("HotSaleHero", "Resource;FrozenStone;100", "Hero;FrozenHero", "only the extras")]
    [InlineData("Subscription", "|Resource;EquipmentRdFragment;20", "", "two daily rewards")]
    [InlineData("PiggyBank", "\t120\tGem", "\t0\tGem", "positive")]
    public void A_broken_offer_is_left_out_with_one_message(string file, string right, string wrong, string message)
    {
        DatabaseManager tables = new();
        App.Startup.AddTables(tables);
        // One piece of a shipped table is swapped for a wrong one, and the tabs in some cases tie
        // the match to a whole cell. If the text to replace no longer occurs in the table, no
        // problem is reported and the test fails, so these cases have to follow changes to the
        // data.
        tables.LoadDatabase(TableSource.Shipped.Replacing(file, right, wrong));

        Assert.Contains(message, Assert.Single(tables.Problems).Message);
        // One row fewer than in the loaded database shows that the broken offer alone was dropped
        // and its neighbours were kept.
        Assert.Equal(DataManager.Base.Databases.Single(table => table.Reads(file)).Size - 1, tables.Databases.Single(table => table.Reads(file)).Size);
    }
}
