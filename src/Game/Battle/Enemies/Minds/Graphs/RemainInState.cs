namespace Game.Battle.AI.StateMachine;

/// <summary>The target of a transition that means staying in the current state.</summary>
public sealed class RemainInState : BaseState
{
    public override BaseState Init(StateMachineHandler handler) => this;
}
