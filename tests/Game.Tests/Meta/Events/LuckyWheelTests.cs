/*
 * Checks the lucky wheel: how spins are paid and drawn, how the screen ends a spin, and how
 * missions and bundles follow the seasons. Most tests begin with Start, which yields a device with
 * the feature unlocked and a given number of keys; the last one plays through GameDriver instead.
 * Mission progress comes either from broadcast events or from SetMission, which writes the save,
 * and is read back from services or from the mission screen.
 */
using Game.Battle;
using Game.Data;
using Game.Meta;
using Game.Tests.Home;
using Game.Tests.Online;
using Game.UI;

namespace Game.Tests.Meta;

public sealed class LuckyWheelTests
{
    /// <summary>
    /// Resolved from the current host at each access, so a device has to exist before it is used.
    /// </summary>
    private static LuckyWheelService Wheel => Host.Current.Get<LuckyWheelService>();

    [Fact]
    public void A_spin_is_paid_whole_and_every_200th_turn_is_special()
    {
        using Device device = Start(keys: 409);
        // 40 spins of 10 turns use 400 of the 409 keys. The 9 left do not cover another 10, so the
        // next spin returns null rather than a shorter one.
        LuckyWheelEntity[] fields = [.. Enumerable.Range(0, 40).SelectMany(static _ => Wheel.Spin(10)!.Fields)];

        Assert.Null(Wheel.Spin(10));
        // Indexes 199 and 399 are the 200th and 400th turn, and after the latter the count to the
        // next special turn starts at 200 again.
        Assert.Equal((true, true, 200), (fields[199].IsSpecial, fields[399].IsSpecial, Wheel.TurnsToSpecial));
        LuckyWheelCumulativeEntity milestone = device.Host.Get<LuckyWheelCumulativeTable>().Rows[1];
        Assert.Equal((true, false), (Wheel.ClaimCumulative(milestone) != null, Wheel.ClaimCumulative(milestone) != null));
    }

    [Theory]
    [InlineData("watched")]
    [InlineData("tapped")]
    [InlineData("switched off")]
    [InlineData("season over")]
    public void Every_ending_rests_on_the_paid_field_and_shows_the_loot(string ending)
    {
        using Device device = Start(keys: 1);
        LuckyWheelSave save = device.Host.Get<LuckyWheelSave>();
        // With 199 turns saved, the next is the special 200th, which gives the four endings a
        // common field to rest on: 7.
        save.CurrentSpined = 199;
        save.Save();
        UILuckyWheelPanel screen = PanelManager.Open<UILuckyWheelPanel>();
        UILuckyWheelSpinView wheel = screen.FindBelow<UILuckyWheelSpinView>()!;
        if (ending == "switched off")
            device.Press("ToggleSkip");

        device.Press("ButtonSpin1");
        // After ToggleSkip the spin has no animation, so the screen is not spinning even right
        // after the press.
        Assert.Equal(ending != "switched off", screen.IsSpinning);
        if (ending == "tapped")
            device.Press("ButtonSkip");
        else if (ending == "season over")
            device.Skip(TimeSpan.FromDays(7));
        else
            device.Host.Run(4);

        Assert.IsType<UIRewardPanel>(PanelManager.Instance!.Top);
        Assert.Equal((7, false, ending != "season over"), (wheel.Field, screen.IsSpinning, screen.IsOpen));
    }

    [Fact]
    public void Claims_and_bundles_belong_to_their_season()
    {
        using Device device = Start(keys: 0);
        LuckyWheelSave save = device.Host.Get<LuckyWheelSave>();
        Wheel.Grant(device.Host.Get<LuckyWheelBundleTable>().Rows[0]);
        Assert.True(save.IsBuyShopBundle(0));
        LuckyWheelMissionService missions = device.Host.Get<LuckyWheelMissionService>();
        List<LuckyWheelMissionStage> stages = device.Host.Get<LuckyWheelMissionTable>().Require(ELuckyWheelMission.Revive).Stages;
        DateTime season = Wheel.TimeEndSeason;
        Array.ForEach([EventKey.Action_Revive, EventKey.Action_Revive], static action => Messenger.Broadcast(action));

        // Two revives reach the first two stages. Stage 1 is refused before stage 0, stage 0 is
        // paid once, then stage 1 is paid, and stage 2 is not reached.
        Assert.Equal([false, true, false, true, false], ((int[])[1, 0, 0, 1, 2]).Select(stage => missions.Claim(stages[stage], season) != null));

        device.Skip(TimeSpan.FromDays(21));
        Messenger.Broadcast(EventKey.Action_Revive);
        Assert.Equal((1, 1, false), (missions.ProgressOf(ELuckyWheelMission.Revive), save.CurrentSeason, save.IsBuyShopBundle(0)));
        // A claim names its season by the end time: the old one is refused although the progress
        // would do, and the current one is paid.
        Assert.Null(missions.Claim(stages[0], season));
        Assert.NotNull(missions.Claim(stages[0], Wheel.TimeEndSeason));
    }

    [Theory]
    [InlineData(0, "12/3")]
    [InlineData(1, "12/10")]
    [InlineData(2, "12/20")]
    public void Progress_is_counted_beyond_the_target(int claimed, string expected)
    {
        using Device device = Start(keys: 0);
        // The target shown is that of the next unclaimed stage, 3, 10 or 20 here, and the progress
        // of 12 is not capped at it.
        SetMission(ELuckyWheelMission.PlayDungeon, progress: 12, claimed);

        UILuckyWheelMissionPanel screen = PanelManager.Open<UILuckyWheelMissionPanel>();
        device.Host.Frame();

        Assert.Contains(((Widget)screen.FindNamed("GoalPlayDungeon")!).FindAllBelow<Label>(), label => label.ShownText == expected);
    }

    [Theory]
    [InlineData(0, 0, 0, false)]
    [InlineData(0, 1, 0, true)]
    [InlineData(1, 0, 0, true)]
    [InlineData(3, 1, 1, false)]
    [InlineData(4, 1, 1, true)]
    [InlineData(0, 10, 3, true)]
    public void The_talent_mission_is_listed_while_its_next_stage_can_be_reached(int levelsLeft, int progress, int claimed, bool isListed)
    {
        using Device device = Start(keys: 0);
        TalentsSave talents = device.Host.Get<TalentsSave>();
        talents.Talents = device.Host.Get<TalentTable>().Rows.ToDictionary(static talent => talent.Id, static talent => talent.MaxLevel);
        // Talent 0 is the one with levels left. A stage is in reach if progress plus levels left
        // meets its target: with one stage claimed, 1 + 3 is too few and 1 + 4 suffices.
        talents.Talents[0] -= levelsLeft;
        talents.Save();
        SetMission(ELuckyWheelMission.UpgradeTalent, progress, claimed);

        UILuckyWheelMissionPanel screen = PanelManager.Open<UILuckyWheelMissionPanel>();

        Assert.Equal(isListed, screen.FindBelow<ScrollList<Goal>>()!.Items().Any(static goal => goal.Name == "UpgradeTalent"));
    }

    [Fact]
    public void Level_6_announces_the_three_features_and_a_mission_leads_to_the_play_button()
    {
        using GameDriver game = new();
        game.BeginAnew();
        Rewards.Grant(new LootParams("Exp;2000"));
        bool wasOffered = false;
        for (int second = 0; second < 40; second++)
        {
            // Popups can follow one another, so each second the top panel is noted and, unless it
            // is the home screen, closed to let the next one in.
            game.Host.Run(1);
            wasOffered |= PanelManager.Instance!.Top is UIGettingsBattlePassPanel;
            if (PanelManager.Instance.Top is Panel top and not IHomeScreen)
                top.Close();
        }

        game.Host.Run(1);
        foreach (string button in (string[])["ButtonLuckyWheel", "ButtonMissions", "ButtonClaimLogin"])
            game.Press(button);
        game.Host.Run(1);
        ((Button)PanelManager.Instance!.Top!.FindNamed("ButtonGoPlayDungeon")!).Click();
        game.Host.Run(1);

        Assert.NotNull(PanelManager.Instance.GetPanel<UIPointingHandPanel>());
        Assert.Equal((true, true), (wasOffered, GameDriver.IsFree("ButtonPlay")));
    }

    private static void SetMission(ELuckyWheelMission mission, int progress, int claimed)
    {
        LuckyWheelSave save = Host.Current.Get<LuckyWheelSave>();
        (save.MissionsSave[mission].Progress, save.MissionsSave[mission].Received) = (progress, claimed);
        save.Save();
    }

    /// <summary>
    /// The caller owns the device and has to dispose it.
    /// </summary>
    private static Device Start(int keys)
    {
        Device device = new();
        DataManager.Save.ButtonFeature.Unlock(EFeature.LuckyWheel);
        Rewards.Grant(LootParams.Of(EResource.WindKey, keys));
        return device;
    }
}
