namespace Game.Online;

/// <summary>Knows the signed-in user, also after a restart. A failure is the exception of the returned task.</summary>
public interface IAccountService
{
    /// <summary>The current user has changed. Raised on the frame.</summary>
    event Action? StateChanged;

    Account? CurrentUser { get; }

    Task<Account> SignInAnonymously();

    Task<Account> SignIn(Credential credential);

    /// <summary>Adds the credential to the current user, whose id stays.</summary>
    /// <exception cref="CredentialInUseException">It belongs to an account already.</exception>
    Task<Account> Link(Credential credential);

    Task<Account> Rename(string displayName);

    Task Delete(Account account);

    Task SignOut();
}
