using Game.Data;

namespace Game.Battle;

/// <summary>Fires a ring of bullets from the place where its skill object ends with its last hit.</summary>
public sealed class SpawnCirclePatternBullet : Component, IBeforeDestroyObject
{
    /// <summary>The address of a template with a <see cref="CirclePatternBulletSpawner"/>.</summary>
    public required string Spawner { get; init; }

    public required ValueConfigSearch SpawnAmount { get; init; }

    /// <summary>Size, damage and speed of the ring's bullets.</summary>
    public required SkillBullet Bullet { get; init; }

    public ValueConfigSearch DistanceFromCenter { get; init; } = new("", 0);

    public void Action(Collider collision)
    {
        if (Get<CharacterObjectBase>().Caster is not { } caster)
            return;

        CirclePatternBulletSpawner ring = SkillBullet.Place<CirclePatternBulletSpawner>(Spawner, Position);
        ring.SpawnItem((int)SpawnAmount.For(caster.Object), 1, bullet =>
        {
            bullet.Position += bullet.Forward * DistanceFromCenter.For(caster.Object);
            Bullet.Arm(bullet, caster);
        });

        // Playing the ring releases its bullets, and lets it return to the pool after the last of them.
        ring.Play();
    }
}
