namespace Game.Battle;

public sealed class ActorCastSkillState : BaseState;

/// <summary>Entered once when the actor dies. What a death sets off hangs on it as callbacks.</summary>
public class ActorDeadState : BaseState;
