namespace Game.Battle;

/// <summary>Sends a later leap back to the place where the caster stands now.</summary>
public sealed class AimLeapHereTask(ActorJumpToTargetTask leap) : InstantSkillTask
{
    protected override void Apply() => leap.SetPos(Caster.Position);
}
