namespace Game.Battle;

/// <summary>Takes the caster out of the battle at once.</summary>
public sealed class ActorDeadTask : InstantSkillTask
{
    protected override void Apply() => Caster.DeadForce();
}
