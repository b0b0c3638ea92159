namespace Game.Battle;

/// <summary>Ends the automatic fire of the caster's weapon.</summary>
public sealed class ActorStopAttackTask : InstantSkillTask
{
    protected override void Apply() => Attacker.Stop();
}
