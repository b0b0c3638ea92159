namespace Game.Battle;

/// <summary>Lets the caster's weapon fire by itself until an <see cref="ActorStopAttackTask"/>, or until the cast is cut short.</summary>
public sealed class ActorAttackDirectionTask : InstantSkillTask
{
    protected override void Apply()
    {
        if (!Attacker.CanTrigger)
            IfCutShort(Attacker.Stop);
        Attacker.Active();
    }
}
