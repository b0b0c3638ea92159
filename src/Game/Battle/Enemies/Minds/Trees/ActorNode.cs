using System.Numerics;

namespace Game.Battle;

/// <summary>A node of an actor's behaviour tree, with the variables that such nodes share.</summary>
public abstract class ActorNode : TreeNode
{
    /// <summary>The acting actor: the tree's own, unless a node has put another into the shared variable.</summary>
    protected ActorBase Actor => SharedActor.Value ??= Get<ActorBase>();

    protected Shared<ActorBase> SharedActor => field ??= Tree.Share<ActorBase>("Actor");

    protected Shared<Vector2> Destination => field ??= Tree.Share<Vector2>("destination");

    protected Shared<SceneObject> Target => field ??= Tree.Share<SceneObject>("target");

    protected Shared<bool> IsChasing => field ??= Tree.Share<bool>("isChasing");

    protected static NodeState SuccessOrFailure(bool isMet) => isMet ? NodeState.Success : NodeState.Failure;

    protected static NodeState SuccessOrRunning(bool isMet) => isMet ? NodeState.Success : NodeState.Running;

    /// <summary>Within one unit counts as arrived.</summary>
    protected bool HasArrivedAt(Vector2 point) => Vector2.Distance(Actor.Position, point) < 1;

    protected bool HasTargetWithin(float range) =>
        Actor.FindClosestTarget() is { } target && Vector2.Distance(target.GetPosition(), Actor.Position) < range;

    protected void MoveTowards(Vector2 point, float ratio = 1) => Actor.MoveHandler?.Move((point - Actor.Position).Unit(), ratio);
}
