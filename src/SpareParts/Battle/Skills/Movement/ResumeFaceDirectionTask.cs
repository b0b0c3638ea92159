namespace Game.Battle;

/// <summary>Turns the caster to where it last moved; to the left if that was to neither side.</summary>
public sealed class ResumeFaceDirectionTask : InstantSkillTask
{
    protected override void Apply() => Caster.SetFacing(Mover.LastMove.X > 0 ? 1 : -1);
}
