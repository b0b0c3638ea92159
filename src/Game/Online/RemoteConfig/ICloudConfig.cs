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

    /// <summary>Sets the values of the keys that the server does not know.</summary>
    Task SetDefaults(IReadOnlyDictionary<string, object> defaults);

    /// <summary>Always asks the server; earlier answers are not reused.</summary>
    Task Fetch();

    /// <summary>Puts the fetched values into force.</summary>
    Task Activate();

    /// <summary>The value in force, as text; null for an unknown key.</summary>
    string? Find(string key);
}
