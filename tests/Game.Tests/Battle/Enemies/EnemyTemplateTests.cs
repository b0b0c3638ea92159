using System.Numerics;
using Content.Tables;
using Engine;
using Game.App;
using Game.Battle;
using Game.Data;
using Play;

namespace Game.Tests;

public sealed class EnemyTemplateTests : IDisposable
{
    private readonly Duel duel = new();

    public static TheoryData<string> Ids
    {
        get
        {
            using Host host = Startup.Start();
            return [.. host.Templates.Addresses.Where(address => address.StartsWith("Enemy/", StringComparison.Ordinal)).Select(address => address["Enemy/".Length..])];
        }
    }

    public void Dispose() => duel.Dispose();

    [Theory]
    [MemberData(nameof(Ids))]
    public void Every_enemy_can_be_built_run_and_killed_and_drops_coins(string id)
    {
        Character enemy = Spawn(id);
        duel.Host.Run(5.5);
        bool isReported = false;
        enemy.OnActorDie += () => isReported = true;

        duel.RunUntil(() => enemy is { IsVulnerable: true, Locks.Damage.IsHeld: false });
        enemy.Stats.RemoveStat(StatKey.Revive);
        duel.Kill(enemy);
        duel.RunUntil(() => duel.InUse(CollectableCoin.Address).Count > 0);
        duel.RunUntil(() => isReported && !enemy.Object.IsActiveInScene);

        Assert.DoesNotContain(duel.Host.Log.Lines, line => line.Level != LogLevel.Info);
    }

    /// <summary>The last frost takes all speed.</summary>
    [Theory]
    [MemberData(nameof(Ids))]
    public void Every_enemy_moves_as_its_stats_say_with_each_status_and_after_it(string id)
    {
        Character enemy = Spawn(id);
        duel.Hero.Locks.Movement.Hold();
        enemy.SkillEngine.Lock = true;
        StatWatch watch = new();
        Run(seconds: 2);

        (EStatus Status, float Slow)[] trials = [.. Enum.GetValues<EStatus>().Select(static status => (status, -0.5f)), (EStatus.Freeze, -1)];
        foreach ((EStatus status, float slow) in trials.Where(static trial => trial.Status != EStatus.None))
        {
            BaseStatus? added = enemy.StatusEngine.AddStatus(duel.Hero, status, this);
            added?.SetDuration(1.5f);
            (added as StatStatus)?.AddFreezeStat([new AttributeStatModifier(StatKey.SpeedMove, new StatModifier(EStatMod.PercentAdd, slow))]);
            Run(seconds: 3);
        }

        Assert.Empty(watch.Found);

        void Run(double seconds) => duel.Host.RunUntil(() =>
        {
            watch.Watch(enemy);
            return false;
        }, seconds);
    }

    [Fact]
    public void The_content_check_names_what_an_enemy_lacks()
    {
        EnemyTemplate broken = EnemyFamilies.Shooter(new("Logback", 1, 1), new AttackWarning()) with
        {
            Animation = new() { RunAnim = "gallop", AttackAnim = "idle" },
            Weapon = new EnemyRangeShooter(),
            Skills = [new MultiTaskSkill(0) { Steps = [] }, new MultiTaskSkill(0) { Steps = [new SweepPointTask(new("Point"), 0, 90) { Speed = 0 }] }],
            Behaviours = [new SpawnAllyOnDead { SpawnId = "Nobody", Total = new("[{0}]SplitCount") }],
        };
        duel.Host.Templates.Add("Enemy/Broken", broken.Build);

        string[] problems = [.. EnemyCheck.ProblemsOf(duel.Host.Templates.Create("Enemy/Broken"))];
        string[] expected = ["used twice", "no row", "[Broken]Warning", "[Broken]TurnTime", "[Broken]SplitCount", "Nobody", "turning speed", "gallop", "attack_tracking"];
        Assert.All(expected, text => Assert.Single(problems, line => line.Contains(text)));
    }

    [Fact]
    public void A_spawned_enemy_has_the_stats_tags_and_size_of_its_row_at_its_level()
    {
        Character enemy = duel.Spawn("Enemy17", 30, level: 10);

        Assert.Equal((800 + 160 * 10, 50 + 5 * 10), (enemy.GetHealthPoint(), enemy.GetStatValue(StatKey.Dmg)));
        Assert.True(enemy.Tagger.HasTags(ETag.Enemy, ETag.Elite));
        Assert.Equal(new Vector2(1.35f), enemy.Object.LocalScale);
    }

    /// <summary>In front of a hero who cannot be hurt.</summary>
    private Character Spawn(string id)
    {
        Scenes.Current.Add(Enemy11003_TangledRootPack.Create(MapFiles.Get("BriarThrone")));
        duel.Hero.Locks.Damage.Hold();
        return duel.Spawn(id, 6, DataManager.Base.Enemy.Get(id)!.MonsterTags.Contains(ETag.EnemyFly) ? 3 : 0);
    }
}
