/*
 * Casts shooting steps and checks the number, angle, speed and timing of their bullets and what
 * they do to the hero. Shots names a factory for each variant that the angle test goes through,
 * and the other tests build their steps in place. stage.Flying lists the objects in flight, for a
 * given template or for the plain ball, and is read after the stage has run for some time or until
 * a condition holds. Slow bullets matter where they are counted late, since fast ones could be
 * gone by then.
 */
using System.Numerics;
using Engine;
using Game.Battle;
using Game.Data;
using Viewer;
using static Game.Tests.SkillStage;

namespace Game.Tests;

public sealed class ShotStepTests : IDisposable
{
    /// <summary>
    /// Attributes accept only constants, so the cases pass a name and look up the step here.
    /// Factories give each case a step of its own, with no state from an earlier cast.
    /// </summary>
    private static readonly Dictionary<string, Func<BaseTask>> Shots = new()
    {
        ["burst"] = () => new RangeShotTask { Bullet = Ball(), BulletNumber = 3, BulletDelayBtwShot = 0.1f },
        ["burst of 0"] = () => new RangeShotTask { Bullet = Ball(), BulletNumber = 0, RunOnStart = true },
        ["spread"] = () => new SpreadShotBulletTask { Bullet = Ball(), BulletNumber = 4, RunOnStart = true },
        ["drop"] = () => new DropObjectTask { Bullet = Ball() },
        ["replay"] = () => new RangeShotOverwriteAnimation { Bullet = Ball(), BulletNumber = 3 },
        ["replay of 0"] = () => new RangeShotOverwriteAnimation { Bullet = Ball(), BulletNumber = 0 },
        ["cone"] = () => new RangeShotConeSide { Bullet = Ball(), BulletNumber = 4, AngleBtwBulletCone = 15 },
        ["fan"] = () => new SkillTaskShotBulletAmount { Bullet = Ball(), AmountBullet = 1, Angle = 10 },
        ["two"] = () => new Enemy26SkillTask { Bullet = Ball(), Bullet2Angle = 20 },
        ["no room to scatter"] = () => new Enemy27SkillTask { Bullet = Ball(), NumberBullet = 2, DelayShot = 0.1f, AngleZone = 5, MinAngleBullet = 6 },
        ["volleys"] = () => new Enemy18SkillTask { Bullet = Ball(), NumberOfBulletSide = 1, AngleOffsetBullet = 20, NumberOfAttack = 2, TimeDelayEachShot = 1 },
    };

    private readonly SkillStage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// The hero lies at 180 degrees. The cone's 4 come in pairs around a middle shot, 15 and then
    /// 30 to each side, which makes 5. The fan's amount counts one side, so 1 gives 3 shots. The
    /// spread ignores the aim and divides the circle, 360 / 4 = 90. With a number of 0 the burst
    /// still fires once, while the replay fires nothing.
    /// </summary>
    [Theory]
    [InlineData("burst", "180 180 180")]
    [InlineData("burst of 0", "180")]
    [InlineData("spread", "0 90 180 270")]
    [InlineData("drop", "180")]
    [InlineData("replay", "180 180 180")]
    [InlineData("replay of 0", "")]
    [InlineData("cone", "180 195 165 210 150")]
    [InlineData("fan", "170 180 190")]
    [InlineData("two", "180 200")]
    [InlineData("no room to scatter", "180 180")]
    [InlineData("volleys", "180 160 160 200 200 180 160 160 200 200")]
    public void Shots_leave_at_their_angles_and_each_passes_PreFire(string shot, string angles)
    {
        // Does two jobs. Bullets slowed to 0.01 hardly move and are still in flight when they are
        // counted, and the changed speed proves that each has passed through the event.
        Messenger.AddListener(EventKey.PreFire, (_, _, modifiers) => modifiers.Speed.AddModifier(new StatModifier(EStatMod.Percent, 0.01f)));
        Character caster = stage.Add(StepCasters.Flyer(Shots[shot]()));
        Level(caster);
        caster.SkillEngine.CastSkill(0);

        stage.Finish(caster);
        stage.Host.Frame();
        // Brings negative and full turns into 0 to 359: -160 becomes 200 and 360 becomes 0. The
        // comparison also depends on the order in which the bullets are listed.
        Assert.Equal(angles, string.Join(' ', stage.Flying().Select(bullet => (MathF.Round(bullet.Rotation) + 360) % 360)));
        Assert.All(stage.Flying(), bullet => Assert.Equal(0.01f, bullet.Get<IMove>().Speed!.Value, 0.0001f));
    }

    [Fact]
    public void Bullet_leaves_at_the_animations_event_and_deals_its_share_of_the_casters_damage()
    {
        Character caster = stage.Cast(new SkillTaskShotBullet { Bullet = Ball(10) with { BulletDmg = 1.5f } });
        float health = stage.Hero.GetHealthPoint();
        int atEvent = -1;
        // The bullet must exist by the time this handler runs. A shot put off to the next frame
        // would leave 0 here, and no event at all would leave -1.
        caster.AnimationHandler!.OnTriggerEvent += _ => atEvent = stage.Flying().Count;

        stage.RunUntil(() => stage.Flying().Count > 0);
        Assert.Equal(1, atEvent);
        stage.RunUntil(() => stage.Flying().Count == 0);
        // The loss of 30 is 1.5 times a caster's damage of 20.
        Assert.Equal(health - 30, stage.Hero.GetHealthPoint());
    }

    /// <summary>
    /// A stop lets the burst complete its 5 shots. Death ends it and leaves one ball fewer than the
    /// 2 counted before, because the newest is still held back by its release delay and is lost
    /// with the caster.
    /// </summary>
    [Theory]
    [InlineData(false, 5)]
    [InlineData(true, 1)]
    public void Burst_outlives_a_stop_but_not_its_caster(bool dies, int bullets)
    {
        Character caster = stage.Cast(new RangeShotTask { Bullet = Ball(), BulletNumber = 5, RunOnStart = true, BulletDelayRelease = 0.15f });
        stage.RunUntil(() => stage.Flying().Count == 2);

        caster.SkillEngine.CancelAllSkill();
        if (dies)
            caster.Dead();
        // Long enough for the three remaining shots of the burst.
        stage.Host.Run(1.5);
        Assert.Equal(bullets, stage.Flying().Count);
    }

    /// <summary>
    /// A duration of 2 holds four intervals of 0.5, with no extra leaf at the very end. An interval
    /// longer than the duration still gives one leaf, since an interval that has begun counts.
    /// </summary>
    [Theory]
    [InlineData(2, 0.5f, 4)]
    [InlineData(0.5f, 2, 1)]
    public void Spin_shoots_one_leaf_in_each_interval_and_can_take_them_back(float duration, float interval, int leaves)
    {
        SceneObject muzzle = Scenes.Current.Add(new SceneObject { LocalPosition = new Vector2(0, 6) });
        Boss20Skill3Task spin = new() { Leaf = Ball(), RunOnStart = true, PosSpawn = muzzle, DurationSkill = duration, TimeBtwShootLeaf = interval };
        stage.Finish(stage.Cast(spin));
        Assert.Equal(leaves, stage.Flying().Count);

        // The cast is already over, so the step has to remember its leaves beyond its own end.
        spin.DestroyAllLeafAvailable();
        stage.Host.Frame();
        Assert.Empty(stage.Flying());
    }

    [Fact]
    public void Scattered_bullets_keep_between_the_least_deviation_and_the_zone()
    {
        Character caster = stage.Add(StepCasters.Flyer(
            new RangeShotTask { Bullet = Ball(), RunOnStart = true, BulletNumber = 20, BulletDelayBtwShot = 0, BulletAngleZone = 10, BulletAngleOffset = 5 }));
        Level(caster);
        caster.SkillEngine.CastSkill(0);
        stage.Finish(caster);

        // Bullets stray from 180 by at least 5 and at most 10 degrees, to either side. Taking the
        // absolute value folds -175 onto 175, so both sides fall between 170 and 175.
        Assert.All(stage.Flying(), bullet => Assert.InRange(MathF.Abs(bullet.Rotation), 169.9f, 175.1f));
        // Both signs must occur, which means that bullets strayed to both sides of the aim. With
        // 20 bullets this hardly depends on luck.
        Assert.Equal(2, stage.Flying().DistinctBy(bullet => MathF.Sign(bullet.Rotation)).Count());
    }

    [Fact]
    public void Thrown_bullet_lands_on_the_hero()
    {
        float health = stage.Hero.GetHealthPoint();
        stage.Cast(new RangeThrowBulletTask { Bullet = new(EnemyShots.ThrownBall) { BulletVelocity = 2 } });

        // There is no assertion, so the test rests on this wait failing if the hero is not hurt in
        // time.
        stage.RunUntil(() => stage.Hero.GetHealthPoint() < health);
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 3)]
    public void Rings_repeat_only_when_the_step_does_not_end_with_its_animation(bool endsWithAnimation, int rings)
    {
        Character caster = stage.Cast(StepCasters.Flyer(new RangeShotCircleBulletTask
        {
            CirclePrefab = EnemyShots.Ring,
            Bullet = new() { BulletVelocity = 0.1f },
            SkillDependencySkill = endsWithAnimation,
            CircleNumber = 3,
            CircleNumberBullet = 8,
            CircleDelay = 1,
        }));

        // With the flag set the step ends with its animation after one ring, whatever CircleNumber
        // says. Without it all three rings appear, and each has its 8 bullets as children.
        stage.Finish(caster);
        Assert.Equal(Enumerable.Repeat(8, rings), stage.Flying(EnemyShots.Ring).Select(ring => ring.Children.Count));
    }

    [Fact]
    public void Poison_that_misses_leaves_a_puddle_on_the_ground_which_poisons_the_hero()
    {
        stage.Cast(StepSamples.All["Poison"]());
        stage.RunUntil(() => stage.Flying(EnemyShots.PoisonBall).Count > 0);
        // The ball is already on its way to the old place, so moving the hero now makes it miss.
        stage.Hero.SetPosition(new Vector2(8, 0));

        stage.RunUntil(() => stage.Flying(EnemyShots.Puddle).Count > 0);
        SceneObject puddle = stage.Flying(EnemyShots.Puddle)[0];
        // The puddle has to lie flat at ground height, whatever height and angle the ball had on
        // impact.
        Assert.Equal(0, puddle.Position.Y, 0.01f);
        Assert.Equal(0, puddle.Rotation, 0.01f);
        stage.Hero.SetPosition(puddle.Position);
        stage.RunUntil(stage.Hero.StatusEngine.HasStatus<PoisonStatus>, seconds: 1);
    }

    [Fact]
    public void Laser_column_leaves_one_gap_and_its_clean_up_spares_the_next_cast()
    {
        Character caster = stage.Cast(StepSamples.All["LaserColumn"]());
        stage.Host.Run(0.3);
        caster.SkillEngine.CancelAllSkill();
        // No frame has run since the cancelling, so the lines have to vanish within that call.
        Assert.Empty(stage.Flying(AimLine.Address));
        caster.SkillEngine.CastSkill(0);

        // The one eye without a line marks the gap. A clean-up of the first cast that ran late and
        // caught the second would lower these counts.
        stage.Host.Run(0.7);
        Assert.Equal((4, 3), (stage.Flying(EnemyShots.LaserEye).Count, stage.Flying(AimLine.Address).Count));
        // Now the lasers are on, and the eye in the gap must have stayed off.
        stage.Host.Run(0.7);
        Assert.Equal(3, stage.Flying(EnemyShots.LaserEye).Count(eye => eye.Get<LaserEye>().IsActivated));
    }

    [Fact]
    public void Aim_line_follows_the_hero_and_then_stays()
    {
        stage.Cast(StepCasters.Gunner(new ActorAimTask { AimTime = 0.5f, TotalTime = 2 }));
        // Just past the aim time of 0.5 and well before the total of 2, so the line exists but no
        // longer follows.
        stage.Host.Run(0.6);
        AimLine line = stage.Flying(AimLine.Address)[0].Get<AimLine>();
        Assert.Equal(stage.Hero.Position.X, line.End.X, 0.8f);

        stage.Hero.SetPosition(new Vector2(8, 0));
        stage.Host.Run(0.2);
        // Following the hero to 8 would have carried the end far to the right.
        Assert.True(line.End.X < -9);
    }

    /// <summary>
    /// The walk stops two units from the hero, so a reach of 2 gets to it and a reach of 1 does
    /// not.
    /// </summary>
    [Theory]
    [InlineData(2, true)]
    [InlineData(1, false)]
    public void Melee_strike_hurts_within_its_reach(float reach, bool hurts)
    {
        float health = stage.Hero.GetHealthPoint();
        stage.Finish(stage.Cast(new MoveToTargetTask(), new ActorMeleeSkillTask { HitRange = reach }));

        Assert.Equal(hurts, stage.Hero.GetHealthPoint() < health);
    }

    /// <summary>Puts a flyer's middle level with the hero's, so that the aim is 180 degrees.</summary>
    private void Level(Character caster) => caster.SetPosition(caster.Position + new Vector2(0, stage.Hero.GetMidPos().Y - caster.GetMidPos().Y));
}
