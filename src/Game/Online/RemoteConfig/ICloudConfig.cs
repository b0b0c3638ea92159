namespace Game.Online;

public enum FetchStatus
{
    Success,
    Failure,
    Pending,
}

/// <summary>The service that holds the remote values.</summary>
public interface ICloudConfig
{
    FetchStatus LastFetchStatus { get; }

    /// <summary>What holds for keys that the server does not know.</summary>
    Task SetDefaults(IReadOnlyDictionary<string, object> defaults);

    /// <summary>Always asks the server, however short ago it was asked.</summary>
    Task Fetch();

    /// <summary>Lets the fetched values count.</summary>
    Task Activate();

    /// <summary>The value that counts now, as text; null for a key without one.</summary>
    string? Find(string key);
}
