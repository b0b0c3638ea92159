using Game.Data;

namespace Game.Battle;

/// <summary>Removes the actor some seconds after the state was entered. Disabling the actor cancels that.</summary>
public sealed class CooldownToDieActionState : IStateEnterCallback
{
    public required ValueConfigSearch TimeLive { get; init; }

    public void Action(ActorBase actor) => actor.Delay(TimeLive.For(actor.Object), () =>
    {
        if (!actor.IsDead)
            actor.DeadForce();
    });
}
