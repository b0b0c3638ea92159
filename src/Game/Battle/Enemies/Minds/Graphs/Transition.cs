namespace Game.Battle;

/// <summary>A decision with the state to switch to for each answer; null stays.</summary>
public sealed record Transition(Decision ActionDecision, BaseGraphState? TrueState = null, BaseGraphState? FalseState = null)
{
    public void Execute(StateMachineHandler handler) => handler.CurrentState = ActionDecision.Decide(handler) ? TrueState : FalseState;
}
