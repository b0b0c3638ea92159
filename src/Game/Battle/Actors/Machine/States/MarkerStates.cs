namespace Game.Battle;

// These states do nothing themselves. Brains, trees and skills request and test them, and callbacks hang on them.

public sealed class ActorAttackState : BaseState;

public sealed class ActorCastSkillState : BaseState;

public sealed class ActorPursuitState : BaseState;

/// <summary>Entered once when the actor dies. What a death sets off hangs on it as callbacks.</summary>
public class ActorDeadState : BaseState;
