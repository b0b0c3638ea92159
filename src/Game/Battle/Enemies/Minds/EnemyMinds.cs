namespace Game.Battle;

/// <summary>The minds that the families of enemies share. Each call makes a new one, since a tree keeps the state of its enemy.</summary>
public static class EnemyMinds
{
    /// <summary>A target that is higher or lower than this stands on another storey.</summary>
    private const float SameLevel = 1.5f;

    /// <summary>Walks to and fro, and now and then turns after a target on its own storey. A jump over it buys that time.</summary>
    public static BehaviourTree Walker() => new(new SequenceNode(
        new SetRunTurnAroundStateAction(),
        new TimedTurnDecision(new("[{0}]TurnTime")),
        new TargetOnSameLevelDecision(SameLevel),
        new TargetBehindDecision(),
        new TurnAroundAction()));

    /// <summary>Paces about its post, and stands still to attack when its skill is ready and a target is in range.</summary>
    public static BehaviourTree Shooter() => new(new SelectorNode(Attack(), Pace()));

    /// <summary>Like a shooter, but it attacks only targets that it can run at.</summary>
    public static BehaviourTree Charger() => new(new SelectorNode(Attack(new TargetOnSameLevelDecision(SameLevel)), Pace()));

    /// <summary>Flutters around the place where it entered, and hovers to attack.</summary>
    public static BehaviourTree Flyer() => new(new SelectorNode(Attack(), new SetRandomFlyInAreaItselfStateAction()));

    /// <summary>Walks to and fro until it sees a target, then runs at it.</summary>
    public static AIBrainInput Runner() => new(new MachineBrain
    {
        CoreBrainTransition = [new(new AIHasFoundTarget(), typeof(ActorRunToTargetState), typeof(ActorRunAroundState))],
    });

    /// <summary>Rolls on between walls and edges, and ignores the hero.</summary>
    public static StateMachineHandler Roller() =>
        new(new GraphState { Id = 1, Name = "Roll", Actions = [new PatrolAction()] });

    /// <summary>
    /// A boss's fixed order of skills, after its entrance. A skill that is still cooling down is skipped, so a skill with a
    /// long first cooldown joins the order later. Each skill ends with its own rest.
    /// </summary>
    public static BehaviourTree SkillsInOrder(params int[] skillIds) => new(new SequenceNode(
    [
        new HasAppearedDecision(),
        new TargetInSightDecision(),
        .. skillIds.Select(id => new SelectorNode(new SequenceNode(new HasSkill(id), Cast(id)), new SetIdleStateAction())),
    ]));

    /// <summary><see cref="SkillsInOrder"/> for a boss that does not stop for its skills.</summary>
    public static BehaviourTree SkillsInOrderWhileMoving(params int[] skillIds) => new(new SequenceNode(
    [
        new HasAppearedDecision(),
        new TargetInSightDecision(),
        .. skillIds.Select(id => new SelectorNode(
            new SequenceNode(new HasSkill(id), new SkillAction(id), new HasSkillCompleted(id) { Check = HasConditional.CheckType.Forever }),
            new SetCastSkillStateAction())),
    ]));

    private static SequenceNode Attack(params TreeNode[] conditions) =>
        new([new HasSkill(0), new TargetInAttackRangeDecision(), .. conditions, Cast(0)]);

    private static SequenceNode Cast(int skillId) => new(
        new SkillAction(skillId),
        new StopMovementAction(),
        new HasSkillCompleted(skillId) { Check = HasConditional.CheckType.Forever },
        new LookAheadAction());

    /// <summary>Answers in every frame, so that the attack before it is tried again in the next one.</summary>
    private static SequenceNode Pace() => new(
        new SetRunTurnAroundStateAction(),
        new NowNode(new TimedTurnDecision(new("[{0}]TurnTime"))),
        new TurnAroundAction());
}
