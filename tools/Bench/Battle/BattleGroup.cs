using System.Diagnostics;
using System.Numerics;
using Engine;
using Game.Battle;
using Game.Core;
using Game.Data;
using Play;

namespace Bench.Battle;

/// <summary>The real campaign with a crowd of real enemies, and the building of its rooms.</summary>
internal sealed class BattleGroup : BenchGroup
{
    public const int ENEMIES = 60;
    private const int Bullets = 500;
    private const int Stage = 7;

    /// <summary>High enough that no enemy dies while it is measured.</summary>
    private const int EnemyLevel = 10_000_000;

    private static readonly string[] Kinds = ["Enemy0", "Enemy24", "Enemy22", "Enemy4", "Enemy18", "Enemy20"];

    public override string Name => "battle";

    public override void Run(Report report)
    {
        MeasureRooms(report);
        MeasureCrowd(report);
    }

    private static void MeasureRooms(Report report)
    {
        using HeadlessGame game = new(new HostOptions());
        game.StartRun();
        BaseGameplayController battle = HeadlessGame.Battle!;
        double slowest = 0;
        foreach ((DungeonStageEntity stage, _) in battle.GetDungeonEntity()!.Stages)
        {
            long start = Stopwatch.GetTimestamp();
            battle.Run(battle.PrepareLevel(stage.RoomRandom[0].RoomId));
            game.Host.Frame();
            slowest = Math.Max(slowest, Stopwatch.GetElapsedTime(start).TotalSeconds);
        }

        report.AtMost("building the slowest room of the first world", slowest, 0.1, "s");
    }

    private static void MeasureCrowd(Report report)
    {
        using HeadlessGame game = new(new HostOptions());
        game.StartRunAt(Stage);
        Host host = game.Host;
        BaseGameplayController battle = HeadlessGame.Battle!;
        Character hero = (Character)battle.GetMainActor()!;
        host.Run(2);
        hero.Locks.Damage.Hold();
        hero.SetPosition(Vector2.Zero);
        AddCrowd(battle);

        // Slow shots high above the crowd stay in the air; the hero's own and the enemies' come on top.
        WeaponBase gun = hero.WeaponHandler!.CurrentWeapon!;
        Batch batch = new();
        int inFlight = 0;
        long flying = 0;
        int frames = 0;
        Measure.Settle(Frame);
        double step = Measure.Milliseconds(Frame, runs: 4000, warmUp: 2000);

        report.AtLeast("enemies in the fight", battle.GetEnemySpawnHandler().Enemies.Count, ENEMIES, "");
        report.AtLeast("bullets in flight, on average", (double)flying / frames, Bullets * 0.95, "");
        report.AtLeast("the fight without a window, against real time", TimeKeeper.Step * 1000 / step, 100, "x");
        report.AtMost("garbage of a second of the fight", Measure.Garbage(Frame, runs: 1000, warmUp: 0) / TimeKeeper.Step / 1e6, 1, "MB");
        report.AtMost("a frame of the fight with world and display drawn", Measure.Milliseconds(Draw, runs: 1000, warmUp: 500), 4, "ms");

        void Frame()
        {
            for (; inFlight < Bullets; inFlight++)
                Shoot(gun);
            host.Frame();
            inFlight = host.Copies.CountInUse("Bullet/RifleGun");
            flying += inFlight;
            frames++;
        }

        void Draw()
        {
            Frame();
            host.Renderer.Draw(batch);
        }
    }

    /// <summary>Adds <see cref="ENEMIES"/> enemies. The room's own do not count, because they die.</summary>
    public static void AddCrowd(BaseGameplayController battle)
    {
        IEnemySpawner spawner = battle.GetEnemySpawnHandler();
        for (int i = 0; i < ENEMIES; i++)
            battle.Run(spawner.SpawnSingle(Kinds[i % Kinds.Length], EnemyLevel, battle.GetLevelBuilder().CurrentMap!.GetRandomPoint()!.Position, delay: i * 0.05f));
    }

    private static void Shoot(WeaponBase gun)
    {
        BulletBase bullet = GameObjectSpawner.Get<BulletBase>("Bullet/RifleGun", EPool.Projectile);
        bullet.Velocity = 2;
        bullet.SetUp(gun, new Vector2(Dice.Range(-9f, 9f), Dice.Range(2.5f, 8f)), new Vector2(Dice.Chance(0.5f) ? 1 : -1, Dice.Range(-0.3f, 0.3f)), 0, null, 0);
    }
}
