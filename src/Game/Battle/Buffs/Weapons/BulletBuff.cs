using System.Numerics;
using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Owns a weapon that fires at the owner's target after every few of the owner's attacks, as far as its own rate allows.</summary>
public class BulletBuff : AbstractBuff
{
    private int count;

    /// <summary>The number of attacks of the owner per shot.</summary>
    public required ValueConfigSearch TriggerCount { get; init; }

    /// <summary>The definition from which the owner's copy is made.</summary>
    public required WeaponBase Weapon { get; init; }

    /// <summary>Shots start at the gun's muzzle instead of the owner's middle.</summary>
    public bool FiresFromMuzzle { get; init; }

    protected WeaponBase? OwnWeapon { get; private set; }

    public override void Play() => OwnWeapon ??= Weapon.SetUp((Character)Caster);

    protected override void OnEnabled() => Listen(EventKey.OnAttack, attacker =>
    {
        if (IsOwner(attacker) && ++count >= TriggerCount.IntValue && Release())
            count = 0;
    });

    protected override void OnDestroyed()
    {
        OwnWeapon?.Destroy();
        base.OnDestroyed();
    }

    private bool Release()
    {
        if (OwnWeapon == null || Caster.FindClosestTarget() is not { } target)
            return false;

        SceneObject start = FiresFromMuzzle ? Caster.WeaponHandler!.GetCurrentAttackPoint() : Caster.GetMidTransform();

        // From the muzzle, the direction to a target closer than the gun is long would point backwards.
        Vector2 direction = FiresFromMuzzle ? Caster.GetLookDirection() : (target.GetMidPos() - start.Position).Unit();
        return OwnWeapon.Trigger(start, target.GetMidTransform(), direction, target, onEnded: null);
    }
}

/// <summary>A spark whose lightning jumps to the enemies around its target.</summary>
public sealed class ElectricBulletBuff : BulletBuff;

/// <summary>A ball that knocks its target back.</summary>
public sealed class KnockBackBulletBuff : BulletBuff;
