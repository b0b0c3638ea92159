/*
 * Moves a device through days of login rewards and checks the calendar, the daily gift with its
 * bundles, and the repair of a save.
 */
using Game.Data;
using Game.Meta;
using Game.Tests.Online;
using Game.UI;
using Play;

namespace Game.Tests.Meta;

public sealed class LoginWeekTests : IDisposable
{
    private readonly Device device = new();

    private SevenDaysLoginService Login => device.Host.Get<SevenDaysLoginService>();

    public void Dispose() => device.Dispose();

    [Fact]
    public void The_open_screen_follows_claimed_days_into_the_next_week()
    {
        PanelManager.Open<UISevenDaysLoginPanel>();
        SevenDaysLoginEntity first = Login.RewardSeason[0];
        device.Skip(TimeSpan.FromDays(3));
        Press(Key.Tab);
        // Eight rounds cover a week of seven days and the first day of the next, so day % 7 is 0
        // again in the last round. Skipping two days still advances the calendar by one reward.
        for (int day = 0; day < 8; day++)
        {
            Press(Key.Enter);
            Press(Key.Enter);
            Assert.Null(Login.Claim(Login.RewardSeason[day % 7]));
            device.Skip(TimeSpan.FromDays(2));
            // first was read before the loop and belongs to the opening week, so it must stay
            // refused even when the calendar is back at its first day.
            Assert.Null(Login.Claim(first));
            Assert.Equal($"ButtonDay{(day + 1) % 7 + 1}", Screens.Current.Canvases.SelectMany(static canvas => canvas.FindAllBelow<Button>()).Single(static button => button.IsDefault).Name);
        }

        Assert.Equal((1, 1, 6000), (Login.CurrentEvent, Login.CurrentDay, DataManager.Save.Resources.GetResource(EResource.Gold)));
        Assert.True(DataManager.Save.User.IsUnlockHero(EHero.PoisonHero));

        void Press(Key key)
        {
            new Hands(device.Host).Tap(key);
            device.Host.Run(1.5);
        }
    }

    [Fact]
    public void The_gift_comes_once_a_day_and_a_bundle_once()
    {
        DataManager.Features.OpenBoxes = null;
        PanelManager.Open<UISevenDaysLoginBundlePanel>();
        device.Press("ButtonGift");
        device.Press("ButtonContinue");
        Assert.Null(Login.ClaimBundleLogin());
        for (int bundle = 0; bundle < 3; bundle++)
        {
            device.Buy();
            device.Press("ButtonContinue");
        }

        device.Skip(TimeSpan.FromDays(1));
        // The gift can be claimed again a day later, hence the false at the end.
        Assert.Equal((870, 1, 1, false), (device.Gems, Login.GetCurrentPack(), Login.GetNeedPack(), Login.IsClaimedBundleLogin));
    }

    [Fact]
    public void The_repair_merges_old_purchases_and_repeats_the_last_week()
    {
        SevenDaysLoginSaves save = device.Host.Get<SevenDaysLoginSaves>();
        // Product 1 stands in both the bundle record and the old list, so the merge must give [1,
        // 2] without a duplicate. The repair also empties the old list and sets day 9 back to 0,
        // while event 5 stays.
        save.BoughtBundle(0, 1);
        (save.ProductBought, save.CurrentEvent, save.CurrentDay) = ([1, 2], 5, 9);
        save.Fix();

        Assert.Equal([1, 2], save.BundleBought[0].ProductBought);
        Assert.Equal((5, 0, 0), (save.CurrentEvent, save.CurrentDay, save.ProductBought.Count));
    }
}
