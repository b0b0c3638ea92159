/*
 * Answers by a new target search per call, storing nothing.
 */
namespace Game.Battle;

public class AIHasFoundTarget : BrainDecision
{
    public override bool Decide(ActorBase actor) => actor.FindClosestTarget() != null;
}
