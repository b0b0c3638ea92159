using System.Numerics;
using Game.Battle;
using Game.Core;
using Game.Data;

namespace Game.Tests;

public sealed class World5Tests : IDisposable
{
    private const double Beat = 2;

    private readonly Duel duel = new();

    public void Dispose() => duel.Dispose();

    [Theory]
    [InlineData("Enemy27", 0.3, 1)]
    [InlineData("Enemy27", 1.4, 1)]
    [InlineData("Enemy5", 0.9, 1)]
    [InlineData("EnemySun", 1.7, 2)]
    public void Machines_fire_on_the_same_beat_whenever_they_entered(string id, double enteredAt, int beats)
    {
        duel.Host.Run(enteredAt);
        duel.SpawnStanding(id, 6);

        AssertFirstShotIsOn(Beat * beats);
    }

    [Fact]
    public void The_turret_of_the_vaults_joins_the_beat()
    {
        duel.Host.Run(0.7);
        SceneObject turret = Turret.Create(world: 5);
        turret.Position = new Vector2(5, 0);
        Scenes.Current.Add(turret);
        Messenger.Broadcast(EventKey.GameStart, 0, 0);

        AssertFirstShotIsOn(Beat);
    }

    [Fact]
    public void A_springheel_lands_where_the_hero_stood_when_it_left_the_ground()
    {
        Character springheel = duel.SpawnStanding("Enemy5021", 6);
        duel.RunUntil(() => duel.InUse(LandingMark.Address).Count > 0);
        duel.Hero.SetPosition(new Vector2(-4, 0));
        duel.Host.Run(1.3);

        Assert.Equal(0, springheel.Position.X, 0.3);
        Assert.Empty(duel.Hits);
    }

    [Theory]
    [InlineData(1.0, 2)]
    [InlineData(1.7, 0)]
    public void The_laser_follows_until_its_line_locks_and_then_hits_at_its_rate(double movesAfter, int hits)
    {
        CastLaser();
        duel.Host.Run(movesAfter);
        duel.Hero.SetPosition(new Vector2(12, 0));
        duel.RunUntil(() => duel.InUse(BossObjects.Beam).Count == 1);
        Assert.Empty(duel.InUse(BossObjects.Line));

        duel.RunUntil(() => duel.InUse(BossObjects.Beam).Count == 0, seconds: 1.6);
        Assert.Equal(hits, duel.Hits.Count);
        Assert.All(duel.Hits, hit => Assert.Equal(12, hit.Value, 0.01));
    }

    [Fact]
    public void The_end_of_the_step_leaves_a_laser_alone_that_somebody_else_has_taken_from_the_pool()
    {
        CastLaser();
        duel.RunUntil(() => duel.InUse(BossObjects.Beam).Count == 1);
        SceneObject first = duel.InUse(BossObjects.Beam)[0];
        first.SetActive(false);
        duel.Host.Run(0.1);

        LaserObject second = SkillBullet.Place<LaserObject>(BossObjects.Beam, new Vector2(0, 9));
        second.SetCaster(duel.SpawnStanding("Enemy0", -8));
        second.Play(0, new Stat(1), timeDestroy: 5);
        duel.Host.Run(2);

        Assert.Same(first, Assert.Single(duel.InUse(BossObjects.Beam)));
    }

    private void AssertFirstShotIsOn(double period)
    {
        double? shotAt = null;
        Messenger.AddListener(EventKey.PreFire, (_, _, _) => shotAt ??= Clock.Now);
        duel.RunUntil(() => shotAt != null);

        Assert.InRange(Math.IEEERemainder(shotAt!.Value, period), -0.05, 0.25);
    }

    /// <summary>Returns when the warning line is out.</summary>
    private void CastLaser()
    {
        LaserAttackTask laser = new()
        {
            IdleSkill = "idle",
            LaserSize = 1,
            LaserDmg = 1.2f,
            LaserAimDuration = 1.5f,
            LaserDelay = 0.6f,
            LaserDuration = 1.5f,
            LaserAttackRate = 1,
        };
        EnemyTemplate caster = new(new EnemyBody("Logback", 1.1f, 1.2f), EnemyMinds.SkillsInOrder(0))
        {
            States = [new ActorIdleState(), new ActorCastSkillState()],
            Skills = [new MultiTaskSkill(0) { CooldownSkillValue = 0, Steps = [laser, new ActorClearTracksTask(), new ActorWaitTask(20)] }],
        };

        duel.Spawn(caster, 6);
        duel.RunUntil(() => duel.InUse(BossObjects.Line).Count == 1);
    }
}
