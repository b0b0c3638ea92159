/*
 * The classes share the behaviour of SetStateAction and differ only in the state type they pass to
 * its constructor, so a tree picks the state by node type, without arguments.
 */
namespace Game.Battle;

public sealed class SetRandomMoveStateAction() : SetStateAction(typeof(ActorRandomMoveState));

public sealed class SetMoveToTargetStateAction() : SetStateAction(typeof(ActorRunToTargetState));

public sealed class SetFlyTurnAroundStateAction() : SetStateAction(typeof(ActorFlyTurnAround));

public sealed class SetFlyRandomStateAction() : SetStateAction(typeof(ActorRandomFlyState));

public sealed class SetFlyToTargetStateAction() : SetStateAction(typeof(ActorFlyToTargetState));

public sealed class SetEnemy7003PatrolStateAction() : SetStateAction(typeof(ActorEnemy7003PatrolState));
