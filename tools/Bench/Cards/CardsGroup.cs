/*
 * Builds one crowded fight under the heaviest load of cards and measures its speed and garbage.
 * Run dresses the hero before the run starts, casts the cards, saves the session, and only then
 * adds the enemies. Frame is the unit of all measuring: it heals the hero and advances the game.
 * The first two reports check that the crowd and the helpers are still there afterwards, as the
 * timings would mean little without them.
 */
using System.Numerics;
using Bench.Battle;
using Engine;
using Game.Battle;
using Game.Core;
using Game.Data;
using Play;

namespace Bench.Cards;

/// <summary>A hero with every card at its top level, Legendary items, a drone and shadows, against 60 enemies.</summary>
internal sealed class CardsGroup : BenchGroup
{
    private const int Stage = 7;
    private const int Steps = 2000;

    public override string Name => "cards";

    public override void Run(Report report)
    {
        using HeadlessGame game = new(new HostOptions { Seed = 1 });
        LoadoutRun.Wear(static rows => rows.FirstOrDefault(static row => row.Id == "Gatling") ?? rows[0], static () => ERarity.Legendary);
        game.StartRunAt(Stage);
        BaseGameplayController battle = HeadlessGame.Battle!;
        ActorBase hero = battle.GetMainActor()!;

        // One cast is one level, so a card with a LevelMaxCard of 3 is cast three times.
        foreach (BuffEntity card in DataManager.Base.Buff.Rows.Where(static row => row.Point > 0))
            for (int level = 0; level < card.LevelMaxCard; level++)
                hero.BuffHandler.Cast(card.Type, save: true);

        battle.GetSession().Save();
        using (hero.Locks.Gun.Hold())
            game.Host.Run(2);

        hero.SetPosition(Vector2.Zero);
        BattleGroup.AddCrowd(battle);

        // Head shots would empty the room within seconds, whatever the enemies' level.
        foreach (ActorBase enemy in battle.GetEnemySpawnHandler().Enemies)
            enemy.Tagger.AddTag(ETag.Tower);

        // The hero takes hits, so that the cards that answer them act too.
        void Frame()
        {
            // Full health before each frame keeps the hits of earlier frames from adding up to a
            // death.
            hero.HealthHandler!.RestoreHealth();
            game.Host.Frame();
        }

        Measure.Settle(Frame);
        double garbage = Measure.Garbage(Frame, Steps, warmUp: Steps);
        // Times 40 batches of 50 frames. It needs no warm-up, as the garbage measurement has just
        // played thousands of frames.
        double milliseconds = Measure.Milliseconds(() => Repeat(Frame, 50), runs: Steps / 50, warmUp: 0);

        report.AtLeast("enemies in the fight", battle.GetEnemySpawnHandler().Enemies.Count, BattleGroup.ENEMIES, "");
        report.AtLeast("drones and shadows beside the hero", Scenes.Current.FindAllBelow<HeroShadow>().Count + (battle.Drone == null ? 0 : 1), 2, "");
        report.AtLeast("the fight with all cards, without a window, against real time", 50 * TimeKeeper.Step * 1000 / milliseconds, 40, "x");
        // Dividing by the length of a step turns the bytes of a frame into those of a second, and
        // 1e6 makes them megabytes.
        report.AtMost("garbage of a second of the fight", garbage / TimeKeeper.Step / 1e6, 1.5, "MB");
    }

    private static void Repeat(Action action, int times)
    {
        for (int i = 0; i < times; i++)
            action();
    }
}
