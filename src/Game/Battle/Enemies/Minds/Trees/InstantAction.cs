namespace Game.Battle;

/// <summary>An action that is done in one update and always succeeds.</summary>
public abstract class InstantAction : ActorNode
{
    protected abstract void Act();

    protected sealed override NodeState OnUpdate(float delta)
    {
        Act();
        return NodeState.Success;
    }
}
