namespace Game.Battle;

// These states do nothing themselves. Brains, trees and skills request and test them, and callbacks hang on them.

public sealed class ActorAttackState : BaseState;

public sealed class ActorPursuitState : BaseState;
