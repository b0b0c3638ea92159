namespace Engine;

/// <summary>
/// Runs a tree once a frame and restarts it in the frame after its root has finished. Disabling cancels the running nodes; enabling
/// starts at the root.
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

    public TreeNode Root => root;

    /// <summary>The shared variable with that name. Created on first use.</summary>
    public Shared<T> Share<T>(string name)
    {
        if (FindShared<T>(name) is { } known)
            return known;

        Shared<T> variable = new();
        variables.Add(name, variable);
        return variable;
    }

    /// <summary>The variable with that name, or null if no node of this tree uses it.</summary>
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
            // Disabled, as it would fail again every frame.
            IsOn = false;
            throw;
        }
    }

    protected override void OnDisabled() => root.Break();
}
