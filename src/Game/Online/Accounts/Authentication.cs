using Game.Core;

namespace Game.Online;

/// <summary>
/// Who plays. Everybody begins as a guest and may link an account elsewhere later, which keeps his id. What fails gives
/// nobody and throws nothing.
/// </summary>
public sealed class Authentication(IAccountService accounts, CloudStartup cloud) : Service
{
    private const string Google = "google";
    private const string Facebook = "facebook";
    private const string Apple = "apple";
    private const string Email = "email";

    /// <summary>The account service can be asked.</summary>
    public bool IsReady { get; private set; }

    public Account? User => IsReady ? accounts.CurrentUser : null;

    public bool IsLoggedIn => User != null;

    /// <summary>He can come back on another device.</summary>
    public bool IsLoginWithProvider => User is { Providers.Count: > 0 };

    public override void OnInit() => cloud.WhenReady(Init);

    /// <summary>The user whom this device remembers, or else a new guest.</summary>
    public Task<Account?> SignInAsGuest() => User is { } user ? Task.FromResult<Account?>(user) : Try("guest", accounts.SignInAnonymously);

    public Task<Account?> SignInWithEmail(string email, string password) =>
        User is { } user ? Task.FromResult<Account?>(user) : Try(Email, () => accounts.SignIn(new Credential(Email, email == "" ? "" : $"{email}/{password}")));

    /// <param name="idToken">The proof.</param>
    /// <param name="names">What he may be called, the best name first.</param>
    public Task<Account?> SignInWithGoogle(string idToken, params string[] names) =>
        SignInAs(new Credential(Google, idToken), names.FirstOrDefault(static name => name != "") ?? "Player");

    public Task<Account?> SignInWithFacebook(string accessToken, string userName) => SignInAs(new Credential(Facebook, accessToken), userName);

    public Task<Account?> SignInWithApple(string identityToken, string displayName) => SignInAs(new Credential(Apple, identityToken), displayName);

    /// <summary>Links it to the present user. If it belongs to somebody else, that one plays from now on.</summary>
    public async Task<Account?> SignInWithCredential(Credential credential)
    {
        if (User == null)
            return null;

        try
        {
            return await accounts.Link(credential);
        }
        catch (CredentialInUseException)
        {
            return await ReauthenticateUser(credential);
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Logger.Warn($"[Account] {credential.Provider} was not linked: {error.Message}");
            return null;
        }
    }

    /// <summary>Signs in as the owner of the credential. Only then the guest who played before is given up.</summary>
    public async Task<Account?> ReauthenticateUser(Credential credential)
    {
        Account? before = User;
        Account? after = await Try(credential.Provider, () => accounts.SignIn(credential));
        if (after != null && before is { IsAnonymous: true } && before.Id != after.Id)
            await DeleteAccount(before);
        return after;
    }

    public async Task<bool> DeleteAccount(Account account)
    {
        try
        {
            await accounts.Delete(account);
            return true;
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Logger.Warn($"[Account] {account.Id} was not deleted: {error.Message}");
            return false;
        }
    }

    public void LogOut()
    {
        if (IsReady)
            accounts.SignOut();
    }

    private void Init()
    {
        accounts.StateChanged += () =>
        {
            if (User is { } user)
                Logger.Log($"AuthStateChanged {user.Id} {user.DisplayName}");
        };
        IsReady = true;
    }

    private async Task<Account?> SignInAs(Credential credential, string name)
    {
        Account? user = await SignInWithCredential(credential);
        return user == null ? null : await Try("name", () => accounts.Rename(name)) ?? user;
    }

    private static async Task<Account?> Try(string what, Func<Task<Account>> signIn)
    {
        try
        {
            return await signIn();
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Logger.Warn($"[Account] sign-in ({what}) failed: {error.Message}");
            return null;
        }
    }
}
