/*
 * OnStarted stores the goal and starts the wind-up clip, OnUpdate waits for that clip and then
 * moves until arrival or timeout, and OnEnded releases the shared IsChasing flag and plays the
 * closing clips. The goal is a stored position, so a target that walks away is not followed.
 */
using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>Winds up, then charges to where the shared target stood. Fails without a target.</summary>
public sealed class MoveTowardTargetAction : ActorNode
{
    private const float ChaseDuration = 2.5f;

    private ClipEntry? windUp;
    private Vector2? position;
    private float chaseTimer;
    private bool isCharging;

    public ValueConfigSearch MoveSpeedMultiplier { get; init; } = new("", 1);

    protected override void OnStarted()
    {
        // Null stands for "no target" and makes both OnUpdate and OnEnded leave early.
        position = Target.Value is { IsAlive: true } target ? target.Position : null;
        if (position == null)
            return;

        (chaseTimer, isCharging, IsChasing.Value) = (0, false, true);
        windUp = Actor.AnimationHandler?.SetAnimation("attack/combo_1_1");
    }

    protected override NodeState OnUpdate(float delta)
    {
        if (position is not { } goal)
            return NodeState.Failure;
        // A missing clip counts as finished, so the charge then starts at once.
        if (windUp is { IsDone: false })
            return NodeState.Running;

        MoveTowards(goal, MoveSpeedMultiplier.For(Object));

        // Set after the first move, which would replace it with the run animation.
        if (!isCharging)
            Actor.AnimationHandler?.SetAnimation("attack/combo_1_2", isLoop: true);
        isCharging = true;

        // Counted only after the wind-up, which therefore takes nothing from the charge time.
        chaseTimer += delta;
        return SuccessOrRunning(HasArrivedAt(goal) || chaseTimer > ChaseDuration);
    }

    protected override void OnEnded()
    {
        // Cleared before the early return, so that a dead actor does not stay marked as charging.
        IsChasing.Value = false;
        if (position == null || Actor.IsDead)
            return;

        Actor.AnimationHandler?.SetAnimation("attack/combo_1_3");
        Actor.AnimationHandler?.AddAnimation(0, "move", isLoop: true);
    }
}
