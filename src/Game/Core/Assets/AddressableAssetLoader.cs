/*
 * Hands out requests and keeps each one, even a failed one, until it is released. Load finishes
 * its request before returning, while LoadAsync leaves that to Finish in the next frame.
 */
namespace Game.Core;

/// <summary>Tracks everything it has loaded, so that the owner can release it all in one call.</summary>
public sealed class AddressableAssetLoader(AssetCatalogue catalogue) : Owner, IAssetLoader
{
    /// <summary>
    /// Keyed by request rather than address, so two requests for one address are released
    /// separately.
    /// </summary>
    private readonly Dictionary<int, AssetRequest> requestHandles = [];
    private int nextRequestId;

    public override TimeKind Time => TimeKind.Real;

    public AssetRequest<T> Load<T>(string address) where T : class
    {
        AssetRequest<T> request = Begin<T>(address);
        catalogue.Load(request);
        return request;
    }

    public AssetRequest<T> LoadAsync<T>(string address) where T : class
    {
        AssetRequest<T> request = Begin<T>(address);
        Run(Finish(request));
        return request;
    }

    public void Release(AssetRequest request)
    {
        // Ids start at 0 in each loader, so the same id may belong to another loader's request;
        // comparing the objects catches that. A second release also throws.
        if (!requestHandles.TryGetValue(request.RequestId, out AssetRequest? known) || known != request)
            throw new InvalidOperationException($"There is no asset that has been requested for release (RequestId: {request.RequestId}).");

        requestHandles.Remove(request.RequestId);
        // For a request still waiting in Finish the catalogue has nothing to count down; its
        // removal above is what makes Finish cancel it.
        catalogue.Release(request);
    }

    public void ReleaseAll()
    {
        foreach (AssetRequest request in requestHandles.Values)
            catalogue.Release(request);

        // Ids are not reset, so a waiting request cannot be mistaken for a later one.
        requestHandles.Clear();
    }

    private AssetRequest<T> Begin<T>(string address) where T : class
    {
        AssetRequest<T> request = new(nextRequestId++, address);
        requestHandles.Add(request.RequestId, request);
        return request;
    }

    private async Task Finish<T>(AssetRequest<T> request) where T : class
    {
        await NextFrame();

        // The request may have been released meanwhile.
        if (requestHandles.ContainsKey(request.RequestId))
            catalogue.Load(request);
        else
            request.Finish(null, new OperationCanceledException("Released before it was loaded."));
    }
}
