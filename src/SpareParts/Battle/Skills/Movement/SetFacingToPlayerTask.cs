namespace Game.Battle;

/// <summary>Turns the caster to the hero.</summary>
public sealed class SetFacingToPlayerTask : InstantSkillTask
{
    protected override void Apply() => Caster.SetFacing(MainActor);
}
