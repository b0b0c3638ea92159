/*
 * Counts down from the full time at each start: 0.5 seconds with updates of 0.2 succeed at the
 * third.
 */
namespace Engine;

/// <summary>Succeeds after some seconds.</summary>
public sealed class WaitNode(float seconds) : TreeNode
{
    private float left;

    protected override void OnStarted() => left = seconds;

    protected override NodeState OnUpdate(float delta)
    {
        left -= delta;
        return left > 0 ? NodeState.Running : NodeState.Success;
    }
}
