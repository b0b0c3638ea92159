/*
 * Asks single behaviour tree conditions for their answer while an enemy is idle and again while it
 * casts. Each case builds a new condition, makes it the whole tree of an enemy and reads its last
 * state after the battle has run.
 */
using Engine;
using Game.Battle;

namespace Game.Tests;

public sealed class ConditionTests
{
    /// <summary>
    /// The hero is at 0, so this is also the distance to the target: within 5, but not within 3. It
    /// serves as the left border of the zone too, where a border of exactly 4 does not count as
    /// inside and 3.9 does.
    /// </summary>
    private const float EnemyX = 4;

    /// <summary>
    /// Holds factories and not nodes, because a node remembers its last state and must not be
    /// shared between cases.
    /// </summary>
    private static readonly Dictionary<string, Func<TreeNode>> Conditions = new()
    {
        ["busy"] = static () => new CheckSkillBusyDecision(),
        ["not busy"] = static () => new CheckSkillBusyDecision(result: false),
        ["skill 0 ready"] = static () => new SkillIndexReadyDecision(0),
        ["unknown skill ready"] = static () => new SkillIndexReadyDecision(7),
        ["any skill ready"] = static () => new SkillReadyDecision(),
        ["no skill ready"] = static () => new SkillReadyDecision(result: false),
        ["target within 5"] = static () => new CheckTargetInRangeDecision(5),
        ["target within 3"] = static () => new CheckTargetInRangeDecision(3),
        ["inside the zone"] = static () => new IsInValidZoneDecision(EnemyX - 0.1f, 10),
        ["on the edge of the zone"] = static () => new IsInValidZoneDecision(EnemyX, 10),
    };

    /// <summary>The hero stands at x 0.</summary>
    [Theory]
    [InlineData("busy", NodeState.Failure, NodeState.Success)]
    [InlineData("not busy", NodeState.Success, NodeState.Failure)]
    [InlineData("skill 0 ready", NodeState.Success, NodeState.Running)]
    [InlineData("unknown skill ready", NodeState.Running, NodeState.Running)]
    [InlineData("any skill ready", NodeState.Success, NodeState.Running)]
    [InlineData("no skill ready", NodeState.Running, NodeState.Success)]
    [InlineData("target within 5", NodeState.Success, NodeState.Success)]
    [InlineData("target within 3", NodeState.Failure, NodeState.Failure)]
    [InlineData("inside the zone", NodeState.Success, NodeState.Success)]
    [InlineData("on the edge of the zone", NodeState.Running, NodeState.Running)]
    public void Condition_answers_before_and_during_a_cast(string name, NodeState before, NodeState during)
    {
        using Duel duel = new();
        TreeNode condition = Conditions[name]();
        Character enemy = duel.Spawn(new EnemyTemplate(new EnemyBody("Mossback", 1.1f, 1.1f), new BehaviourTree(new SequenceNode(condition)))
        {
            // The skill waits for five seconds, so the enemy is still busy when the answer is read
            // 0.1 seconds after the cast.
            Skills = [new MultiTaskSkill(0) { Steps = [new WaitTask(5)] }],
        }, EnemyX);

        duel.Host.Run(0.5);
        Assert.Equal(before, condition.LastState);
        // The cast is made by the test, since the tree holds the condition and nothing that
        // attacks.
        Assert.True(enemy.SkillEngine.CastSkill(0));
        duel.Host.Run(0.1);
        Assert.Equal(during, condition.LastState);
    }
}
