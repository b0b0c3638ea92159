using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Bursts its bullet into further ones, which leave in patterns from where it burst.</summary>
public sealed class ShardSpreadImpactHandler : ImpactHandler
{
    private Stat? spentFlight;

    /// <summary>The template of the shards.</summary>
    public required string BulletRef { get; init; }

    public required ValueConfigSearch BulletVelocity { get; init; }

    public required IReadOnlyList<ShootPatternBase> ShootPatterns { get; init; }

    /// <summary>A dead target counts: the blast of the same bullet may just have killed it.</summary>
    public override void Impact(ITarget? target)
    {
        if (Base.WeaponBase is not { Character: { AttackHandler: { } attack } caster } weapon || spentFlight == Base.DmgStat)
            return;
        if (target != null && (target == caster || (target.GetCharacterType() & attack.TargetType) == 0))
            return;

        spentFlight = Base.DmgStat;
        if (ImpactEffect != "")
            GameObjectSpawner.Get<EffectAbstract>(ImpactEffect).Active(Position);
        Object.SetActive(false);

        // Thrown shards take their speed from the length of the facing.
        float speed = BulletVelocity.FloatValue;
        Vector2 look = caster.GetLookDirection();
        Shot shot = new(weapon);
        shot.BeginAt(Position, null, (look == Vector2.Zero ? Vector2.UnitX : look.Unit()) * speed, caster.FindClosestTarget(), BulletRef, speed);
        foreach (ShootPatternBase pattern in ShootPatterns)
            caster.Run(pattern.SetUp(caster).Trigger(shot));
    }
}
