namespace Game.Battle;

/// <summary>A list of decisions that request states of an actor's machine. It keeps nothing per actor, so actors can share one.</summary>
public sealed class MachineBrain
{
    /// <summary>Evaluated in every step, whatever the current state is. The first with a branch for its outcome ends the list.</summary>
    public IReadOnlyList<BrainTransition> CoreBrainTransition { get; init; } = [];

    /// <summary>The transitions of single states. All of the current state's are evaluated, and the last request wins.</summary>
    public IReadOnlyList<BrainNeuronTransition> LocalBrainTransition { get; init; } = [];

    public void Evaluate(ActorBase actor)
    {
        IFsm machine = actor.Machine;
        for (int i = 0; i < CoreBrainTransition.Count; i++)
        {
            bool outcome = CoreBrainTransition[i].Decision.Decide(actor);
            if (CoreBrainTransition[i].BranchFor(outcome) is not { } state)
                continue;

            machine.EnsureState(state);
            if (outcome)
                return;
            break;
        }

        IReadOnlyList<BrainTransition> local = TransitionsOfCurrentState(machine);
        for (int i = 0; i < local.Count; i++)
        {
            if (local[i].BranchFor(local[i].Decision.Decide(actor)) is { } state)
                machine.EnsureState(state);
        }
    }

    private IReadOnlyList<BrainTransition> TransitionsOfCurrentState(IFsm machine)
    {
        for (int i = 0; i < LocalBrainTransition.Count; i++)
        {
            if (machine.IsCurrentState(LocalBrainTransition[i].StateType))
                return LocalBrainTransition[i].Transitions;
        }

        return [];
    }
}
