using Game.Data;

namespace Game.Battle;

/// <summary>Ends its bullet in one explosion, with the damage that the weapon gave the bullet.</summary>
public sealed class RocketImpactHandler : ExplodeImpactHandler
{
    public required ValueConfigSearch Radius { get; init; }

    public override void SetUp(BulletBase bulletBase)
    {
        base.SetUp(bulletBase);
        ExplodeSize = Radius.FloatValue;
        ExplodeDmgMul = bulletBase.WeaponBase!.DamageMultiplier.FloatValue;
    }

    public override void Impact(ITarget? target)
    {
        if (!IsEnabled || target is { IsDead: true })
            return;

        base.Impact(target);
        Object.SetActive(false);
    }
}
