/*
 * Checks what interrupts a battle: panels, the hero's death, closing the program, and switches
 * between touch and keys. Tests start a Campaign, let host time pass with Run or Await, and then
 * read static members such as Campaign.Hero, which belong to the campaign now running. Host time
 * and GameTime are separate clocks, and the panel test depends on that difference. EndsWhenClosed
 * works the other way round: it disposes the campaign first and then reads the analytics it left
 * in a storage that outlives it.
 */
using System.Numerics;
using System.Text;
using System.Text.Json.Nodes;
using Game.Battle;
using Game.Online;
using Game.UI;

namespace Game.Tests.Flow;

public sealed class InterruptionTests
{
    [Theory]
    [InlineData("Panel/UIAdOfferPanel")]
    [InlineData("Panel/UICollapseSettingPanel")]
    public void A_panel_that_takes_the_controls_stops_the_fight_until_it_closes(string address)
    {
        using Campaign campaign = new();
        campaign.Await(static () => Campaign.Hero.IsVulnerable, "The start of the fight");

        PanelManager.Create(address, static panel => panel.Show());
        campaign.Host.Run(0.1);
        // The clock is read after a tenth of a second, when the panel has taken hold. Three more
        // seconds of host time must then add nothing to it, hence the exact comparison.
        double stopped = GameTime.Now;
        campaign.Host.Run(3);
        Assert.Equal(stopped, GameTime.Now);

        PanelManager.Instance!.Top!.Close();
        // Half a second of game time has to pass, so a single stray step of the clock would not be
        // enough.
        Assert.True(campaign.Host.RunUntil(() => GameTime.Now > stopped + 0.5, atMost: 2));
    }

    [Fact]
    public void The_fallen_hero_lies_in_sight_until_the_result_is_shown()
    {
        using Campaign campaign = new();
        campaign.KillHero();
        Campaign.Hero.MoveHandler!.AddForce(new Vector2(6, 6));

        // The condition also does the checking: its assertions run each time it is evaluated, up
        // to and including the time the result panel is found. A body that vanished or changed its
        // animation earlier would fail the test at once.
        campaign.Await(static () =>
        {
            Assert.True(Campaign.Hero is { IsDead: true, Object.IsActiveInScene: true });
            Assert.Equal("die/1", Campaign.Hero.AnimationHandler!.GetAnimationComponent()!.Current(0)?.Name);
            return Campaign.Panel<UIBaseEndGamePanel>() != null;
        }, "The result");
    }

    /// <summary>A victory in the last stage has no report of its own.</summary>
    [Fact]
    public void Closing_the_game_is_reported_only_while_a_battle_goes_on()
    {
        Assert.Equal([EStageEnd.ApplicationQuit], EndsWhenClosed(1, static _ => { }));
        // Waits only for IsFinished, while the next case waits for the result panel. Closing at
        // either moment must leave the one Lost report and add no ApplicationQuit.
        Assert.Equal([EStageEnd.Lost], EndsWhenClosed(1, static campaign => campaign.KillHero(), static () => Campaign.Controller.IsFinished));
        Assert.Equal([EStageEnd.Lost], EndsWhenClosed(1, static campaign => campaign.KillHero(), HasResult));
        Assert.Equal([], EndsWhenClosed(30, static campaign => campaign.WinStage(), HasResult));

        static bool HasResult() => Campaign.Panel<UIBaseEndGamePanel>() != null;
    }

    [Fact]
    public void Touch_controls_give_way_to_a_player_who_uses_the_keys()
    {
        using Campaign campaign = new();
        campaign.Await(static () => Campaign.Hero.IsVulnerable, "The start of the fight");
        InputController controls = GameUIPanel.Instance!.InputController;

        campaign.Game.Hands.TapAt(campaign.Host.Window.Size * new Vector2(0.2f, 0.6f));
        campaign.Host.Run(0.5);
        Assert.True(controls.GetButton(0).IsSeen);

        // HasControls is called for its effect too: it is what makes the touch button disappear.
        // In the focus test below, the focus is gone right after the call, with no further host
        // time.
        Assert.True(campaign.HasControls());
        campaign.Host.Run(0.5);
        Assert.False(controls.GetButton(0).IsSeen);
    }

    [Fact]
    public void Running_on_takes_the_focus_from_the_buttons()
    {
        using Campaign campaign = new();
        campaign.Await(static () => Campaign.Hero.IsVulnerable, "The start of the fight");

        campaign.Game.Hands.Tap(Key.Tab);
        campaign.Host.Run(0.1);
        Assert.NotNull(Screens.Current.Focused);

        Assert.True(campaign.HasControls());
        Assert.Null(Screens.Current.Focused);
    }

    [Theory]
    [InlineData(31, false)]
    [InlineData(48, false)]
    [InlineData(60, true)]
    public void Only_a_steep_pull_on_the_pad_means_down(float degrees, bool isDown)
    {
        using Campaign campaign = new();
        campaign.Await(static () => Campaign.Hero.IsVulnerable, "The start of the fight");
        float lowest = 0;
        // Keeps the most negative vertical value the pad reports. It starts at 0, so a sideways or
        // upward pull leaves it unchanged.
        GameUIPanel.Instance!.InputController.Register((direction, strength) => lowest = MathF.Min(lowest, direction.Y * strength), static () => { });

        (float sin, float cos) = MathF.SinCos(degrees * MathF.PI / 180);
        Vector2 pad = campaign.Host.Window.Size * new Vector2(0.2f, 0.6f);
        campaign.Game.Hands.Touch(pad, isDown: true);
        // Window Y grows downwards, while the reported direction is negative for down. At 48
        // degrees the finger moves about (54, 59) pixels, and the sine is 0.74. All three angles
        // have a sine above 0.5, so the two shallow ones pass only if the controller limits their
        // downward part.
        campaign.Host.Input.Report(new InputEvent(InputKind.PointerMove, 0, pad + new Vector2(cos, sin) * 80));
        campaign.Host.Run(0.1);

        Assert.Equal(isDown, lowest < -0.5f);
    }

    /// <summary>
    /// Plays a stage, closes it, and returns the outcomes of its battle_end reports in the order
    /// written. Without isReached the campaign is closed right after play.
    /// </summary>
    private static EStageEnd[] EndsWhenClosed(int stage, Action<Campaign> play, Func<bool>? isReached = null)
    {
        MemoryStorage files = new();
        // The block must end before the file is read, because disposing the campaign is the
        // closing under test.
        using (Campaign campaign = new(stage, new HostOptions { Storage = files }))
        {
            play(campaign);
            if (isReached != null)
                campaign.Await(isReached, "The end of the battle");
        }

        // The file holds one JSON object per line, and the number under parameters.win is cast to
        // EStageEnd. The file has to exist even when no battle_end is expected, as in stage 30.
        return [.. Encoding.UTF8.GetString(files.Read(AnalyticsFile.FILE)!).Split('\n', StringSplitOptions.RemoveEmptyEntries)
            .Select(static line => JsonNode.Parse(line)!).Where(static report => (string?)report["name"] == "battle_end").Select(static report => (EStageEnd)(int)report["parameters"]!["win"]!)];
    }
}
