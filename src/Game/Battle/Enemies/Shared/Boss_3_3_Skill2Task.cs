using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Rimejaw and others: lobs one bullet at the target's feet, marks where it will come down, and completes with the throw.</summary>
public sealed class Boss_3_3_Skill2Task : AnimatedAttackTask
{
    public Boss_3_3_Skill2Task() => TrackAnimation = 5;

    /// <summary>Its template has a body, and its velocity row is the factor of gravity.</summary>
    public required SkillBullet Bullet { get; init; }

    public ShotPoint ShotPos { get; init; }

    /// <summary>What stops the bullet. It may include platforms if the bullet has <see cref="LandsOnPlatforms"/>.</summary>
    public int GroundMask { get; init; } = Layers.Ground;

    /// <summary>Degrees above the horizon.</summary>
    public float Elevation { get; init; } = SkillBullet.ThrowAngle;

    public ValueConfigSearch MarkRadius { get; init; } = 1;

    /// <summary>Throws at once, without an animation.</summary>
    public bool RunOnStart { get; init; }

    public override void Check(SkillCheck check)
    {
        if (RunOnStart)
            check.Template(VFX_Name);
        else
            base.Check(check);
    }

    protected override Task Attack()
    {
        if (!RunOnStart)
            return base.Attack();

        OnAttack();
        return Task.CompletedTask;
    }

    protected override void OnAttack()
    {
        Vector2 muzzle = ShotPos.On(Caster);
        SpawnVFXMuzzle(muzzle);
        if (GetNearest() is { } target)
            LobMark.Show(Bullet.Throw(Caster, muzzle, target.GetPosition(), Elevation).Get<Body>(), GroundMask, MarkRadius.For(Caster));
        CompleteNow();
    }
}
