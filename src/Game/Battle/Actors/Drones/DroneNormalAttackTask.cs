namespace Game.Battle;

/// <summary>Fires one of the drone's weapons at its target.</summary>
public sealed class DroneNormalAttackTask : SkillTask
{
    public int WeaponIndex { get; init; }

    /// <summary>Keeps the shot until it can leave, instead of completing without one.</summary>
    public bool WaitsForTarget { get; init; }

    protected override async Task Act()
    {
        while (!Attacker.Trigger(Caster.GetLookDirection(), GetNearest(), Weapons.GetWeapon(WeaponIndex)) && WaitsForTarget)
            await NextStep();
    }
}
