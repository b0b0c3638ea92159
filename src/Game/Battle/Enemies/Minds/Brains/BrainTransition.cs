namespace Game.Battle;

/// <summary>A decision with the class of the state to request for each answer; null requests nothing.</summary>
public sealed record BrainTransition(BrainDecision Decision, Type? TrueBranchState = null, Type? FalseBranchState = null)
{
    public Type? BranchFor(bool outcome) => outcome ? TrueBranchState : FalseBranchState;
}
