namespace Game.Battle;

/// <summary>Requests a state of the actor's machine, unless it is the current one.</summary>
public class SetStateAction(Type stateType) : InstantAction
{
    protected override void Act() => Actor.Machine.EnsureState(stateType);
}

public sealed class SetIdleStateAction() : SetStateAction(typeof(ActorIdleState));

public sealed class SetCastSkillStateAction() : SetStateAction(typeof(ActorCastSkillState));

public sealed class SetRunTurnAroundStateAction() : SetStateAction(typeof(ActorRunAroundState));

public sealed class SetRandomFlyInAreaItselfStateAction() : SetStateAction(typeof(ActorRandomFlyInAreaItselfState));
