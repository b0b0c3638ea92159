namespace Game.Battle;

/// <summary>A question that a brain asks about an actor.</summary>
public abstract class BrainDecision
{
    public abstract bool Decide(ActorBase actor);
}
