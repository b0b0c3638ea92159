namespace Game.Battle;

/// <summary>Stops the caster and locks its movement until a later step unlocks it, or the cast is cut short.</summary>
public sealed class ActorLockMovementTask(bool locked) : InstantSkillTask
{
    protected override void Apply()
    {
        ActorBase caster = Caster;
        caster.SkillWork.SetLock(caster.Locks.Movement, locked);
        if (!locked)
            return;

        Mover.Stop();
        IfCutShort(() => caster.SkillWork.SetLock(caster.Locks.Movement, false));
    }
}
