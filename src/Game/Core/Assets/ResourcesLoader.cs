namespace Game.Core;

/// <summary>
/// Where game code asks for assets by address. Each is loaded once; a change of the scene lets go of all but the settings.
/// </summary>
public sealed class ResourcesLoader
{
    private readonly AddressableAssetLoader objectLoader;
    private readonly ResourcesAssetLoader objectResourceLoader = new();
    private readonly Dictionary<(Type, string), AssetRequest> objects = [];
    private readonly Dictionary<(Type, string), AssetRequest> resources = [];

    public ResourcesLoader(AssetCatalogue catalogue)
    {
        objectLoader = new AddressableAssetLoader(catalogue);
        Scenes.Changing += UnloadAll;
    }

    public static ResourcesLoader Instance => Host.Current.GetOrAdd<ResourcesLoader>();

    /// <summary>Null, and one line in the log, for an address that does not exist.</summary>
    public T? Load<T>(string address) where T : class => Load<T>(objects, objectLoader, address);

    /// <summary>A setting that is packed into the program.</summary>
    public T? LoadResource<T>(string path) where T : class => Load<T>(resources, objectResourceLoader, path);

    /// <inheritdoc cref="Load{T}(string)"/>
    public async Task<T?> LoadAsync<T>(string address) where T : class
    {
        if (objects.TryGetValue((typeof(T), address), out AssetRequest? known))
            return ((AssetRequest<T>)known).Result;

        AssetRequest<T> request = objectLoader.LoadAsync<T>(address);
        T? asset = await request.Task;

        // A scene change has already released it; the next request loads it again.
        if (request.OperationException is not OperationCanceledException)
            objects.TryAdd((typeof(T), address), request);

        return asset;
    }

    public void UnloadAsset<T>(string address) where T : class
    {
        if (objects.Remove((typeof(T), address), out AssetRequest? request))
            objectLoader.Release(request);
    }

    public void UnloadAll()
    {
        objectLoader.ReleaseAll();
        objects.Clear();
    }

    /// <summary>An icon of a set, named by a member, an id or a number. Null, and one line in the log, if there is none.</summary>
    public static Sprite? GetSprite<T>(string atlas, T name) where T : notnull =>
        Host.Current.GetOrAdd<AtlasCache<T>>().Get(atlas, name);

    /// <summary>An active copy of a template below the parent, as one of its components.</summary>
    public static T? Get<T>(string address, SceneObject? parent) where T : class =>
        Host.Current.Templates.Has(address) ? PoolManager.Spawn(address, parent).Find<T>() : Missing<T>(address);

    private static T? Load<T>(Dictionary<(Type, string), AssetRequest> cache, IAssetLoader loader, string address) where T : class
    {
        if (!cache.TryGetValue((typeof(T), address), out AssetRequest? request))
            cache[(typeof(T), address)] = request = loader.Load<T>(address);

        return ((AssetRequest<T>)request).Result;
    }

    private static T? Missing<T>(string address) where T : class
    {
        Logger.Missing($"[Assets] no template \"{address}\"");
        return null;
    }
}
