namespace Game.Online;

/// <summary>An account at a provider. The token is never logged.</summary>
public sealed record ProviderAccount(string Token, string DisplayName, string GivenName = "")
{
    public override string ToString() => DisplayName;
}
