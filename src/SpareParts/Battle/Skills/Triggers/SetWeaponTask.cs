namespace Game.Battle;

/// <summary>Switches the caster to another of its weapons.</summary>
public sealed class SetWeaponTask(int weapon) : InstantSkillTask
{
    protected override void Apply() => Weapons.SetWeapon(weapon);
}
