using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>
/// Whirlregent: lays rings of bullets around a point, one after another. Each spins for a while, then its bullets break loose and bend
/// towards the hero. The rows of count, radius, spin and start rotation are lists with one value for each ring. The rings
/// go on after a stop; those that still spin go when the caster leaves play.
/// </summary>
public sealed class Enemy11002Skill1Task : RangeShotCircleBulletTask
{
    private RingCounter counter = new();

    /// <summary>Degrees.</summary>
    public ValueConfigSearch StartRotateCircle { get; } = new("[{0}]CircleStartRotation");

    /// <summary>The radii.</summary>
    public ValueConfigSearch StartSpaceBulletInCircle { get; } = new("[{0}]CircleRadius");

    /// <summary>Seconds for which a ring spins.</summary>
    public ValueConfigSearch WaitForRelease { get; } = new("[{0}]CircleWait");

    private ValueConfigSearch[] Lists => [CircleNumberBullet, StartSpaceBulletInCircle, CircleRotationSpeed, StartRotateCircle];

    public override void Check(SkillCheck check)
    {
        base.Check(check);
        foreach (ValueConfigSearch list in Lists)
            check.ListLength(list, CircleNumber);
    }

    protected override async Task Attack()
    {
        counter = new RingCounter();
        await StartAnimation().UntilOver();
    }

    protected override void OnAttack()
    {
        SpawnVFXMuzzle(Pos.On(Caster));
        ReleaseCircle();
    }

    protected override void ReleaseCircle() => HandToCaster(LayRings(counter));

    /// <summary>The bullet rests on its ring until the ring lets it go.</summary>
    protected override void OnCreate(BulletSimpleDamageObject bullet)
    {
        Bullet.Arm(bullet, Caster);
        bullet.Movement.IsActive = false;
    }

    private static void BreakLoose(CirclePatternBulletSpawner ring)
    {
        ring.Rotate.PauseRotate();
        foreach (BulletSimpleDamageObject bullet in ring.Items)
        {
            bullet.Movement.SetDirection(bullet.Object.Up);
            bullet.Movement.IsActive = true;
            bullet.Play();
        }
    }

    private async Task LayRings(RingCounter cast)
    {
        for (int i = 0; i < CircleNumber.IntFor(Caster) && Lists.All(list => cast.Next < list.ListFor(Caster).Count); i++)
        {
            Caster.SkillWork.Run(Spin(CreateRing(cast.Next++).Ref()));
            await Caster.SkillWork.Wait(CircleDelay.For(Caster));
        }

        if (cast == counter)
            CompleteNow();
    }

    private CirclePatternBulletSpawner CreateRing(int index)
    {
        CirclePatternBulletSpawner ring = SkillBullet.Place<CirclePatternBulletSpawner>(CirclePrefab, Pos.On(Caster));
        ring.SetCaster(Caster);
        ring.SpawnItem((int)CircleNumberBullet.ListFor(Caster)[index], 1, OnCreate);
        ring.UpdateRadius(StartSpaceBulletInCircle.ListFor(Caster)[index]);
        ring.Movement.Speed = SkillBullet.SpeedOf(Caster, CircleVelocity.For(Caster));
        ring.Rotate.Speed = new Stat(CircleRotationSpeed.ListFor(Caster)[index]);
        ring.Rotation = StartRotateCircle.ListFor(Caster)[index];
        ring.Play();
        return ring;
    }

    private async Task Spin(Ref<CirclePatternBulletSpawner> ring)
    {
        try
        {
            await Caster.SkillWork.Wait(WaitForRelease.For(Caster));
        }
        catch (OperationCanceledException)
        {
            ring.Value?.Object.SetActive(false);
            throw;
        }

        if (ring.Value is { } spinning)
            BreakLoose(spinning);
    }

    /// <summary>Each cast counts its own rings, so that rings still to come from a stopped cast leave the next one alone.</summary>
    private sealed class RingCounter
    {
        public int Next { get; set; }
    }
}
