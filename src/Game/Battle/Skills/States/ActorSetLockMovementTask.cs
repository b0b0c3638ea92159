namespace Game.Battle;

/// <summary>Stops the caster and locks its movement while the step lasts. It never completes, so it runs beside another step.</summary>
public sealed class ActorSetLockMovementTask : SkillTask
{
    protected override async Task Act()
    {
        IDisposable hold = Caster.Locks.Movement.Hold();
        AtStepEnd(hold.Dispose);
        Mover.Stop();
        await UntilEnded();
    }
}
