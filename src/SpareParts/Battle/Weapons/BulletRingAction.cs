using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Scatters a ring of bullets that start one unit from the centre and deal the caster's full damage once.</summary>
public abstract class BulletRingAction : BaseHitTriggerAction
{
    /// <summary>The address of a template with a <see cref="BulletSimpleDamageObject"/>.</summary>
    public required string BulletTemplate { get; init; }

    public required ValueConfigSearch NumberBullet { get; init; }

    public required ValueConfigSearch SizeBullet { get; init; }

    /// <summary>The direction of the first bullet, in degrees.</summary>
    public float AngleOffset { get; init; }

    protected override void OnHit(Collider collider, ActorBase caster) => Scatter(caster, Position);

    protected void Scatter(ActorBase caster, Vector2 centre)
    {
        int count = NumberBullet.Clone().IntFor(caster);
        float size = SizeBullet.Clone().For(caster.Object);
        for (int i = 0; i < count; i++)
        {
            float angle = AngleOffset + i * 360f / count;
            BulletSimpleDamageObject bullet = SkillBullet.Place<BulletSimpleDamageObject>(BulletTemplate, centre + GameUtility.RotationToVector(angle), angle);
            bullet.SetSize(size);
            bullet.SetCaster(caster);
            bullet.DmgStat = SkillBullet.DamageOf(caster, 1);
            bullet.SetMaxHit(1);
            bullet.SetMaxHitToTarget(1);
            Launch(bullet, caster);
            bullet.Play();
        }
    }

    /// <summary>Sets the bullet's mover up to fly the way it points.</summary>
    protected abstract void Launch(BulletSimpleDamageObject bullet, ActorBase caster);
}
