namespace Engine;

/// <summary>What a node of a behaviour tree answers.</summary>
public enum NodeState
{
    Success,
    Failure,

    /// <summary>It is not done yet and wants to be asked again.</summary>
    Running,
}
