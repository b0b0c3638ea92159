using Game.Data;

namespace Game.Battle;

/// <summary>
/// Awaits the fate of the tail that an earlier step has summoned, and moves the caster to where it ended. A tail that was
/// killed also starts the stun chain. The time limit ends the wait for a tail that never came.
/// </summary>
public sealed class SummonTailResultTask : SkillTask
{
    public required ActorSummonTask SummonTask { get; init; }

    public required TaskRunner StunTask { get; init; }

    /// <summary>Seconds.</summary>
    public required ValueConfigSearch TimeOut { get; init; }

    protected override async Task Act()
    {
        Messenger.AddListener(EventKey.KilledBy, OnDie);
        Messenger.AddListener(EventKey.AutoDestroyActor, OnAutoDestroyActor);
        AtStepEnd(() =>
        {
            Messenger.RemoveListener(EventKey.KilledBy, OnDie);
            Messenger.RemoveListener(EventKey.AutoDestroyActor, OnAutoDestroyActor);
            SummonTask.EnemyMini = null;
        });
        IfCutShort(StunTask.StopTask);
        await Wait(TimeOut.For(Caster));
    }

    private void OnDie(ActorBase? killer, ActorBase victim)
    {
        if (EndsWith(victim))
            StunTask.RunTask();
    }

    private void OnAutoDestroyActor(ActorBase actor) => EndsWith(actor);

    /// <summary>Completes the step if it is still waiting and the actor is its tail.</summary>
    private bool EndsWith(ActorBase actor)
    {
        if (IsCompleted || actor != SummonTask.EnemyMini)
            return false;

        CompleteNow();
        Caster.SetPosition(actor.Position);
        return true;
    }
}
