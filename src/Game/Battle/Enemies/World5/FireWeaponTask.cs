using System.Numerics;

namespace Game.Battle;

/// <summary>Fires the caster's weapon from a point of its figure at each attack event of an animation.</summary>
public class FireWeaponTask : AnimatedAttackTask
{
    public ShotPoint Pos { get; init; }

    protected override void OnAttack()
    {
        if (GetNearest() is not { } target)
            return;

        Vector2 muzzle = Pos.On(Caster);
        Weapons.GetCurrentAttackPoint().Position = muzzle;
        SpawnVFXMuzzle(muzzle);
        Attacker.Trigger((target.GetMidPos() - muzzle).Unit(), target);
    }
}
