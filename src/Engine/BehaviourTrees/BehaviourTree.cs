namespace Engine;

/// <summary>
/// Decides what its object does. The tree is asked once a frame and begins anew in the frame after its root has
/// answered. Switched off, it breaks off what is running; switched on again, it begins at the root.
/// </summary>
/// <example>
/// <code>
/// new BehaviourTree(new SelectorNode(
///     new SequenceNode(new HasTarget(), new ChaseTarget(), new CastSkill(2)),
///     new Stroll()))
/// </code>
/// </example>
public sealed class BehaviourTree(TreeNode root) : Component
{
    private readonly Dictionary<string, object> variables = [];

    /// <summary>The variable of that name; whoever asks first makes it.</summary>
    public Shared<T> Share<T>(string name)
    {
        if (FindShared<T>(name) is { } known)
            return known;

        Shared<T> variable = new();
        variables.Add(name, variable);
        return variable;
    }

    /// <summary>The variable of that name, if a node of this tree uses it.</summary>
    public Shared<T>? FindShared<T>(string name) => (Shared<T>?)variables.GetValueOrDefault(name);

    protected override void OnCreated() => root.Load(this);

    protected override void OnUpdate(float delta)
    {
        try
        {
            root.Update(delta);
        }
        catch
        {
            // It would fail in every frame to come.
            IsOn = false;
            throw;
        }
    }

    protected override void OnDisabled() => root.Break();
}
