/*
 * Drives the battle pass through its service and its screens over skipped days: experience raises
 * the level, claims pay rewards, and a new season resets both level and premium. The helper Unlock
 * opens the feature before it adds experience, because experience added earlier does not count.
 */
using Game.Core;
using Game.Data;
using Game.Meta;
using Game.Tests.Online;
using Game.UI;

namespace Game.Tests.Meta;

public sealed class BattlePassTests : IDisposable
{
    private readonly Device device = new();

    private BattlePassService Pass => device.Host.Get<BattlePassService>();

    public void Dispose() => device.Dispose();

    [Fact]
    public void Experience_counts_from_the_unlock_and_rewards_are_taken_once_and_in_order()
    {
        Pass.AddExp(5000);
        Assert.Equal((0, false), (Pass.Level, Pass.IsRunning));

        Unlock(exp: 600);
        Rewards.Grant(new LootParams("Exp;750"));
        // 600 and 750 make 1350, which reaches level 3; the 5000 from before the unlock are not
        // part of it.
        Assert.Equal((3, true, 1), (Pass.Level, Pass.IsRunning, device.Host.Get<NotifyQueueService>().Count));

        (int Level, EBattlePass Track, bool IsPaid)[] claims =
        [
            (2, EBattlePass.Free, false), (1, EBattlePass.Premium, false), (1, EBattlePass.Free, true), (1, EBattlePass.Free, false),
            (2, EBattlePass.Free, true), (3, EBattlePass.Free, true), (4, EBattlePass.Free, false),
        ];
        // The claims run in array order and depend on one another: level 2 is refused until level
        // 1 is taken, Premium is refused without a purchase, and level 4 lies above the reached
        // level 3.
        Assert.All(claims, claim => Assert.Equal(claim.IsPaid, Pass.ClaimBattlePass(claim.Level, claim.Track) != null));
        Assert.Equal((20, false), (device.Gems, Pass.HasNotify));
    }

    [Fact]
    public void Premium_is_bought_on_the_road_and_gives_its_perks_until_the_season_closes_the_screen()
    {
        Unlock(exp: 0);
        device.Skip(TimeSpan.FromDays(27));
        Panel screen = PanelManager.Open<UIBattlePassPanel>();
        device.Press("ButtonPremium1");
        device.Buy();
        device.Press("ButtonContinue");
        Assert.Null(Pass.ClaimPremiumDaily());

        device.Skip(TimeSpan.FromDays(27));
        Assert.Equal((true, false), (Pass.ClaimPremiumDaily() != null, Pass.ClaimPremiumDaily() != null));
        Assert.Equal(2, DataManager.Save.Resources.GetResource(EResource.ReviveCard));
        // Premium doubles this loot: 10 fragments granted arrive as 20.
        Assert.Equal(20, Rewards.Grant(LootParams.Of(EResource.BootFragment, 10))[0].Data!.ValueLoot);

        Pass.AddExp(150);
        device.Press("ButtonPremium1");
        device.Press("ButtonContinue");
        Assert.Equal(150, device.Gems);

        device.Skip(TimeSpan.FromDays(60));
        Assert.Equal((false, 1, 0, false), (screen.IsOpen, Pass.Season, Pass.Level, Pass.IsPremium));
    }

    [Fact]
    public void A_restored_save_of_an_ended_season_starts_at_level_0()
    {
        Unlock(exp: 5000);
        // The backup holds a season that is over by the time it is restored, so Restore must lead
        // to level 0 of season 1 and not bring the old level back.
        Dictionary<string, string> backup = DataManager.Save.Capture()!;
        device.Skip(TimeSpan.FromDays(29));
        Pass.AddExp(600);

        Assert.True(DataManager.Save.Restore(backup));
        Assert.Equal((1, 0, false), (Pass.Season, Pass.Level, Pass.HasNotify));
    }

    private void Unlock(int exp)
    {
        DataManager.Save.ButtonFeature.Unlock(EFeature.BattlePass);
        Pass.AddExp(exp);
    }
}
