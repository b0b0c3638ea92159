namespace Game.Online;

/// <summary>What the game contacts over the network. Each feature adds its own addresses; the privacy notice lists them.</summary>
public sealed class ContactedAddresses
{
    private readonly List<string> hosts = [];

    public IReadOnlyList<string> Hosts => hosts;

    /// <summary>Keeps only the host of a web address, as the rest may hold a secret. An empty setting contacts nothing.</summary>
    public void Add(string address)
    {
        string host = Uri.TryCreate(address, UriKind.Absolute, out Uri? uri) && uri.Host != "" ? uri.Host : address;
        if (host != "" && !hosts.Contains(host))
            hosts.Add(host);
    }
}
