using Game.Core;

namespace Game.Online;

/// <summary>
/// The signed-in user. Every player begins as a guest and may link an outside account later, which keeps the id. An
/// operation that fails or times out is logged and returns null.
/// </summary>
public sealed class Authentication(IAccountService accounts, CloudStartup cloud) : Service
{
    /// <summary>The display name of a user whose provider has none.</summary>
    public const string DefaultName = "Player";

    private const string Email = "email";
    private const float Timeout = 15;

    private Task<Account?>? guestSignIn;

    /// <summary>A user has signed in, or was linked or renamed. Also raised for the user that the device remembers.</summary>
    public event Action<Account>? UserChanged;

    /// <summary>The account service can be asked.</summary>
    public bool IsReady { get; private set; }

    public Account? User => IsReady && accounts.CurrentUser is { Id.Length: > 0 } user ? user : null;

    public bool IsLoggedIn => User != null;

    /// <summary>The user can sign in on another device.</summary>
    public bool IsLoginWithProvider => User is { Providers.Count: > 0 };

    public override void OnInit() => cloud.WhenReady(Init);

    /// <summary>The user that this device remembers, or else a new guest.</summary>
    public async Task<Account?> SignInAsGuest()
    {
        Logger.Log("SignInAsGuest");
        if (User != null || !IsReady)
            return User;

        // Two callers share one request, or the second guest would replace the first.
        if (guestSignIn is not { IsCompleted: false })
            guestSignIn = Try("guest", accounts.SignInAnonymously);
        await guestSignIn;
        return User;
    }

    public async Task<Account?> SignInWithEmail(string email, string password) =>
        User ?? await Try(Email, () => accounts.SignIn(new Credential(Email, email == "" ? "" : $"{email}/{password}")));

    /// <summary>Links the provider's account and takes over its name. The link holds even if the name cannot be set.</summary>
    public async Task<Account?> SignInWithProvider(ESignInProvider provider, ProviderAccount account)
    {
        if (await SignInWithCredential(new Credential(provider.ToString(), account.Token)) is not { } user)
            return null;

        string name = account.DisplayName != "" ? account.DisplayName : account.GivenName != "" ? account.GivenName : DefaultName;
        return await Try("name", () => accounts.Rename(name)) ?? user;
    }

    /// <summary>Links the credential to the current user. If it belongs to another account, that one is signed in instead.</summary>
    public async Task<Account?> SignInWithCredential(Credential credential)
    {
        if (User == null)
            return null;

        try
        {
            return await Await(accounts.Link(credential), Timeout);
        }
        catch (CredentialInUseException)
        {
            return await ReauthenticateUser(credential);
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Logger.LogWarning($"[Account] {credential.Provider} was not linked: {error.Message}");
            return null;
        }
    }

    /// <summary>Signs in as the owner of the credential. The previous guest is deleted only after that has succeeded.</summary>
    public async Task<Account?> ReauthenticateUser(Credential credential)
    {
        Account? before = User;
        Account? after = await Try(credential.Provider, () => accounts.SignIn(credential));
        if (after != null && before is { IsAnonymous: true } && before.Id != after.Id)
            await DeleteAccount(before);
        return after;
    }

    public Task<bool> DeleteAccount(Account account)
    {
        Logger.Log($"DELETE ACCOUNT: {account.IsAnonymous} {account.Id}");
        return Succeeds($"deleting {account.Id}", () => accounts.Delete(account));
    }

    /// <summary>Signs the user out and a new guest in, so that an account can be linked again. The save stays.</summary>
    public async Task<bool> LogOut()
    {
        if (!IsReady || !await Succeeds("signing out", accounts.SignOut))
            return false;

        await SignInAsGuest();
        return true;
    }

    private void Init()
    {
        IsReady = true;
        accounts.StateChanged += AuthStateChanged;
        AuthStateChanged();
    }

    private void AuthStateChanged()
    {
        if (User is not { } user)
            return;

        Logger.Log($"AuthStateChanged {user.Id} {user.DisplayName}");
        Listeners.Call(UserChanged, user);
    }

    private async Task<Account?> Try(string what, Func<Task<Account>> request)
    {
        Task<Account>? answer = null;
        if (!await Succeeds($"sign-in ({what})", () => answer = request()))
            return null;

        Account user = await answer!;
        Logger.Log($"User signed in successfully: {user.DisplayName} ({user.Id})");
        return user;
    }

    private async Task<bool> Succeeds(string what, Func<Task> request)
    {
        try
        {
            await Await(request(), Timeout);
            return true;
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Logger.LogWarning($"[Account] {what} failed: {error.Message}");
            return false;
        }
    }
}
