/*
 * Runs the same battle in two hosts, first with only the bodies and colliders of the enemies
 * switched on, then with everything, and reports the difference as the cost of behaviour, skills
 * and bullets. The second host then plays ten minutes more, for the rate of casts, the garbage and
 * the full collections. Start builds both battles with one seed and one layout, so that they
 * differ in nothing but isThinking.
 */
using System.Numerics;
using Engine;
using Game.App;
using Game.Battle;
using Game.Core;
using Game.Data;
using Viewer;

namespace Bench.Enemies;

/// <summary>Sixty enemies of all kinds around a hero who cannot be hurt. Those with skills cast them without any pause.</summary>
internal sealed class EnemiesGroup : BenchGroup
{
    private const int Count = 60;
    private const int StepsASecond = 50;
    /// <summary>
    /// 600 seconds of 50 steps are 30,000 frames, each frame being counted as one step.
    /// </summary>
    private const int TenMinutes = 600 * StepsASecond;

    public override string Name => "enemies";

    public override void Run(Report report)
    {
        double bodies;
        // The using ends with the measurement, so the idle battle is disposed before the second
        // host starts.
        using (Host idle = Start(isThinking: false))
            bodies = Measure.Milliseconds(idle.Frame, runs: 2000, warmUp: 2000);

        using Host host = Start(isThinking: true);
        int casts = 0;
        // Counts casts from here on, including those in the frames of the timing below.
        Messenger.AddListener(EventKey.OnCastSkill, (_, _, _, _) => casts++);
        double step = Measure.Milliseconds(host.Frame, runs: 3000, warmUp: 6000);
        report.AtMost("step of 60 casting enemies and their bullets, besides bodies", step - bodies, 0.3, "ms");

        // Drops the casts of the timing, so that the division by 600 covers the ten minutes only.
        // For the same reason the next measurement has no warm-up.
        casts = 0;
        double garbage = 0;
        // The garbage is measured inside the count of collections, so that one run of ten minutes
        // serves both. Its result is bytes a frame: 6,000 bytes would be 300 KB a second.
        int collections = Measure.FullCollections(() => garbage = Measure.Garbage(host.Frame, runs: TenMinutes, warmUp: 0));
        report.AtLeast("casts a second", casts / 600.0, 20, "");
        report.AtMost("garbage a second", garbage * StepsASecond / 1000, 300, "KB");
        report.AtMost("full collections in ten minutes", collections, 0, "");
    }

    /// <param name="isThinking">False leaves nothing of the enemies but their bodies.</param>
    private static Host Start(bool isThinking)
    {
        Host host = Startup.Start(new HostOptions { Seed = 1 });
        // A floor and two walls shut the battle in. The enemies start from -7 to 6.57 across,
        // between the walls at -8.5 and 8.5.
        AddWall(0, -0.5f, 22, 1);
        AddWall(-8.5f, 6, 1, 12);
        AddWall(8.5f, 6, 1, 12);
        Camera.Main.Teleport(new Vector2(0, 3.2f));

        Character hero = Actors.Spawn(HeroTemplates.AddressOf(EHero.NormalHero), Vector2.Zero, HeroFactory.GetHeroStat(EHero.NormalHero, 0, 0));
        hero.IsVulnerable = false;
        hero.Locks.Movement.Hold();
        BareBattle.Start(hero);

        EnemyEntity[] kinds = [.. RangeSpawner.Ids.Select(id => DataManager.Base.Enemy.Get(id)!).Where(IsOrdinary)];
        for (int i = 0; i < Count; i++)
        {
            // Goes round the kinds until there are 60 enemies. At least one ordinary kind must
            // exist, or the remainder divides by zero.
            EnemyEntity row = kinds[i % kinds.Length];
            // A base cooldown of 0 takes away the wait between skills, which gives the dense
            // casting that the report asks for.
            IStatGroup stats = EnemyStats.Create(row, level: 1).SetBaseValue(StatKey.Cooldown, 0);
            Character enemy = Actors.SpawnEnemy(row, stats, new Vector2(i * 0.23f - 7, row.MonsterTags.Contains(ETag.EnemyFly) ? 4 : 0));
            if (isThinking)
                enemy.StartBehaviours();
            else
                enemy.Object.FindAllBelow<Component>().ForEach(part => part.IsOn = part is Body or Collider);
        }

        return host;
    }

    /// <summary>
    /// Leaves out bosses, mini-bosses and rows without base damage.
    /// </summary>
    private static bool IsOrdinary(EnemyEntity row) => !row.IsBoss && !row.MonsterTags.Contains(ETag.MiniBoss) && row.BaseDmg > 0;

    private static void AddWall(float x, float y, float width, float height) => Scenes.Current.Add(new SceneObject("Ground")
    {
        Layer = LayerId.Ground,
        LocalPosition = new Vector2(x, y),
        Components = [new BoxCollider(width, height)],
    });
}
