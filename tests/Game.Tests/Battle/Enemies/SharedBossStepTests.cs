using System.Numerics;
using Engine;
using Game.Battle;
using Game.Data;
using Viewer;

namespace Game.Tests;

/// <summary>The ring, the lob and the chaser that several worlds use.</summary>
public sealed class SharedBossStepTests : IDisposable
{
    private readonly Duel duel = new();

    public SharedBossStepTests() => duel.Hero.Locks.Damage.Hold();

    public void Dispose() => duel.Dispose();

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, -90)]
    public void The_mark_of_a_lob_lies_flat_where_the_bullet_ends(bool hasWall, float angle)
    {
        duel.Hero.SetPosition(new Vector2(-3, 0));
        duel.Spawn(StepCasters.Walker(new Boss_3_3_Skill2Task { Bullet = new(EnemyShots.ThrownBall) { BulletVelocity = 2.5f } }), 6).SetBaseStat(StatKey.SpeedMove, 0);
        if (hasWall)
            duel.Arena.AddGround(1, 5, 1, 8);

        duel.RunUntil(() => duel.InUse(LandingMark.Address).Count == 1);
        (SceneObject mark, SceneObject bullet) = (duel.InUse(LandingMark.Address)[0], duel.InUse(EnemyShots.ThrownBall)[0]);
        (Vector2 place, Vector2 last) = (mark.Position, bullet.Position);
        Assert.Equal(angle, mark.Rotation, 0.1f);

        duel.Hero.SetPosition(new Vector2(-8, 0));
        for (int step = 0; step < 500 && bullet.IsActive; step++)
        {
            last = bullet.Position;
            duel.Host.Run(TimeKeeper.Step);
        }

        Assert.InRange(Vector2.Distance(place, last), 0, 0.7f);
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void A_ball_that_touches_the_floor_leaves_its_ring_if_it_has_contacts_left(int contacts, bool fliesOn)
    {
        CirclePatternBulletSpawner ring = RollRing(contacts);

        bool hasShed = duel.Host.RunUntil(() => ring.Items.Any(ball => Vector2.Distance(ball.Position, ring.Position) > 2.5f && ball.Position.Y > 1), 4);

        Assert.Equal(fliesOn, hasShed);
    }

    [Fact]
    public void No_ball_of_a_ring_sinks_into_the_floor()
    {
        CirclePatternBulletSpawner ring = RollRing(contacts: 4);

        float lowest = 0;
        for (int step = 0; step < 250; step++)
        {
            duel.Host.Frame();
            foreach (BulletSimpleDamageObject ball in ring.Items.Where(static ball => ball.IsEnabled))
                lowest = MathF.Min(lowest, ball.Position.Y);
        }

        Assert.InRange(lowest, -0.2f, 0);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(0.02f, true)]
    public void A_chaser_turns_after_a_hero_who_has_moved(float rate, bool turns)
    {
        duel.Spawn(StepCasters.Walker(new Boss_4_1_SkillTask { Bullet = new(EnemyShots.Ball) { BulletVelocity = 3 }, ChaseRate = rate }), 7);
        duel.RunUntil(() => duel.InUse(EnemyShots.Ball).Count == 1);
        SceneObject bullet = duel.InUse(EnemyShots.Ball)[0];

        using IDisposable hanging = duel.Hero.Locks.Body.Hold();
        duel.Hero.SetPosition(new Vector2(2, 6));
        duel.Host.Run(1.2);

        Assert.Equal(turns, bullet.Position.Y > 2);
    }

    private CirclePatternBulletSpawner RollRing(int contacts)
    {
        duel.Spawn(StepCasters.Flyer(new Boss_3_2_SkillTask
        {
            CircleTemplate = BossObjects.SheddingRing,
            Bullet = new() { BulletReflect = contacts },
            CircleVelocity = 4,
            CircleBulletDistanceFromCenter = 1.4f,
            CircleAmountBullet = 8,
            CircleRotateSpeed = 90,
        }), 7, 4);
        duel.RunUntil(() => duel.InUse(BossObjects.SheddingRing).Count == 1);
        return duel.InUse(BossObjects.SheddingRing)[0].Get<CirclePatternBulletSpawner>();
    }
}
