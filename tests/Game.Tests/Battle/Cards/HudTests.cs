using System.Numerics;
using Game.Battle;
using Game.Data;
using Game.UI;

namespace Game.Tests;

public sealed class HudTests : IDisposable
{
    private readonly RangeRun run = new();

    private static GameUIPanel Display => GameUIPanel.Instance!;

    private bool TimeStands
    {
        get
        {
            double before = Clock.Now;
            run.Host.Run(0.1);
            return Clock.Now == before;
        }
    }

    public void Dispose() => run.Dispose();

    [Fact]
    public void Bosses_are_introduced_one_after_another_and_time_stands_until_the_last_is_closed()
    {
        BossIntroductions.Show("Unknown");
        Assert.False(TimeStands);

        BossIntroductions.Show("Boss_10");
        BossIntroductions.Show("Boss_20");

        for (int boss = 0; boss < 2; boss++)
        {
            run.Press(Key.Space);
            run.Host.Run(1);
            Assert.Single(RangeRun.Open<UINewIntroBossPanel>());
            Assert.True(TimeStands);
            run.Press(Key.Space, Key.Escape);
            run.Host.Run(0.6);
        }

        Assert.Empty(RangeRun.Open<UINewIntroBossPanel>());
        Assert.False(TimeStands);
    }

    [Fact]
    public void The_pause_lists_the_cards_of_the_run_with_spent_ones_grey()
    {
        foreach (EBuff card in (EBuff[])[EBuff.AttackUp, EBuff.FreezeBlood, EBuff.AttackUp, EBuff.NormalHeroPassive])
            Messenger.Broadcast(EventKey.CastBuffToMainPlayer, card);

        run.Session.BuffSession.Dungeon.BuffEquipped[EBuff.FreezeBlood].CanActiveAgain = false;
        IReadOnlyList<UIActivatedBuffItem> items = PanelManager.Open<UIPausePanel>().FindBelow<UIBuffCollectionView>()!.Items;

        Assert.Equal([(EBuff.AttackUp, 2, false), (EBuff.FreezeBlood, 1, true)], items.Select(item => (item.Entity.Type, item.Level, item.IsSpent)));
        items[0].Click();
        Assert.Equal(EBuff.AttackUp, ((BuffData)RangeRun.Open<UITooltipPanel>().Single().Data!).BuffType);
    }

    [Theory]
    [InlineData(InputKind.KeyDown, 0)]
    [InlineData(InputKind.PointerDown, 1)]
    public void The_next_battle_begins_with_the_controls_that_the_player_has_used_last(InputKind kind, float presence)
    {
        Display.SetUp(run.Range, "");
        run.Press(Key.D);
        run.Host.Input.Report(new InputEvent(kind, kind == InputKind.KeyDown ? (int)Key.D : 0, new Vector2(100)));
        run.Host.Run(1);
        Assert.Equal(presence, Display.InputController.MovePad.Presence);

        Display.SetActive(false);
        Assert.Equal(presence, new MovePad().Presence);
    }

    [Fact]
    public void The_wave_notice_shows_for_two_seconds_and_the_countdown_until_the_next_wave()
    {
        UIStageInfo info = Display.FindBelow<UIStageInfo>()!;

        Messenger.Broadcast(EventKey.WaveCountDown, 5);
        Messenger.Broadcast(EventKey.WaveStart, 0, 1);
        Assert.Equal(("", "Next wave in 5s"), (info.WaveText, info.TimerText));

        Messenger.Broadcast(EventKey.WaveStart, 0, 3);
        run.Host.Run(1.9);
        Assert.Equal(("Wave 1/3", ""), (info.WaveText, info.TimerText));
        run.Host.Run(0.2);
        Assert.Equal("", info.WaveText);
    }

    [Fact]
    public void An_enemy_of_a_later_wave_has_a_marker_while_it_is_off_screen()
    {
        Character enemy = Spawn(new Vector2(30, 0));
        TrackingTag tracker = enemy.Get<TrackingTag>();
        run.Host.Run(0.1);
        Assert.InRange(tracker.ScreenTag!.Place.X, Camera.Main.DrawnArea.Right - 1, Camera.Main.DrawnArea.Right);

        enemy.SetPosition(new Vector2(15, 0));
        run.Host.Run(0.1);
        Assert.Null(tracker.ScreenTag);

        enemy.SetPosition(new Vector2(30, 0));
        run.Host.Run(0.1);
        ScreenCharacterTag marker = tracker.ScreenTag!;
        enemy.Object.Destroy();
        Assert.False(marker.Object.IsActive);
    }

    [Fact]
    public void A_boss_bar_stands_in_the_display_drops_chunks_and_leaves_with_the_boss()
    {
        Character boss = Spawn(new Vector2(30, 0), ETag.Boss);
        var bar = (BossHealthBar)HealthBarHandler.Instance!.Get(boss)!;
        Assert.IsType<BossHealthBarPlaceHolder>(bar.Object.Parent);

        boss.HealthHandler!.SetHealth(900);
        run.Host.Frame();
        Assert.Equal((0.9f, 1f), (bar.Chunks.Single().From, bar.Chunks.Single().To));

        boss.HealthHandler.SetHealth(0);
        run.Host.Run(1);
        Assert.False(bar.IsAlive);
    }

    [Fact]
    public void A_bar_can_start_hidden_and_outlasts_the_hiding_of_its_actor()
    {
        Messenger.Broadcast(EventKey.ActorSpawn, run.Hero, false, -1);
        HealthBarBase bar = HealthBarHandler.Instance!.Get(run.Hero)!;
        Assert.False(bar.IsEnabled);

        run.Hero.SetActive(false);
        run.Host.Frame();
        Assert.Same(bar, HealthBarHandler.Instance.Get(run.Hero));
    }

    private Character Spawn(Vector2 place, ETag tag = ETag.Enemy)
    {
        Character enemy = Scenes.Current.Add(run.Host.Templates.Create("Enemy/Enemy0")).Get<Character>();
        enemy.SetPosition(place);
        enemy.SetUp(new StatGroup().SetBaseValue(StatKey.Hp, 1000));
        enemy.Tagger.AddTag(tag);
        Messenger.Broadcast(EventKey.ActorSpawn, (ActorBase)enemy, true, -1);
        return enemy;
    }
}
