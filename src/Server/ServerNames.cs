namespace Server;

/// <summary>The names by which players reach this server. A greeting that was signed for another name was sent to another server.</summary>
/// <param name="host">The name in the players' addresses, if it is set.</param>
internal sealed class ServerNames(ServerCertificate? certificate, string? host)
{
    public bool Contains(string name) => name.Equals(host, StringComparison.OrdinalIgnoreCase) || (certificate?.IsFor(name) ?? name == GuildAddress.Local);
}
