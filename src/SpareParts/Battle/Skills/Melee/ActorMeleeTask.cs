namespace Game.Battle;

/// <summary>Swings the caster's weapon once at the target, and turns the caster to it.</summary>
public sealed class ActorMeleeTask : InstantSkillTask
{
    protected override void Apply()
    {
        if (!TryGetTarget(out ITarget? target))
            return;

        Attacker.Trigger((target.GetMidPos() - Caster.GetMidPos()).Unit(), target);
        Caster.SetFacing(SideOf(target));
    }
}
