namespace Engine;

/// <summary>The result of updating a behaviour tree node.</summary>
public enum NodeState
{
    Success,
    Failure,

    /// <summary>Not finished. The node is updated again in the next frame.</summary>
    Running,
}
