/*
 * Exercises what attacks leave in the scene: bullets, rings, figures, bombs, lasers, puddles and
 * throws. The tests put an object or actor straight into a Duel, advance its host by simulated
 * seconds, then look at the objects still in use or at the recorded hits. xUnit builds a new
 * instance for each case, so the constructor gives it its own duel and caster, and Dispose ends
 * the duel. Cases are therefore independent, but the order of steps inside one matters, since each
 * wait counts from where the last one stopped.
 */
using System.Numerics;
using Engine;
using Game.Battle;
using Game.Data;

namespace Game.Tests;

public sealed class SpawnedObjectTests : IDisposable
{
    private readonly Duel duel = new();
    private readonly Character caster;

    public SpawnedObjectTests() => caster = duel.SpawnStanding("Enemy0", 40);

    public void Dispose() => duel.Dispose();

    [Fact]
    public void A_ring_forgets_the_bullets_that_ended_and_returns_after_the_last()
    {
        SkillBullet bullet = new(EnemyShots.RingBall) { BulletVelocity = 5 };
        CirclePatternBulletSpawner ring = SkillBullet.Place<CirclePatternBulletSpawner>(EnemyShots.Ring, new Vector2(20, 1));
        ExpandingRing.Release(ring, caster, bullet, (4, 0.3f, 5, 0));
        duel.Host.Run(0.5);
        Assert.Equal(3, ring.Items.Count);

        // This bullet comes after one of the ring's has ended. If the ring still held an ended
        // bullet whose object is used again here, Clear would switch off a shot that is no longer
        // the ring's.
        BulletSimpleDamageObject reused = bullet.Release(caster, new Vector2(20, 5), 0);
        ring.Clear();
        Assert.True(reused.Object.IsActiveInScene);

        duel.Host.Run(1.1);
        Assert.Empty(duel.InUse(EnemyShots.Ring));
        Assert.Equal([reused.Object], duel.InUse(EnemyShots.RingBall));
    }

    [Fact]
    public void A_figure_that_is_cut_short_takes_its_standing_bullets_along()
    {
        PatternBulletHellBase star = SkillBullet.Place<PatternBulletHellBase>(EnemyShots.StarOfEight, new Vector2(20, 3));
        star.Prepare(EnemyShots.Ball, caster);
        Assert.Equal(8, duel.InUse(EnemyShots.Ball).Count);

        // Only the figure is switched off. Its eight bullets have not been started yet, so nothing
        // but the figure can take them out of use.
        star.Object.SetActive(false);
        Assert.Empty(duel.InUse(EnemyShots.Ball));
    }

    [Theory]
    [InlineData(false, 4)]
    [InlineData(true, 8)]
    public void A_shot_can_burst_into_a_ring_or_a_figure_where_it_ends(bool isFigure, int count)
    {
        // The burst component must be part of the template, so that the shot already carries it
        // when Release hands it out. Both variants wrap the same plain ball.
        duel.Host.Templates.Add("Test/Burst", () =>
        {
            SceneObject shot = duel.Host.Templates.Create(EnemyShots.Ball);
            if (isFigure)
                shot.Add(new SpawnPatternBulletOnDespawn { PatternPrefab = EnemyShots.StarOfEight, MiniBullet = new(EnemyShots.Burr) { BulletVelocity = 3 } });
            else
                shot.Add(new SpawnCirclePatternBullet { Spawner = EnemyShots.Ring, SpawnAmount = 4, Bullet = new() { BulletVelocity = 3 } });
            return shot;
        }, isReused: true);

        // At -90 degrees the shot falls: from height 2 at speed 8 it needs about a quarter of a
        // second to reach the ground, where the burst starts.
        BulletSimpleDamageObject shot = new SkillBullet("Test/Burst") { BulletVelocity = 8 }.Release(caster, new Vector2(20, 2), -90);
        duel.RunUntil(() => !shot.Object.IsActive);
        Assert.Equal(count, duel.InUse(isFigure ? EnemyShots.Burr : EnemyShots.RingBall).Count);
    }

    [Theory]
    [InlineData(1.5f, 1)]
    [InlineData(2.6f, 0)]
    public void A_bomb_explodes_on_the_ground_and_hurts_within_its_radius(float x, int hits)
    {
        BulletSimpleDamageObject bomb = new SkillBullet(EnemyShots.Bomb) { BulletVelocity = 8 }.Release(caster, new Vector2(x, 3), -90);
        // The radius is set after the release, which is early enough because it matters only at
        // the explosion. With the hero at x = 0, a bomb at 1.5 is inside the radius of 2 and one
        // at 2.6 is outside.
        bomb.Get<IRadiusRequire>().Radius = new Stat(2);

        duel.Host.Run(4);
        Assert.Equal(hits, duel.Hits.Count(hit => hit.Kind == EDamageSource.Effect));
        Assert.Empty(duel.InUse(EnemyShots.Explosion));
    }

    [Theory]
    [InlineData(0, 8, 0, -1, 2)]
    [InlineData(3, 1, 0, 1, 0)]
    public void A_laser_eye_hurts_only_along_its_line_and_only_while_it_fires(float x, float y, float wayX, float wayY, int hits)
    {
        LaserEye eye = SkillBullet.Place<LaserEye>(EnemyShots.LaserEye, new Vector2(x, y));
        eye.SetUp(caster, size: 1, damage: 5, new Vector2(wayX, wayY), length: 10);
        // A whole second passes before Fire, so an eye that hurts while merely aiming would fail
        // here, even in the row where it points down at the hero.
        duel.Host.Run(1);
        Assert.Empty(duel.Hits);

        eye.Fire();
        duel.Host.Run(1.3);
        eye.SetActive(false);
        Assert.Equal(hits, duel.Hits.Count);
        Assert.Empty(duel.InUse(AimLine.Address));
    }

    [Fact]
    public void A_ray_turns_after_its_target_and_ends_at_the_ground()
    {
        BulletSimpleDamageObject ray = new SkillBullet(EnemyShots.Ray) { BulletVelocity = 0 }.Spawn(caster, new Vector2(-5, 5), -90);
        // Hit limit, target and turning rate are set between Spawn and Play, so the ray starts
        // with them in place.
        ray.SetMaxHit(-1);
        ray.Get<LaserTracking>().SetTarget(duel.Hero.GetMidTransform());
        ray.Get<LaserTracking>().SetRotation(new Stat(40));
        ray.Play();

        duel.Host.Run(0.45);
        // From height 5 straight down, the ray is 5 long. A tilt of 4 degrees would already give 5
        // / cos 4° = 5.012, so the tolerance also shows that it has hardly turned yet.
        Assert.Equal(5, ray.Get<LineControlByPoint>().GetLength(), 0.01);
        Assert.Empty(duel.Hits);
        duel.RunUntil(() => duel.Hits.Count > 0, 1.5);
    }

    [Fact]
    public void A_puddle_poisons_the_hero_once_and_leaves_enemies_alone()
    {
        Character other = duel.SpawnStanding("Enemy0", 1.2f);
        PoisonObject puddle = SkillBullet.Place<PoisonObject>(EnemyShots.Puddle, new Vector2(0.5f, 0));
        puddle.Get<InvokeHitByTrigger>().SetIsFullTimeHit(true);
        puddle.SetCaster(caster);
        (puddle.Dmg, puddle.IntervalTime, puddle.Duration) = (new Stat(0.25f), new Stat(1), new Stat(5));
        puddle.Play();

        duel.Host.Run(2.5);
        // An interval of 1 gives two ticks in 2.5 seconds. The hero stays in the puddle
        // throughout, so poison applied anew at each touch would show up as more or larger hits.
        Assert.Equal([10, 10], duel.Hits.Select(hit => hit.Value));
        Assert.False(other.StatusEngine.HasStatus<PoisonStatus>());
    }

    [Theory]
    [InlineData(4, 0, 1)]
    [InlineData(0, 4, 4)]
    public void A_parabolic_throw_arrives_also_straight_up(float x, float y, float highest)
    {
        MoveParabolicPosition mover = Scenes.Current.Add(new SceneObject()).Add(new MoveParabolicPosition());
        mover.Move(new Stat(5), new Vector2(x, y));
        float top = 0;
        // The condition also measures: each evaluation raises top to the highest point so far.
        // Demanding top > 0 keeps the wait from ending before the mover has left the ground.
        duel.RunUntil(() => (top = MathF.Max(top, mover.Position.Y)) > 0 && mover.ReachTarget, 1);

        Assert.Equal(highest, top, 0.21);
    }

    [Fact]
    public void An_explosion_on_death_hurts_the_hero_and_a_timed_actor_is_removed()
    {
        // This tree holds nothing but the check for death, so such an enemy does not attack by
        // itself and any hit comes from the added behaviours.
        EnemyTemplate Still() => new(new EnemyBody("Mossback", 1, 1), new BehaviourTree(new CheckDeadDecision()));
        duel.Spawn(Still() with { Behaviours = [new AttackThenDie { Duration = 0.5f, DelayShoot = 0 }, new ExplodeOnDead { ExplodeRadius = 2 }] }, 2);
        Character timed = duel.Spawn(Still(), 20);
        timed.Object.Add(new ApplyAutoDestroyActor { TimeDestroy = 0.5f });

        duel.Host.Run(1.4);
        Assert.Equal(EDamageSource.Effect, Assert.Single(duel.Hits).Kind);
        duel.RunUntil(() => !timed.Object.IsActive, 0.2);
    }
}
