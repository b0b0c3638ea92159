namespace Engine;

/// <summary>The result of updating a behaviour tree node.</summary>
public enum NodeState
{
    Success,
    Failure,

    /// <summary>It is not done yet and wants to be asked again.</summary>
    Running,
}
