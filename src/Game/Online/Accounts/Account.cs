namespace Game.Online;

/// <summary>A player as the account service knows them.</summary>
public sealed record Account
{
    public string Id { get; init; } = "";

    /// <summary>128 random bits from which <see cref="GuildProtocol.PlayerKey"/> makes the proofs for guild servers. They never leave the account and are never logged.</summary>
    public string Key { get; init; } = "";

    public string DisplayName { get; init; } = "";

    /// <summary>A guest: nothing is linked that could sign in on another device.</summary>
    public bool IsAnonymous { get; init; } = true;

    /// <summary>The linked credentials, as <see cref="Credential.Key"/>.</summary>
    public List<string> Providers { get; init; } = [];

    /// <summary>Without the key.</summary>
    public override string ToString() => $"{Id} {DisplayName}";
}
