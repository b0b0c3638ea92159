using System.Security.Cryptography;
using System.Text;

namespace Game.Online;

/// <summary>Somebody whom the account service knows.</summary>
public sealed record Account
{
    public string Id { get; init; } = "";

    public string DisplayName { get; init; } = "";

    /// <summary>He has not linked anything that would let him come back on another device.</summary>
    public bool IsAnonymous { get; init; } = true;

    /// <summary>What he can sign in with, as <see cref="Credential.Key"/>.</summary>
    public List<string> Providers { get; init; } = [];
}

/// <summary>The proof of an account elsewhere.</summary>
public sealed record Credential(string Provider, string Token)
{
    /// <summary>What is kept of it: the token itself is nobody's business.</summary>
    public string Key => $"{Provider}:{Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(Token)))}";

    public bool IsValid => Token != "";
}

/// <summary>The credential belongs to another account of the game already.</summary>
public sealed class CredentialInUseException() : Exception("This credential is already associated with a different user account.");

/// <summary>Knows who plays, also after a restart.</summary>
public interface IAccountService
{
    event Action? StateChanged;

    Account? CurrentUser { get; }

    Task<Account> SignInAnonymously();

    Task<Account> SignIn(Credential credential);

    /// <summary>The account stays the same. Throws <see cref="CredentialInUseException"/>.</summary>
    Task<Account> Link(Credential credential);

    Task<Account> Rename(string displayName);

    Task Delete(Account account);

    void SignOut();
}
