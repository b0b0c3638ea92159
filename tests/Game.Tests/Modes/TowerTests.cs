using System.Numerics;
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Modes;
using Game.UI;
using Play;

namespace Game.Tests.Modes;

public sealed class TowerTests : IDisposable
{
    private const int TimeFloor = 1;
    private const int PersistentFloor = 2;
    private const int OneHealthFloor = 3;
    private const int BossFloor = 4;

    private readonly HeadlessGame game = new(new HostOptions());

    public TowerTests() => game.GoHome();

    private Host Host => game.Host;

    private TowerService Tower => Host.Get<TowerService>();

    private TowerGameSaves Progress => Host.Get<TowerGameSaves>();

    private static double Gold => DataManager.Save.Resources.GetResource(EResource.Gold);

    private static int SecondsLeft => PanelManager.Instance!.GetPanel<UITowerBattleTimeChallengeTimerPanel>()!.SecondsLeft;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Five_picks_in_two_visits_go_into_the_first_floor_and_a_win_leads_back_one_storey_higher()
    {
        PanelManager.Open<UIGameEventPanel>();
        Tap("ButtonDoorTower");
        Tap("ButtonPresentFloor");
        Tap("ButtonSelectBuff");
        PickUntil(2);
        Tap("ButtonBack");
        Tap("ButtonSelectBuff");
        PickUntil(5);
        Tap("ButtonPlayFloor");
        Await(static () => HeadlessGame.Battle != null);

        Assert.Equal(Tower.Wishlist.CountBy(static card => card).ToDictionary(), RunCards.Record!.BuffEquipped.ToDictionary(static card => card.Key, static card => card.Value.Level));
        Assert.All(Tower.Wishlist, static card => Assert.NotNull(HeadlessGame.Battle!.GetMainActor()!.BuffHandler.GetBuff(card)));
        Assert.Equal("The Sun Tower, floor 1", UIPausePanel.LocationOf(DataManager.Save.TowerSession));

        Win(HeadlessGame.Battle!);
        Assert.Equal((150, 1, false), (Gold, Progress.CurrentTower, DataManager.Save.TowerSession.IsPlaying));
        Tap("ButtonConfirmEndGame");
        Await(static () => PanelManager.Instance?.Top is UITowerPanel);
    }

    [Fact]
    public void A_passed_floor_pays_again_and_a_locked_one_does_not_start()
    {
        Tower.Pass(0);
        Assert.False(Tower.Play(2));

        Win(TowerRuns.Start(game, floor: 0));

        Assert.Equal((150, 1), (Gold, Progress.CurrentTower));
    }

    [Fact]
    public void The_rest_of_a_crashed_run_is_neither_applied_nor_paid_and_a_double_click_starts_one_floor()
    {
        Tower.Pick(EBuff.Tanker);
        TowerRuns.Start(game, floor: 0).GetSession().AddLoot(LootParams.Of(EResource.Gold, 999));
        DataManager.Save.TowerSession.Save();
        game.Restart();
        game.GoHome();

        Assert.Equal([true, false], [Tower.Play(0), Tower.Play(0)]);
        Await(static () => HeadlessGame.Battle != null);
        Assert.Equal(1, RunCards.LevelOf(EBuff.Tanker));
        Win(HeadlessGame.Battle!);
        Assert.Equal(150, Gold);
    }

    [Fact]
    public void The_clock_stops_in_a_pause_and_during_a_revive_offer_and_the_floor_is_lost_at_zero()
    {
        TowerGameController battle = Fight(TimeFloor);
        int before = SecondsLeft;
        using (Pause.Hold())
            Host.Run(3);
        Assert.Equal(before, SecondsLeft);

        DataManager.Save.Resources.SetResource(EResource.ReviveCard, 1);
        battle.GetMainActor()!.HealthHandler!.SetHealth(0);
        Tap("ButtonCardRevive");
        Assert.Equal(before, SecondsLeft);

        battle.GetMainActor()!.Locks.Gun.Hold();
        Await(() => battle.IsFinished, seconds: before + 5);
        Assert.Equal(0, SecondsLeft);
        Await(static () => PanelManager.Instance!.Top is UITowerEndGamePanel { Outcome.Result: EBattleResult.Lose });
        Assert.Equal((0, 0), (Gold, Progress.CurrentTower));
    }

    [Fact]
    public void The_clock_stops_when_the_hero_enters_the_portal()
    {
        TowerGameController battle = Fight(TimeFloor);
        Messenger.Broadcast(EventKey.TriggerPortal);
        int atPortal = SecondsLeft;

        Host.Run(3);

        Assert.Equal((atPortal, false), (SecondsLeft, battle.IsFinished));
    }

    [Fact]
    public void Healing_and_revival_keep_the_hero_of_a_OneHealth_floor_at_one_hit_point()
    {
        DataManager.Save.Resources.SetResource(EResource.ReviveCard, 1);
        ActorBase hero = Fight(OneHealthFloor).GetMainActor()!;

        hero.Heal(500);
        Assert.Equal(1, hero.GetHealthPoint());

        hero.HealthHandler!.SetHealth(0);
        Tap("ButtonCardRevive");
        Await(() => !hero.IsDead);
        Assert.Equal(1, hero.GetHealthPoint());

        Win(HeadlessGame.Battle!);
        Assert.Equal(hero.HealthHandler.GetMaxHP(), hero.GetHealthPoint());
    }

    [Fact]
    public void A_challenge_is_entered_once_and_exited_before_the_next()
    {
        TowerGameController battle = Fight(floor: 0);
        ActorBase hero = battle.GetMainActor()!;
        GameChallengeHandler handler = new();
        handler.AddGameChallenge(EChallenge.OneHealth, new OneHealthGameChallenge(battle));
        handler.AddGameChallenge(EChallenge.Normal, new NormalGameChallenge(battle));

        handler.SetMode(EChallenge.OneHealth);
        handler.SetMode<OneHealthGameChallenge>();
        Assert.Equal(1, hero.GetHealthPoint());

        handler.SetMode(EChallenge.Normal);
        Assert.Equal(1, hero.HealPercent);
    }

    [Fact]
    public void Persistent_enemies_are_twice_as_strong_and_the_banner_says_so()
    {
        ActorBase enemy = Fight(PersistentFloor).GetEnemySpawnHandler().Enemies[0];
        DungeonStatMulEntity growth = Host.Get<TowerGrowthTable>().Require(PersistentFloor + 1).Times(new DungeonStatMulEntity());
        IStatGroup plain = EnemyStats.Create(DataManager.Base.Enemy.Require(enemy.Object.TemplateId), level: 15, growth);
        Host.Run(0.5);

        Assert.Equal(2 * plain.GetValue(StatKey.Hp), enemy.HealthHandler!.GetMaxHP(), tolerance: 1);
        Assert.Equal(2 * plain.GetValue(StatKey.Dmg), enemy.GetStatValue(StatKey.Dmg), tolerance: 0.01);
        IEnumerable<string> texts = PanelManager.Instance!.GetPanel<UITowerBattleChallengeStage>()!.FindAllBelow<Label>().Select(static label => label.ShownText);
        Assert.Equal(["x2", "Enemies have 2 times their health and damage.", "Stage 3 - Persistent"], texts);
    }

    [Fact]
    public void Jars_fill_the_free_ledges_and_outlive_their_boss_who_leaves_no_chest()
    {
        TowerGameController battle = Fight(floor: 9);
        battle.GetMainActor()!.Locks.Gun.Hold();
        IEnumerable<ActorBase> jars = battle.GetEnemySpawnHandler().Enemies.Where(static enemy => enemy is not EnemyBoss);
        Await(() => jars.Count() == 3, seconds: 40);
        float freed = jars.First().Position.X;
        jars.First().HealthHandler!.SetHealth(0);
        Await(() => jars.Count() == 2);
        Await(() => jars.Count() == 3, seconds: 40);
        Assert.Equal(freed, jars.Last().Position.X, tolerance: 0.1);

        battle.GetEnemySpawnHandler().Enemies.Single(static enemy => enemy is EnemyBoss).HealthHandler!.SetHealth(0);
        Host.Run(5);
        Assert.False(battle.IsStageCleared);

        Win(battle);
        Assert.Equal(2, ((UITowerEndGamePanel)PanelManager.Instance!.Top!).Outcome.ItemRewards.Count);
    }

    [Theory]
    [InlineData(-7.5f, false)]
    [InlineData(7.5f, false)]
    [InlineData(3.2f, true)]
    public void The_place_under_each_ledge_is_safe_from_the_beams(float x, bool isHit)
    {
        TowerGameController battle = Fight(BossFloor, isImmortal: false);
        (ActorBase hero, ActorBase boss) = (battle.GetMainActor()!, battle.GetEnemySpawnHandler().Enemies[0]);
        hero.Locks.Gun.Hold();
        boss.BehaviourTree!.IsOn = false;
        Await(() => boss.SkillEngine.GetSkill(2)!.CanCast);
        hero.SetPosition(new Vector2(x, 0));

        Assert.True(boss.SkillEngine.CastSkill(2));
        Host.Run(7);

        Assert.Equal(isHit, hero.HealPercent < 1);
    }

    [Theory]
    [InlineData(PersistentFloor, EFloorEnd.Fall)]
    [InlineData(PersistentFloor, EFloorEnd.Quit)]
    [InlineData(TimeFloor, EFloorEnd.OutOfTime)]
    public void A_challenge_has_no_effect_on_later_campaign_battles(int floor, EFloorEnd end)
    {
        game.Dispose();
        using TowerSoak soak = new(floor, TowerSoak.Wishlists[floor], seed: 1);

        Assert.Empty(soak.Play(end));
    }

    [Fact]
    public void An_ad_empties_the_wishlist_until_the_resets_of_the_day_are_used()
    {
        Progress.ResetBuffCardAvailable = 1;
        TowerRuns.PickAnyCards(Host);
        PanelManager.Open<UITowerStageDetailPanel>(static detail => detail.Show(0));
        Tap("ButtonResetBuff");
        Await(() => Tower.Wishlist.Count == 0, seconds: 60);

        TowerRuns.PickAnyCards(Host);
        Tower.ResetWishlist();
        Assert.Equal((5, 0), (Tower.Wishlist.Count, Tower.ResetsLeft));

        DataManager.Save.NextDay();
        Assert.Equal((5, 3), (Tower.Wishlist.Count, Tower.ResetsLeft));
    }

    [Fact]
    public void An_unknown_card_leaves_the_wishlist_and_beyond_the_top_all_floors_are_passed()
    {
        (Progress.WishlistBuff, Progress.CurrentTower) = ([EBuff.Tanker, (EBuff)777], 53);
        Progress.Save();
        game.Restart();
        game.GoHome();

        ScrollView list = PanelManager.Open<UITowerPanel>().FindBelow<ScrollList<int>>()!;
        Host.Run(2);

        Assert.Equal([EBuff.Tanker], Tower.Wishlist);
        Assert.Equal((50, 49, 0), (Tower.PassedCount, Tower.PresentFloor, list.Offset.Y));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Each_round_of_Tab_begins_near_the_floor_of_the_player(bool isBackward)
    {
        const int floor = 25;
        Progress.CurrentTower = floor;
        Progress.Save();
        PanelManager.Open<UITowerPanel>();
        Host.Run(2);

        int visits = 0;
        if (isBackward)
            Host.Input.Press(Key.Shift);
        for (int press = 0; press < 100; press++)
        {
            game.Hands.Tap(Key.Tab);
            Host.Frame();
            visits += Screens.Current.Focused?.FindAbove<UITowerFloorItem>()?.Stage == floor ? 1 : 0;
        }

        Assert.Equal(3, visits);
    }

    [Theory]
    [InlineData("TowerDungeon", "0\tTower_2\t", "0\tGold_1\t", 1, "not row 2")]
    [InlineData("TowerStage", "OneHealth", "onehealth", 3, "is no rule")]
    [InlineData("TowerStage", "Time;", "Time;x", 1, "lacks its seconds")]
    [InlineData("TowerStage", "Persistent;1;1", "Persistent;1", 2, "two numbers")]
    [InlineData("TowerStage", "Boss;Mummy1", "Boss;Enemy0", 4, "no introduction")]
    [InlineData("TowerStage", "Normal", "Boss;Mummy1", 0, "portrait")]
    public void A_faulty_floor_is_reported_and_played_as_normal(string table, string right, string wrong, int floor, string message)
    {
        DatabaseManager tables = new();
        App.Startup.AddTables(tables);

        IReadOnlyList<TableProblem> problems = TableCheck.Run(tables, TableSource.Shipped.Replacing(table, right, wrong), static (kind, name) => kind != ContentKind.Sprite || Sprites.Has(name));

        Assert.Contains(problems, problem => problem.Message.StartsWith($"floor {floor + 1}:", StringComparison.Ordinal) && problem.Message.Contains(message));
        Assert.Equal(EChallenge.Normal, Host.Create<TowerService>(tables.Get<TowerDungeonTable>()).ChallengeOf(floor).Challenge);
    }

    /// <summary>Starts a floor and waits until its enemies act.</summary>
    private TowerGameController Fight(int floor, bool isImmortal = true)
    {
        TowerGameController battle = TowerRuns.Start(game, floor);
        if (isImmortal)
            battle.GetMainActor()!.Locks.Damage.Hold();
        Await(() => battle.IsReady && !Pause.IsHeld && PanelManager.Instance!.Top is not UINewIntroBossPanel, () => game.Hands.Tap(Key.Enter));
        return battle;
    }

    private void Win(BaseGameplayController battle)
    {
        battle.GetMainActor()!.Locks.Damage.Hold();
        Await(static () => PanelManager.Instance!.Top is UITowerEndGamePanel { Outcome.Result: EBattleResult.Win }, () =>
        {
            TowerRuns.Rush(battle);
            if (PanelManager.Instance!.Top is BossClearPanel)
                game.Hands.Tap(Key.Enter);
        });
    }

    private void PickUntil(int cards) => Await(() => Tower.Wishlist.Count == cards, () => game.Hands.Tap(Key.Digit1));

    private void Await(Func<bool> condition, Action? push = null, double seconds = 60)
    {
        for (double end = RealTime.Now + seconds; !condition(); Host.Frame())
        {
            Assert.True(RealTime.Now < end, RealTime.Now < end ? null : HeadlessGame.Describe());
            push?.Invoke();
        }
    }

    private void Tap(string button)
    {
        Await(() => Hands.FindButton(button) != null);
        Host.Run(0.6);
        Assert.True(game.Hands.Tap(button));
        Host.Frame();
    }
}
