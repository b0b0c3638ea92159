namespace Game.Core;

public enum AssetRequestStatus
{
    /// <summary>Still loading.</summary>
    None,
    Succeeded,
    Failed,
}

/// <summary>One load request. It never throws: a failed request has a failed status and a null result.</summary>
public abstract class AssetRequest(int id, string address)
{
    /// <summary>Unique among the requests of one loader.</summary>
    public int RequestId => id;

    public string Address => address;

    public AssetRequestStatus Status { get; protected set; }

    public Exception? OperationException { get; protected set; }

    public bool IsDone => Status != AssetRequestStatus.None;

    public float Progress => IsDone ? 1 : 0;
}

/// <inheritdoc/>
public sealed class AssetRequest<T>(int id, string address) : AssetRequest(id, address) where T : class
{
    private readonly TaskCompletionSource<T?> done = new();

    public T? Result { get; private set; }

    /// <summary>Completes with the asset, or with null when there is none.</summary>
    public Task<T?> Task => done.Task;

    internal void Finish(T? asset, Exception? error = null)
    {
        if (IsDone)
            return;

        Result = asset;
        Status = asset != null ? AssetRequestStatus.Succeeded : AssetRequestStatus.Failed;
        OperationException = asset != null
            ? null
            : error ?? new InvalidOperationException($"Requested asset（Key: {Address}）was not found.");

        done.SetResult(asset);
    }
}
