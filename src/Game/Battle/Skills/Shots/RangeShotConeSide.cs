using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Fires a fan, centred on the target, at each attack event.</summary>
public class RangeShotConeSide : AnimationRequireSkillTask
{
    public required SkillBullet Bullet { get; init; }

    public ShotPoint Pos { get; init; }

    /// <summary>Bullets in the fan; an even number gives one more.</summary>
    public ValueConfigSearch BulletNumber { get; init; } = new("[{0}]BulletNumber");

    /// <summary>Degrees between neighbours.</summary>
    public ValueConfigSearch AngleBtwBulletCone { get; init; } = new("[{0}]AngleBtwBulletCone");

    /// <summary>False leaves each bullet turned as its template is.</summary>
    public bool BulletIsFocusTarget { get; init; } = true;

    protected override string RequiredEvent => StepAnimation.ATTACK_TRACKING;

    protected override Task Act() => StopWithoutMainActor() ? Task.CompletedTask : base.Act();

    protected override void OnAttack()
    {
        SpawnEffect(Pos);
        SpawnCone(Pos, GetAngleToTarget(Pos.On(Caster)));
    }

    protected virtual void SpawnCone(ShotPoint pos, float angleMid)
    {
        ReleaseBullet(pos, angleMid);
        float between = AngleBtwBulletCone.For(Caster);
        for (int k = 1; k <= BulletNumber.IntFor(Caster) / 2; k++)
        {
            ReleaseBullet(pos, angleMid + k * between);
            ReleaseBullet(pos, angleMid - k * between);
        }
    }

    /// <summary>The muzzle effect moves with the shot point.</summary>
    protected void SpawnEffect(ShotPoint pos)
    {
        if (VFX_Name != "")
            GameObjectSpawner.Get<EffectAbstract>(VFX_Name).Active(pos.On(Caster)).SetParent(pos.Object ?? Caster.GetTransform());
    }

    protected BulletSimpleDamageObject ReleaseBullet(ShotPoint pos, float angle) =>
        Bullet.Release(Caster, pos.On(Caster), BulletIsFocusTarget ? angle : null);
}
