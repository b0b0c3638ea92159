namespace Game.Core;

/// <summary>
/// Static access to assets by address. Each asset is loaded once. A scene change releases all of them except
/// embedded settings.
/// </summary>
public sealed class ResourcesLoader
{
    private readonly AddressableAssetLoader objectLoader;
    private readonly ResourcesAssetLoader objectResourceLoader = new();
    private readonly Dictionary<(Type, string), AssetRequest> assetCachedRequest = [];
    private readonly Dictionary<(Type, string), AssetRequest> assetResourceCachedRequest = [];

    public ResourcesLoader(AssetCatalogue catalogue)
    {
        objectLoader = new AddressableAssetLoader(catalogue);
        Scenes.Changing += UnloadAll;
    }

    public static ResourcesLoader Instance => Host.Current.GetOrAdd<ResourcesLoader>();

    /// <summary>Returns null and logs a warning when the address does not exist.</summary>
    public T? Load<T>(string address) where T : class => Load<T>(assetCachedRequest, objectLoader, address);

    /// <summary>Loads a setting that is embedded in the program.</summary>
    public T? LoadResource<T>(string path) where T : class => Load<T>(assetResourceCachedRequest, objectResourceLoader, path);

    /// <inheritdoc cref="Load{T}(string)"/>
    public async Task<T?> LoadAsync<T>(string address) where T : class
    {
        if (assetCachedRequest.TryGetValue((typeof(T), address), out AssetRequest? known))
            return ((AssetRequest<T>)known).Result;

        AssetRequest<T> request = objectLoader.LoadAsync<T>(address);
        T? asset = await request.Task;

        // A cancelled request was released by a scene change; the next call loads the asset again.
        // Of several simultaneous requests, one is kept.
        if (request.OperationException is not OperationCanceledException && !assetCachedRequest.TryAdd((typeof(T), address), request))
            objectLoader.Release(request);

        return asset;
    }

    public void UnloadAsset<T>(string address) where T : class
    {
        if (assetCachedRequest.Remove((typeof(T), address), out AssetRequest? request))
            objectLoader.Release(request);
    }

    public void UnloadAll()
    {
        objectLoader.ReleaseAll();
        assetCachedRequest.Clear();
    }

    /// <summary>
    /// An icon of an atlas, named by an enum member, id or number. Returns null and logs a warning when there is
    /// none.
    /// </summary>
    public static Sprite? GetSprite<T>(string atlas, T name) where T : notnull =>
        Host.Current.GetOrAdd<AtlasCache<T>>().Get(atlas, name);

    /// <summary>Creates an active copy of a template below the parent and returns one of its components.</summary>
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
