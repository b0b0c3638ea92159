using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Splits its bullet into further bullets, which are fired in patterns from the point of impact.</summary>
public sealed class ShardSpreadImpactHandler : ImpactHandler
{
    private Stat? spentFlight;

    /// <summary>The address of the shards' template.</summary>
    public required string BulletRef { get; init; }

    public required ValueConfigSearch BulletVelocity { get; init; }

    public required IReadOnlyList<ShootPatternBase> ShootPatterns { get; init; }

    /// <summary>A dead target is accepted, because the explosion of the same bullet may have killed it.</summary>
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

        // The length of the facing is the speed factor of thrown shards.
        float speed = BulletVelocity.FloatValue;
        Vector2 look = caster.GetLookDirection();
        Shot shot = new(weapon);
        shot.BeginAt(Position, null, (look == Vector2.Zero ? Vector2.UnitX : look.Unit()) * speed, caster.FindClosestTarget(), BulletRef, speed);
        foreach (ShootPatternBase pattern in ShootPatterns)
            caster.Run(pattern.SetUp(caster).Trigger(shot));
    }
}
