namespace Game.Battle;

/// <summary>The transitions that apply while one state is current.</summary>
public sealed record BrainNeuronTransition(Type StateType, params IReadOnlyList<BrainTransition> Transitions);
