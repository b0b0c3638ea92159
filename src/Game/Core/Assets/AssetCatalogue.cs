namespace Game.Core;

/// <summary>Maps each kind of asset to its source. Features register their sources at start.</summary>
public sealed class AssetCatalogue
{
    private readonly Dictionary<Type, Func<string, object?>> sources = [];
    private readonly Dictionary<string, int> loaded = [];

    /// <summary>The number of open requests for each address in use.</summary>
    public IReadOnlyDictionary<string, int> Loaded => loaded;

    /// <param name="find">Returns null for an unknown address.</param>
    public void Add<T>(Func<string, T?> find) where T : class => sources.Add(typeof(T), find);

    internal void Load<T>(AssetRequest<T> request) where T : class
    {
        try
        {
            request.Finish(sources.TryGetValue(typeof(T), out var find) ? (T?)find(request.Address) : null);
        }
        catch (Exception error)
        {
            request.Finish(null, error);
        }

        if (request.Status == AssetRequestStatus.Succeeded)
            loaded[request.Address] = loaded.GetValueOrDefault(request.Address) + 1;
        else
            Logger.LogWarningOnce($"[Assets] no {typeof(T).Name} \"{request.Address}\": {request.OperationException!.Message}");
    }

    internal void Release(AssetRequest request)
    {
        if (request.Status != AssetRequestStatus.Succeeded)
            return;

        if (--loaded[request.Address] == 0)
            loaded.Remove(request.Address);
    }
}
