namespace Game.Online;

/// <summary>The outside accounts that a player can link.</summary>
public enum ESignInProvider
{
    DemoA,
    DemoB,

    /// <summary>No screen offers it.</summary>
    DemoC,
}

/// <summary>An account at a provider. The token is never logged.</summary>
public sealed record ProviderAccount(string Token, string DisplayName, string GivenName = "")
{
    public override string ToString() => DisplayName;
}

/// <summary>Lets the player sign in at a provider.</summary>
public interface ISignInHandler
{
    /// <summary>Null when the player cancels; any other failure is the task's exception.</summary>
    Task<ProviderAccount?> SignIn(ESignInProvider provider);
}
