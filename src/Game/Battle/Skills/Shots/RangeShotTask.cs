using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>
/// Fires a burst at the target at each attack event. A burst belongs to the caster: it goes on when the step ends or the
/// skill is stopped.
/// </summary>
public class RangeShotTask : AnimatedAttackTask
{
    private Task burst = Task.CompletedTask;
    private Vector2? originTrackingBone;

    public RangeShotTask() => TrackAnimation = 5;

    public required SkillBullet Bullet { get; init; }

    public ShotPoint Pos { get; init; }

    /// <summary>Fires at once without an animation, and completes with the burst.</summary>
    public bool RunOnStart { get; init; }

    /// <summary>Bullets in a burst; 0 counts as 1.</summary>
    public ValueConfigSearch BulletNumber { get; init; } = new("[{0}]BulletNumber", 1);

    public ValueConfigSearch BulletDelayBtwShot { get; init; } = new("[{0}]BulletDelayBtwShot", 0.2f);

    /// <summary>Seconds for which a bullet stands before it flies.</summary>
    public ValueConfigSearch BulletDelayRelease { get; init; } = 0;

    /// <summary>Degrees to either side of the target within which a shot deviates; 0 for none.</summary>
    public ValueConfigSearch BulletAngleZone { get; init; } = new("[{0}]BulletAngleZone", 0);

    /// <summary>The smallest deviation.</summary>
    public ValueConfigSearch BulletAngleOffset { get; init; } = new("[{0}]BulletAngleOffset", 0);

    /// <summary>False leaves each bullet turned as its template is.</summary>
    public bool BulletIsFocusTarget { get; init; } = true;

    /// <summary>False sends every bullet at <see cref="StartAngle"/>.</summary>
    public bool IsCheckAngleToPlayer { get; init; } = true;

    /// <summary>Follows the target while the step runs.</summary>
    public SceneObject? TargetTrackingBone { get; init; }

    /// <summary>Called at each attack, before the burst.</summary>
    public Action? EventShoot { get; init; }

    /// <summary>The angle to the target when the step began.</summary>
    protected float StartAngle { get; private set; }

    protected int BulletCount => BulletNumber.IntFor(Caster) is not 0 and int count ? count : 1;

    /// <summary>What a burst aims at.</summary>
    protected ITarget? BurstTarget => GetNearest() ?? MainActor;

    public override void Check(SkillCheck check)
    {
        if (RunOnStart)
            check.Template(VFX_Name);
        else
            base.Check(check);
    }

    protected override Task Act()
    {
        if (MainActor == null || !TryGetTarget(out _))
            return Task.CompletedTask;

        StartAngle = GetAngleToTarget();
        if (TargetTrackingBone is { } bone)
            Run(Track(bone));
        return RunOnStart ? AttackAtOnce() : Attack();
    }

    /// <summary>The attack when <see cref="RunOnStart"/> is set.</summary>
    protected virtual Task AttackAtOnce()
    {
        OnAttackTracking(Pos);
        return Join(burst);
    }

    protected override void OnAttack()
    {
        if (TryGetTarget(out _))
            OnAttackTracking(Pos);
        else
            CompleteNow();
    }

    /// <summary>One attack.</summary>
    protected virtual void OnAttackTracking(ShotPoint pos)
    {
        EventShoot?.Invoke();
        ReleaseBullet(pos);
    }

    /// <summary>Starts a burst.</summary>
    protected virtual void ReleaseBullet(ShotPoint pos)
    {
        if (BurstTarget is { } target)
            burst = HandToCaster(Shot(pos, target));
    }

    /// <summary>One burst. It waits through <see cref="WaitBetweenShots"/>, never through the step.</summary>
    protected virtual async Task Shot(ShotPoint pos, ITarget target)
    {
        for (int i = 0; i < BulletCount; i++)
        {
            ShotPoint point = GetPosToTarget();
            ReleaseBullet(point, GameUtility.GetAngle(point.On(Caster), target.GetMidPos()));
            await WaitBetweenShots();
        }
    }

    /// <summary>One bullet. It is returned before it moves.</summary>
    protected virtual BulletSimpleDamageObject ReleaseBullet(ShotPoint pos, float angle)
    {
        Vector2 position = pos.On(Caster);
        SpawnVFXMuzzle(position);
        if (BulletAngleZone.For(Caster) is not 0 and float zone)
        {
            float room = zone - MathF.Abs(angle - GetAngleToTarget());
            angle += ShotSpread.Draw(BulletAngleOffset.For(Caster), zone + ShotSpread.Reach, room) ?? 0;
        }

        BulletSimpleDamageObject bullet = Bullet.Spawn(Caster, position, !BulletIsFocusTarget ? null : IsCheckAngleToPlayer ? angle : StartAngle);
        HandToCaster(DelayRelease(bullet, BulletDelayRelease.For(Caster)));
        return bullet;
    }

    /// <summary>Plays a placed bullet after a delay. If the caster leaves play before, the bullet goes back to its pool.</summary>
    protected virtual async Task DelayRelease(BulletSimpleDamageObject bullet, float delay)
    {
        Ref<BulletSimpleDamageObject> waiting = bullet.Ref();
        SkillBullet.Hold(bullet);
        try
        {
            await Caster.SkillWork.Wait(delay);
            waiting.Value?.Play();
            waiting = default;
        }
        finally
        {
            waiting.Value?.Object.SetActive(false);
        }
    }

    /// <summary>Where the next bullet of a burst leaves.</summary>
    protected virtual ShotPoint GetPosToTarget() => Pos;

    protected float GetAngleToTarget() => GetAngleToTarget(Pos.On(Caster));

    protected FlowWait WaitBetweenShots() => Caster.SkillWork.Wait(BulletDelayBtwShot.For(Caster));

    private async Task Track(SceneObject bone)
    {
        Vector2 origin = originTrackingBone ??= bone.LocalPosition;
        while (true)
        {
            if (GetNearest() is { } target)
                bone.Position = target.GetMidPos();
            else
                bone.LocalPosition = origin;
            await NextStep();
        }
    }
}
