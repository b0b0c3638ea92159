using System.Numerics;

namespace Game.Battle;

/// <summary>Logback and others: one straight bullet at the target.</summary>
public class Enemy24SkillTask : AnimatedAttackTask
{
    public Enemy24SkillTask() => TrackAnimation = 1;

    public required SkillBullet Bullet { get; init; }

    /// <summary>Where the bullet leaves; the middle of the caster unless its figure has a muzzle.</summary>
    public ShotPoint Pos { get; init; }

    protected override void OnAttack()
    {
        Vector2 position = Pos.On(Caster);
        SpawnVFXMuzzle(position);
        Bullet.Release(Caster, position, GetAngleToTarget(position));
    }
}
