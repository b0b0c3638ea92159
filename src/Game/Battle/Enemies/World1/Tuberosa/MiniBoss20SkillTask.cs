/*
 * OnAttack reads the size of the ring from configuration, and GenObjects spaces that many bullets
 * evenly around the shot point.
 */
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Tuberosa: fires a ring whose first bullet flies straight away from the target, without raising <c>PreFire</c>.</summary>
public sealed class MiniBoss20SkillTask : AnimatedAttackTask
{
    public MiniBoss20SkillTask() => TrackAnimation = 1;

    public required SkillBullet Bullet { get; init; }

    public ShotPoint ShotTrans { get; init; }

    public ValueConfigSearch AmountBullet { get; init; } = new("[{0}]AmountBullet");

    /// <summary>
    /// With 5 bullets the step is 72 degrees, so the two nearest the target leave at 144 and 216
    /// from angleStart, 36 to either side of it. An even number would send one at 180, towards the
    /// target.
    /// </summary>
    public void GenObjects(int number, float angleStart)
    {
        for (int i = 0; i < number; i++)
        {
            BulletSimpleDamageObject bullet = SkillBullet.Place<BulletSimpleDamageObject>(Bullet.BulletTemplate, ShotTrans.On(Caster), angleStart + i * 360f / number);

            bullet.SetSize(Bullet.BulletSize.For(Caster));
            bullet.SetCaster(Caster);
            bullet.SetMaxHit(1);
            bullet.Movement.Speed = new Stat(Bullet.BulletVelocity.For(Caster));
            bullet.DmgStat = SkillBullet.DamageOf(Caster, Bullet.BulletDmg.For(Caster));
            bullet.Play();
        }
    }

    protected override void OnAttack()
    {
        // Without a target nothing is fired, because the ring takes its direction from one.
        if (GetNearest() is { } target)
            GenObjects(AmountBullet.IntFor(Caster), GameUtility.GetAngle(target.GetMidPos(), Caster.GetMidPos()));
    }
}
