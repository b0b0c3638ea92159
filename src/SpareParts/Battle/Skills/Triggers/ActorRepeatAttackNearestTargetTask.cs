using Game.Data;

namespace Game.Battle;

/// <summary>Fires the caster's weapon at the target so many times, with a wait before each shot.</summary>
public sealed class ActorRepeatAttackNearestTargetTask : SkillTask
{
    public required ValueConfigSearch TotalAttack { get; init; }

    /// <summary>Seconds before each shot.</summary>
    public required ValueConfigSearch DelayTime { get; init; }

    protected override async Task Act()
    {
        DropAimIfCutShort();
        for (int i = 0; i < TotalAttack.IntFor(Caster); i++)
        {
            await Wait(DelayTime.For(Caster));
            await NextStep();
            if (!TryGetTarget(out ITarget? target))
                return;

            AimAtTarget(target.GetMidPos());
            Attacker.Trigger((target.GetMidPos() - Caster.GetMidPos()).Unit(), target);
        }
    }
}
