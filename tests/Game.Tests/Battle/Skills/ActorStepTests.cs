/*
 * Casts steps that move, lock, hide, pause or summon actors and checks how long their effects last
 * and what is undone afterwards. stage.Cast adds a caster and starts its skill at once, while
 * stage.Add leaves the start to the test, for setup that has to come first. Simulated time then
 * moves on by a fixed amount or until a condition holds, and the caster, the hero and the spawner
 * are read.
 */
using System.Numerics;
using Engine;
using Game.Battle;
using Game.Data;
using Viewer;

namespace Game.Tests;

public sealed class ActorStepTests : IDisposable
{
    private readonly SkillStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Body_and_gun_stay_locked_until_the_last_holder_lets_go_and_the_body_gets_its_own_kind_back()
    {
        Character caster = stage.Add(StepCasters.Gunner(new ActorHoverTask(1.5f)));
        // A hover that put back some fixed kind, and not the one it found, would fail the last
        // check.
        caster.GetBody().Kind = BodyKind.Static;
        caster.StatusEngine.AddStatus(stage.Hero, EStatus.FreezeControl, "first")!.SetDuration(0.5f);
        caster.StatusEngine.AddStatus(stage.Hero, EStatus.FreezeControl, "second")!.SetDuration(1);
        caster.SkillEngine.CastSkill(0);
        (BodyKind, bool, bool) State() => (caster.GetBody().Kind, caster.MoveHandler!.Locked, caster.AttackHandler!.IsActive);

        // At 0.7 the first freeze has ended but the second still locks. At 1.2 both are gone while
        // the hover of 1.5 keeps the body kinematic. At 1.7 the hover is over too and the body is
        // static again.
        stage.Host.Run(0.7);
        Assert.Equal((BodyKind.Kinematic, true, false), State());
        stage.Host.Run(0.5);
        Assert.Equal((BodyKind.Kinematic, false, true), State());
        stage.Host.Run(0.5);
        Assert.Equal((BodyKind.Static, false, true), State());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Flags_outlast_a_cast_that_ends_by_itself_but_not_one_that_is_cut_short(bool isCutShort)
    {
        Character caster = stage.Cast(
            new ActorLockMovementTask(true), new ActorSetSilentTask(true), new ActorHideTask { Seconds = 1 }, new ActorPauseTask(), new WaitTask(0.5f));
        // The cast is still running at this point, so cancelling it now cuts it short.
        stage.Host.Run(0.3);
        if (isCutShort)
            caster.SkillEngine.CancelAllSkill();

        stage.Host.Run(1);
        // IsActivated is negated so that true means the effect still holds in all five places.
        Assert.All(
            [caster.MoveHandler!.Locked, caster.IsSilent, caster.Tagger.HasTag(ETag.Immune), caster.Tagger.HasTag(ETag.Stun), !caster.IsActivated],
            flag => Assert.Equal(!isCutShort, flag));
    }

    [Fact]
    public void Caster_hangs_in_the_air_until_its_cast_ends()
    {
        Character caster = stage.Cast(StepCasters.Jumper(new ActorJumpInAirStopTask { JumpForce = 3 }, new WaitTask(2)));
        stage.Host.Run(1.5);
        float height = caster.Position.Y;
        stage.Host.Run(1);

        Assert.True(height > 1);
        // Compared without tolerance, because even a slight fall during the second would show that
        // gravity still acts.
        Assert.Equal(height, caster.Position.Y);
        stage.RunUntil(() => caster.Position.Y < 0.01f, seconds: 2);
    }

    /// <summary>
    /// Below x -6 there is ground, so the leap ends at height 0 although its destination is at 3.
    /// At x 60 there is none, and it ends at the given height.
    /// </summary>
    [Theory]
    [InlineData(-6, 0)]
    [InlineData(60, 3)]
    public void Leap_lands_on_the_ground_below_its_destination_or_on_the_destination_without_ground(float x, float landing)
    {
        ActorJumpToTargetTask leap = new() { DurationJump = 1 };
        leap.SetPos(new Vector2(x, 3));
        Character caster = stage.Cast(StepCasters.Jumper(leap));

        stage.RunUntil(() => leap.IsCompleted);
        Assert.True(Vector2.Distance(new Vector2(x, landing), caster.Position) < 0.1f, $"{caster.Position}");
    }

    [Fact]
    public void Charge_turns_back_at_a_wall()
    {
        Character caster = stage.Cast(new ActorChargeAtTargetTask { Duration = 4 });

        // The two waits prove the turn by their order, first fast to the left and then fast to the
        // right. The place is read right after the turn, while the caster is still near the wall.
        stage.RunUntil(() => caster.GetBody().Velocity.X < -5);
        stage.RunUntil(() => caster.GetBody().Velocity.X > 5);
        Assert.True(caster.Position.X < -8);
        Assert.Equal(1, caster.GetFacingDirection());
    }

    [Fact]
    public void Bouncing_rush_that_cannot_move_ends()
    {
        Character caster = stage.Cast(new ActorLockMovementTask(true), new EnemyRushSkillTask { RushVelocity = 5, RushReflectBeforeToTarget = 2 });

        // The locked caster cannot reach a point where the rush would bounce or arrive, so the
        // step has to notice the standstill itself. The move speed must then be the plain 3, with
        // nothing left of the rush's 5.
        stage.Finish(caster, seconds: 1);
        Assert.Equal(3, caster.GetStatValue(StatKey.SpeedMove));
    }

    /// <summary>
    /// Behind a hero at -2.5 an offset of 3 gives -5.5. At -11 the same sum gives -14, which lies
    /// in the wall, so the exit is held back near -11.4.
    /// </summary>
    [Theory]
    [InlineData(-2.5f, -5.5f)]
    [InlineData(-11, -11.4f)]
    public void Teleport_comes_out_behind_the_hero_and_never_in_a_wall(float heroX, float exitX)
    {
        ActorTeleportBehindTargetTask teleport = new() { WaitTime = 0.2f, DelayTime = 0.2f, Offset = 3 };
        Character caster = stage.Add(StepCasters.Walker(teleport));
        stage.Hero.SetPosition(new Vector2(heroX, 0));
        caster.SkillEngine.CastSkill(0);

        // Past the wait of 0.2, when the caster has vanished and not yet come out. It can then be
        // neither focused on nor hit.
        stage.Host.Run(0.5);
        Assert.False(caster.CanFocusOn || caster.GetHit(new DamageSource(stage.Hero, caster, 5, null), null));
        stage.RunUntil(() => teleport.IsCompleted);
        Assert.Equal(exitX, caster.Position.X, 1.1f);
        // The tolerance of 1.1 above is too wide to rule out a place inside the wall, so physics
        // is asked as well.
        Assert.Null(Physics.At(caster.GetMidPos()));
    }

    [Fact]
    public void Slow_time_that_ends_during_its_ramp_gives_the_time_back_even_from_a_hidden_caster()
    {
        Character caster = stage.Cast(new ActorSlowTimeTask { SlowRate = 0, TimeSlow = 5, MoveCurve = Curve.Straight((0, 0), (0.3f, 1)) });
        stage.Host.Run(0.3);
        Assert.InRange(GameTime.TIME_SCALE, 0.01f, 0.9f);

        // This ends the cast in the middle of the ramp. A hidden caster gets no more updates of
        // its own, so the return to 1 must not depend on them.
        caster.SetActive(false);
        stage.Host.Run(3);
        Assert.Equal(1, GameTime.TIME_SCALE);
    }

    [Fact]
    public void Limited_summons_fill_the_free_places_and_die_with_their_summoner()
    {
        Character caster = stage.Add(StepSamples.All["SummonAround"]());
        int CastAndCount()
        {
            caster.SkillEngine.CastSkill(0);
            stage.Host.Run(0.3);
            return stage.Arena.Spawner.Enemies.Count;
        }

        // Each cast offers three minions against a limit of five, so the second adds two and the
        // third none. The tuple is evaluated from left to right, which gives the casts their
        // order.
        Assert.Equal((3, 5, 5), (CastAndCount(), CastAndCount(), CastAndCount()));
        ((Character)stage.Arena.Spawner.Enemies[0]).Dead();
        Assert.Equal(5, CastAndCount());

        caster.Dead();
        stage.Host.Run(0.3);
        Assert.Empty(stage.Arena.Spawner.Enemies);
    }

    [Fact]
    public void Minion_that_arrives_after_its_summoners_death_dies_too()
    {
        Character caster = stage.Cast(new ActorSummonTaskLimit { EnemyId = "Cloverling", MaxMiniEnemies = 1, IsUsePortal = false });
        int deaths = 0;
        ActorBase.OnDie += (_, _) => deaths++;
        stage.Finish(caster);
        // The cast is over but the minion has not arrived, which is the gap this case needs.
        Assert.Empty(stage.Arena.Spawner.Enemies);

        caster.Dead();
        stage.Host.Run(2);
        // The deaths are those of the summoner and the latecomer. An empty list alone would also
        // fit a minion that never came.
        Assert.Equal((2, 0), (deaths, stage.Arena.Spawner.Enemies.Count));
    }
}
