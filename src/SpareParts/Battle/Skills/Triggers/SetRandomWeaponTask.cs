namespace Game.Battle;

/// <summary>Switches the caster to one of several weapons at random.</summary>
public sealed class SetRandomWeaponTask(params IReadOnlyList<int> ids) : InstantSkillTask
{
    protected override void Apply() => Weapons.SetWeapon(ids.Count > 0 ? Dice.Pick(ids) : throw GiveUp("has no weapon to choose from"));
}
