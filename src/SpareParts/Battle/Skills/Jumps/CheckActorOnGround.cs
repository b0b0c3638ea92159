namespace Game.Battle;

/// <summary>Holds the chain until the caster stands on the ground.</summary>
public class CheckActorOnGround : SkillTask
{
    protected override async Task Act()
    {
        // Asked in a fixed step, so that a launch by the step before has taken effect.
        do
            await NextStep();
        while (!IsOnGround);
    }
}
