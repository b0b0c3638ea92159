namespace Engine;

/// <summary>All templates by address. A template is a function that builds a tree of objects.</summary>
public sealed class Templates
{
    private readonly Dictionary<string, Func<SceneObject>> functions = [];
    private readonly HashSet<string> reused = [];

    public IReadOnlyCollection<string> Addresses => functions.Keys;

    /// <param name="isReused">Pools the template's instances in <see cref="CopyPool"/>; for small, frequent objects.</param>
    public void Add(string address, Func<SceneObject> build, bool isReused = false)
    {
        if (!functions.TryAdd(address, build))
            throw new InvalidOperationException($"The template \"{address}\" was added twice.");

        if (isReused)
            reused.Add(address);
    }

    public bool IsReused(string address) => reused.Contains(address);

    public bool Has(string address) => functions.ContainsKey(address);

    /// <summary>Builds a new tree outside the scene. An unknown address gives an empty object and one log line.</summary>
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
