namespace Game.Battle;

/// <summary>The target of a transition that means staying in the current state.</summary>
public sealed class RemainInState : BaseGraphState
{
    public override BaseGraphState Init(StateMachineHandler handler) => this;
}
