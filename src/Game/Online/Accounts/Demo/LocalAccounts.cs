using System.Security.Cryptography;
using System.Text.Json;
using GuildProtocol;

namespace Game.Online;

/// <summary>
/// Stands in for the account service. All accounts lie in one file of the cloud folder, which is read anew for each
/// request because another game may share it. The signed-in user is kept on the device.
/// </summary>
public sealed class LocalAccounts : IAccountService
{
    public const string File = "accounts.json";

    private readonly CloudFolder cloud;
    private readonly SimulatedFailures failures;
    private readonly DeviceFile<Account> deviceFile;
    private Account? user;

    public LocalAccounts(Host host, CloudFolder cloud, SimulatedFailures failures)
    {
        (this.cloud, this.failures) = (cloud, failures);
        deviceFile = new DeviceFile<Account>(host, "account");
        user = deviceFile.Read();
    }

    public event Action? StateChanged;

    public Account? CurrentUser => failures[EService.Accounts] == EServiceBehaviour.Nonsense ? new Account() : user;

    private Account SignedInUser => user ?? throw new InvalidOperationException("Nobody is signed in.");

    public Task<Account> SignInAnonymously() => Become(static _ => NewAccount());

    public Task<Account> SignIn(Credential credential) => Become(all => OwnerOf(all, credential) ?? Linked(NewAccount(), credential));

    public async Task<Account> Link(Credential credential)
    {
        Account current = SignedInUser;
        return await Become(all => OwnerOf(all, credential) == null ? Linked(Newest(all, current), credential) : throw new CredentialInUseException());
    }

    public async Task<Account> Rename(string displayName)
    {
        Account current = SignedInUser;
        return await Become(all => Newest(all, current) with { DisplayName = displayName });
    }

    public async Task Delete(Account account)
    {
        await Change(all => all.RemoveAll(one => one.Id == account.Id));
        if (user?.Id == account.Id)
            await SignOut();
    }

    public Task SignOut() => Remember(null);

    private static Account NewAccount()
    {
        string key = RandomNumberGenerator.GetHexString(32, lowercase: true);
        return new Account { Id = PlayerKey.IdOf(key), Key = key };
    }

    private static Account Linked(Account account, Credential credential) => account with { IsAnonymous = false, Providers = [.. account.Providers, credential.Key] };

    /// <summary>The device's copy serves when the folder does not know the user, as after a start with another cloud folder.</summary>
    private static Account Newest(List<Account> all, Account account) => all.Find(one => one.Id == account.Id) ?? account;

    /// <summary>An empty token is refused, or all who have none would share one account.</summary>
    private static Account? OwnerOf(List<Account> all, Credential credential) => credential.IsValid
        ? all.Find(one => one.Providers.Contains(credential.Key))
        : throw new ArgumentException("The credential has no token.");

    /// <summary>Stores the account that the function chooses, and makes it the current user.</summary>
    private async Task<Account> Become(Func<List<Account>, Account> choose)
    {
        Account account = await Change(all =>
        {
            Account chosen = choose(all);
            all.RemoveAll(one => one.Id == chosen.Id);
            all.Add(chosen);
            return chosen;
        });
        await Remember(account);
        return account;
    }

    /// <summary>A damaged file fails the request and stays as it is: it holds the accounts of other devices, too.</summary>
    private async Task<T> Change<T>(Func<List<Account>, T> change)
    {
        await failures.Request(EService.Accounts);
        return await cloud.Use(files =>
        {
            List<Account> all = StrictJson.Read<Book>(files, File)?.Accounts.FindAll(static one => one != null) ?? [];
            T result = change(all);
            files.Write(File, JsonSerializer.SerializeToUtf8Bytes(new Book(all)));
            return result;
        });
    }

    private async Task Remember(Account? account)
    {
        await deviceFile.Write(account);
        user = account;
        failures.Notify(EService.Accounts, () => Listeners.Call(StateChanged));
    }

    private sealed record Book(List<Account> Accounts);
}
