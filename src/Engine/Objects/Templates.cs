namespace Engine;

/// <summary>All templates by address. A template is a function that creates a tree of objects.</summary>
public sealed class Templates
{
    private readonly Dictionary<string, Func<SceneObject>> functions = [];
    private readonly HashSet<string> reused = [];

    public IReadOnlyCollection<string> Addresses => functions.Keys;

    /// <param name="isReused">Whether instances are pooled in <see cref="CopyPool"/>. For small, frequent objects.</param>
    public void Add(string address, Func<SceneObject> build, bool isReused = false)
    {
        if (!functions.TryAdd(address, build))
            throw new InvalidOperationException($"The template \"{address}\" was added twice.");

        if (isReused)
            reused.Add(address);
    }

    public bool IsReused(string address) => reused.Contains(address);

    public bool Has(string address) => functions.ContainsKey(address);

    /// <summary>Creates a new tree outside the scene. An unknown address returns an empty object and is logged.</summary>
    public SceneObject Create(string address)
    {
        if (!functions.TryGetValue(address, out Func<SceneObject>? build))
        {
            Logger.Missing($"There is no template \"{address}\".");
            build = static () => new SceneObject();
        }

        SceneObject built = build();
        built.TemplateId = address[(address.LastIndexOf('/') + 1)..];
        if (built.Name == built.GetType().Name)
            built.Name = built.TemplateId;

        return built;
    }
}
