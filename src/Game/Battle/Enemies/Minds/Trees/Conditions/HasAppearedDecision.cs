using Game.Data;

namespace Game.Battle;

/// <summary>Waits until the actor has finished its entrance.</summary>
public sealed class HasAppearedDecision : ActorNode
{
    protected override NodeState OnUpdate(float delta) => SuccessOrRunning(!Actor.Machine.IsCurrentState<ActorAppearState>());
}
