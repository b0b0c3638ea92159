using Engine;
using Game.Battle;
using Game.Core;
using Game.Data;
using Game.Modes;
using Play;

namespace Bench.Cards;

/// <summary>A kind of room, and the way into one.</summary>
/// <param name="Enter">Returns when the battle is there, before its fight begins.</param>
internal sealed record RoomTrial(string Name, Func<ulong, HeadlessGame> Enter)
{
    private const double Seconds = 45;
    private const double Pause = 0.2;

    private const double SecondsOfHealth = 5;
    private const float Blow = 0.05f;

    /// <summary>The hero's health at the start and then every few seconds, so that cards for both the healthy and the hurt act.</summary>
    private static readonly float[] Health = [0.6f, 0.15f, 1];

    /// <summary>The same in every third trial, where the third blow kills him.</summary>
    private static readonly float[] DeadlyHealth = [0.6f, 0.15f, Blow / 2];

    public static IReadOnlyList<RoomTrial> All { get; } =
    [
        new("Normal", static seed => Campaign(seed, stage: 12)),
        new("Supply", static seed => Campaign(seed, stage: 15)),
        new("Boss", static seed => Campaign(seed, stage: 20)),
        new("Tower floor", static seed => Tower(seed, floor: 10)),
        new("Tower boss", static seed => Tower(seed, floor: 44)),
        new("Gold dungeon", Gold),
        new("Guild room", static seed => Guild(seed, stage: 0)),
        new("Guild boss", static seed => Guild(seed, GuildRuns.BossStage)),
        new("Raid", Raid),
    ];

    /// <summary>Plays one room. Every few seconds, the hero is healed or hurt, and hit by an enemy.</summary>
    /// <param name="card">The only card, or none.</param>
    /// <param name="continues">Gets the state of the battle a few times a second, and ends the trial by returning false.</param>
    public void Play(ulong seed, EBuff? card, Func<string, bool> continues)
    {
        using HeadlessGame game = Enter(seed);
        GameController battle = LevelStarter.Instance.GameController!;
        ActorBase hero = battle.GetMainActor()!;
        if (card is { } picked)
            hero.BuffHandler.Cast(picked, save: false);

        float[] health = seed % 3 == 1 ? DeadlyHealth : Health;
        Bot bot = new(BotProfile.Careful, seed);
        double start = Clock.Now, end = start + Seconds, next = 0;
        int turn = 0;
        while (Clock.Now < end && !battle.IsFinished && Scenes.ActiveName != SceneKey.MENU)
        {
            if (Clock.Now >= start + turn * SecondsOfHealth && !hero.IsDead)
                Strike(hero, battle.GetEnemySpawnHandler()!.Enemies.FirstOrDefault(static enemy => enemy is { IsActivated: true, IsDead: false }), health[turn++ % health.Length]);
            bot.Act(game.Hands);
            game.Host.Frame();
            if (Clock.Now < next)
                continue;

            next = Clock.Now + Pause;
            if (!continues(Describe(battle)))
                return;
        }
    }

    private static void Strike(ActorBase hero, ActorBase? enemy, float health)
    {
        float most = hero.HealthHandler!.GetMaxHP();
        hero.HealthHandler.SetHealth(most * health);
        hero.GetHit(new DamageSource(enemy, hero, most * Blow, enemy), enemy);
    }

    private static string Describe(GameController battle)
    {
        ActorBase hero = battle.GetMainActor()!;
        IReadOnlyList<ActorBase> enemies = battle.GetEnemySpawnHandler()!.Enemies;
        return $"{hero.Position} {hero.GetHealthPoint()} {enemies.Count} {enemies.Sum(static enemy => enemy.GetHealthPoint())} {enemies.Sum(static enemy => enemy.Position.X)}";
    }

    private static HeadlessGame Campaign(ulong seed, int stage)
    {
        HeadlessGame game = new(new HostOptions { Seed = seed, HasViewers = false });
        game.GoHome();
        EventStrength.InFirstWorld(2, hero: 12, gun: 10).Apply(game.Host);
        game.StartRunAt(stage);
        return game;
    }

    private static HeadlessGame Tower(ulong seed, int floor)
    {
        HeadlessGame game = TowerRuns.Prepare(floor, (int)seed);
        TowerRuns.Start(game, floor);
        return game;
    }

    private static HeadlessGame Gold(ulong seed)
    {
        HeadlessGame game = new(new HostOptions { Seed = seed, HasViewers = false });
        game.GoHome();
        EventStrength.Samples[1].Apply(game.Host);
        EventRuns.Start(game, EDungeonEvent.Gold, level: 2);
        return game;
    }

    private static HeadlessGame Guild(ulong seed, int stage)
    {
        HeadlessGame game = new(new HostOptions { Seed = seed, HasViewers = false });
        game.GoHome();
        PreparedSave.Apply(game.Host, dungeon: 5);
        GuildRuns.Open(game.Host, guildEvent: 0, stage);
        return game;
    }

    private static HeadlessGame Raid(ulong seed)
    {
        HeadlessGame game = new(new HostOptions { Seed = seed, HasViewers = false });
        game.GoHome();
        PreparedSave.Apply(game.Host, dungeon: 2);
        HallVisits.SetLevels(5);
        LevelStarter.Instance.StartLevel(GameMode.TowerHall, 0);
        game.Await("the raid", static () => HallVisits.Raid != null);
        return game;
    }
}
