using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Sends a turning carrier at the target, and fills it with shards that spread into the corners of a star.</summary>
public sealed class StarOfShardsTask : AnimatedAttackTask
{
    /// <summary>The distance of the inner corners from the centre, as a share of that of the points.</summary>
    private const float Waist = 0.45f;

    /// <summary>Smaller shards in the inner corners let the points stand out.</summary>
    private const float InnerSize = 0.72f;

    /// <summary>The address of a template with an <see cref="Enemy10001BulletCircle"/>.</summary>
    public required string CarrierTemplate { get; init; }

    /// <summary>Its velocity row is the speed at which the shards spread.</summary>
    public required SkillBullet Bullet { get; init; }

    public ShotPoint Pos { get; init; }

    public ValueConfigSearch Points { get; init; } = new("[{0}]Star_Points");

    public ValueConfigSearch Radius { get; init; } = new("[{0}]Star_Radius");

    public ValueConfigSearch Velocity { get; init; } = new("[{0}]Star_Velocity");

    /// <summary>Degrees a second.</summary>
    public ValueConfigSearch RotateSpeed { get; init; } = new("[{0}]Star_RotateSpeed");

    public override void Check(SkillCheck check)
    {
        base.Check(check);
        check.Template(CarrierTemplate);
        check.Require(check.Bound(Points) is { IsMissing: true } or { IntValue: > 0 }, "needs a star with at least one point");
    }

    protected override void OnAttack()
    {
        Vector2 centre = Pos.On(Caster);
        float aim = GetAngleToTarget(centre);
        Enemy10001BulletCircle carrier = SkillBullet.Place<Enemy10001BulletCircle>(CarrierTemplate, centre, aim);

        SpawnVFXMuzzle(centre);
        carrier.SetCaster(Caster);
        carrier.Movement.Speed = SkillBullet.SpeedOf(Caster, Velocity.For(Caster));
        carrier.Rotate.Speed = new Stat(RotateSpeed.For(Caster));
        carrier.Play();

        int corners = Points.IntFor(Caster) * 2;
        for (int i = 0; i < corners; i++)
        {
            float angle = i * 360f / corners;
            (float distance, float size) = i % 2 == 0 ? (1, 1) : (Waist, InnerSize);
            BulletSimpleDamageObject shard = Bullet.Spawn(Caster, centre, aim + angle);

            shard.Object.LocalScale *= size;
            carrier.AddBullet(GameUtility.RotationToVector(angle) * (distance * Radius.For(Caster)), shard);
        }
    }
}
