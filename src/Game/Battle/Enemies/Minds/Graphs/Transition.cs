namespace Game.Battle.AI.StateMachine;

/// <summary>A decision with the state to switch to for each answer; null stays.</summary>
public sealed record Transition(Decision ActionDecision, BaseState? TrueState = null, BaseState? FalseState = null)
{
    public void Execute(StateMachineHandler handler) => handler.CurrentState = ActionDecision.Decide(handler) ? TrueState : FalseState;
}
