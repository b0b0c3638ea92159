using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Guilds;
using Game.Home;
using Game.Modes;
using Game.Online;
using Game.UI;
using GuildProtocol;
using Play;

namespace Game.Tests.Modes;

public sealed class GuildEventTests : IDisposable
{
    private HeadlessGame? started;

    private HeadlessGame Game => started ??= GuildRuns.NewMember(guildEvent: 0);

    private Host Host => Game.Host;

    private GuildEventServices Events => Host.Get<GuildEventServices>();

    private GameGuildService Guilds => Host.Get<GameGuildService>();

    private EventGuildDataSave Today => Events.Save.Get(0);

    public void Dispose() => started?.Dispose();

    [Fact]
    public void Events_take_turns_and_count_down_to_their_real_start()
    {
        GuildEventServices events = Events;
        (int Day, int[] Order, int[] DaysToStart)[] week =
        [
            (0, [0, 1, 2], [1, 2]),
            (4, [1, 2, 0], [1, 2]),
            (5, [2, 0, 1], [1, 3]),
            (6, [0, 1, 2], [2, 3]),
        ];
        foreach ((int day, int[] order, int[] daysToStart) in week)
        {
            UtcClock.Set(GuildRuns.DayOf(0).AddDays(day));

            Assert.Equal(order, events.GuildEvents.Select(static item => item.Id));
            Assert.Equal([true, false, false], events.GuildEvents.Select(static item => item.IsActive));
            Assert.Equal(daysToStart, events.GuildEvents.Skip(1).Select(static item => (item.TimeActive - UtcClock.Now.Date).Days));
        }
    }

    [Fact]
    public void A_play_requires_the_events_day_an_unused_hero_and_an_attempt_and_a_new_day_resets_them()
    {
        Today.AddHeroSelected(new HeroSelectedData { Hero = EHero.NormalHero, Type = PlayType.Mine });
        Today.AddHeroSelected(new HeroSelectedData { Hero = EHero.AngelHero, Type = PlayType.Friend });
        Events.Save.Save();

        Assert.Equal(EGuildPlay.NotToday, Events.CanPlay(1, PlayType.Mine, EHero.NormalHero));
        Assert.Equal(EGuildPlay.HeroPlayed, Events.CanPlay(0, PlayType.Mine, EHero.NormalHero));
        Assert.Equal(EGuildPlay.Unavailable, Events.CanPlay(0, PlayType.Mine, EHero.EvilHero));
        Assert.Equal(EGuildPlay.HeroPlayed, Events.CanPlay(0, PlayType.Friend, EHero.AngelHero));
        Assert.Equal(EGuildPlay.Allowed, Events.CanPlay(0, PlayType.Friend, EHero.NormalHero));
        Today.AttemptAvailable = 0;
        Assert.Equal(EGuildPlay.NoAttempts, Events.CanPlay(0, PlayType.Friend, EHero.NormalHero));

        DataManager.Save.NextDay();
        Assert.Equal((1, 3), (Events.GetItem(0)!.PlaysLeft(members: 1), Events.GetItem(0)!.PlaysLeft(members: 2)));
    }

    [Fact]
    public void A_battle_that_cannot_be_built_refunds_its_play_and_forgets_the_borrowed_hero()
    {
        started = GuildRuns.NewMember(0, new HostOptions { FailsOnError = false });

        Assert.Equal(EGuildPlay.Allowed, Events.Play(0, PlayType.Friend, new HeroGameplayDataModel().SetHero(EHero.EvilHero).Build()));
        Assert.Equal(1, Today.AttemptAvailable);
        LevelStarter.Instance.Session!.JoinDungeon(99);
        Await(static () => Hands.FindButton("ButtonConfirm") != null);

        Assert.Equal((2, 0), (Today.AttemptAvailable, Today.SelectedHeroes.Count));
        Assert.Equal(EHero.NormalHero, HeroGameplayDataMemory.TakeForBattle().Hero);
    }

    [Fact]
    public void A_borrowed_hero_fights_with_the_lenders_gun_and_counters_the_boss()
    {
        string guild = Guilds.OwnGuild!.GuildId!;
        LoadoutModel lent = new() { HeroId = (int)EHero.FrozenHero, Level = 40, Equipment = [new() { EquipmentId = "GatlingGun" }, new() { EquipmentId = "Unknown" }] };
        Task upload = Guilds.LoadoutService.UpdateLoadout(Guilds.Member.PlayerId, lent);
        Await(() => upload.IsCompleted);
        Host.LinkAccount("Bob");
        Host.JoinGuild(guild);
        Game.GoHome();

        PanelManager.Create<UIGuildEventHeroBorrowPanel>().Show(Events.GetItem(0)!);
        Tap("HeroFriendFrozenHero");
        Tap("ButtonPlayGuildEvent");
        LevelStarter.Instance.Session!.JoinStage(GuildRuns.BossStage);
        BossGuild boss = GuildRuns.AwaitBoss(Host);

        float before = boss.GetHealthPoint();
        boss.GetHit(new DamageSource(null, boss, 1000, null), null);
        Assert.Equal(1300, before - boss.GetHealthPoint(), 1f);
        Assert.Equal((EHero.FrozenHero, "GatlingGun"), (GuildRuns.Battle!.Hero, GuildRuns.Battle.EquipmentHandler!.GetEquipment(EEquipment.MainWeapon)!.Id));
        Assert.Equal(1, Today.AttemptAvailable);
    }

    [Fact]
    public void Points_won_without_a_connection_wait_in_the_outbox_and_arrive_once()
    {
        FellBoss(times: 3);
        Host.Get<SimulatedFailures>()[EService.Guild] = EServiceBehaviour.Off;
        TimeOut();

        Assert.Equal((3, 0), (Today.GetAllGuildPoint(), Guilds.ActivityPackage.GuildPoint));
        Assert.Single(Host.Get<GuildOutbox>().Entries);

        Host.Get<SimulatedFailures>()[EService.Guild] = default;
        Await(() => Guilds.ActivityPackage.GuildPoint == 3 && Host.Get<GuildOutbox>().Entries.Count == 0);
        Assert.Equal(0, Today.GetLeft());
    }

    [Fact]
    public void The_result_leads_back_to_the_hall()
    {
        FellBoss(times: 0);
        ((EnemySpawnHandler)GuildRuns.Battle!.GetEnemySpawnHandler()).ClearAllEnemy();
        Assert.Equal(2, GuildRuns.AwaitBoss(Host).Level);
        TimeOut();
        Tap("ButtonConfirmEndGame");

        Await(static () =>
        {
            if (HeadlessGame.IsAtHome && PanelManager.Instance!.Top is { IsOpen: true } top and not (UIGuildHallPanel or UIMainMenuPanel))
                top.Close();
            return PanelManager.Instance?.Top is UIGuildHallPanel;
        });
        Assert.Equal(1, Guilds.ActivityPackage.GuildPoint);
    }

    [Fact]
    public void A_player_who_lost_the_guild_during_the_battle_donates_nothing()
    {
        FellBoss(times: 1);
        Task deletion = Guilds.GuildService.DeleteGuild(Guilds.Member.PlayerId, Guilds.OwnGuild!.GuildId!);
        Await(() => deletion.IsCompleted && Guilds.OwnGuild == null);

        Assert.Empty(TimeOut().Outcome.ItemRewards);
        Assert.Empty(Host.Get<GuildOutbox>().Entries);
    }

    [Fact]
    public void The_final_defeat_of_the_boss_stops_the_clock_and_leads_to_a_victory_without_a_chest()
    {
        int lives = Host.Get<DatabaseManager>().Guild.BossConfig.Size;
        FellBoss(lives - 1).Dead();
        Host.Run(1);
        float left = GuildRuns.Timer!.SecondsLeft;
        Host.Run(1);
        Assert.Equal(left, GuildRuns.Timer.SecondsLeft);

        Assert.Equal(ERunEnd.Won, Game.Play(new Bot(BotProfile.Careful, 1)).End);
        Await(() => Guilds.ActivityPackage.GuildPoint == lives);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Boss_defeat_hero_death_and_timeout_in_one_step_end_the_battle_once(ulong seed) => Assert.Null(GuildEndings.Force(seed));

    private BossGuild FellBoss(int times)
    {
        GuildRuns.Start(Host, guildEvent: 0, GuildRuns.BossStage);
        return GuildRuns.Fell(Host, times);
    }

    private UIGuildEventEndGamePanel TimeOut()
    {
        GuildRuns.Timer!.SecondsLeft = 0;
        Await(static () => PanelManager.Instance!.Top is UIGuildEventEndGamePanel);
        return (UIGuildEventEndGamePanel)PanelManager.Instance!.Top!;
    }

    private void Await(Func<bool> condition) => Assert.True(Host.RunUntil(condition, 30), HeadlessGame.Describe());

    private void Tap(string button)
    {
        Await(() => Hands.FindButton(button) != null);
        Host.Run(0.6);
        Assert.True(Game.Hands.Tap(button));
        Host.Frame();
    }
}
