namespace Game.Battle;

/// <summary>The state that does nothing.</summary>
public sealed class EmptyState : BaseState;
