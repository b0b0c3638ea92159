using System.Numerics;

namespace Game.Battle;

/// <summary>Bursts into a figure of bullets that is turned away from the surface that its object hit.</summary>
public sealed class HitActionShotByPattern : BaseHitTriggerAction
{
    /// <summary>The address of a template with a <see cref="PatternBulletHellBase"/>.</summary>
    public required string PatternPrefab { get; init; }

    public required SkillBullet Bullet { get; init; }

    protected override void OnHit(Collider collider, ActorBase caster)
    {
        Vector2 behind = Position - Forward;
        float angle = Physics.Ray(behind, -Vector2.UnitY) != null ? 0 : Physics.Ray(behind, -Vector2.UnitX) != null ? -90 : 90;

        PatternBulletHellBase pattern = SkillBullet.Place<PatternBulletHellBase>(PatternPrefab, Position, angle);
        pattern.Prepare(Bullet.BulletTemplate, caster);
        pattern.Arm(Bullet, caster);
        pattern.SetMaxHit(1);
        pattern.Play();
    }
}
