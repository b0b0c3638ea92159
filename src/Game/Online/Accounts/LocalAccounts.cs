/*
 * Keeps the accounts and the id of the current one in a Book, which is read from storage once, at
 * construction, and then lives in memory. The asynchronous requests first await the failure
 * simulation, so one that fails there leaves the book untouched. Successful changes end in Keep,
 * which writes the whole book and raises StateChanged.
 */
using System.Text.Json;

namespace Game.Online;

/// <summary>Plays the account service in a file of the game's folder.</summary>
public sealed class LocalAccounts : IAccountService
{
    public const string FILE = "cloud/accounts.json";

    private readonly IStorage storage;
    private readonly SimulatedFailures failures;
    private readonly Book book;

    public LocalAccounts(IStorage storage, SimulatedFailures failures)
    {
        (this.storage, this.failures) = (storage, failures);
        book = Read(storage);
    }

    public event Action? StateChanged;

    /// <summary>
    /// Null when no account in the book has the current id. Under Nonsense the book is not
    /// consulted and a blank account comes back.
    /// </summary>
    public Account? CurrentUser => failures[EService.Accounts] == EServiceBehaviour.Nonsense ? new Account() : Find(book.Current);

    public async Task<Account> SignInAnonymously()
    {
        await failures.Request(EService.Accounts);
        return Enter(Create(new Account()));
    }

    public async Task<Account> SignIn(Credential credential)
    {
        await failures.Request(EService.Accounts);
        // A credential that is already in the book enters its account, so signing in twice with it
        // leads to the same id.
        return Enter(OwnerOf(credential) ?? Create(new Account { IsAnonymous = false, Providers = [credential.Key] }));
    }

    public async Task<Account> Link(Credential credential)
    {
        await failures.Request(EService.Accounts);
        // Refuses a credential that the current user has linked before, too, because the owner's
        // id is not compared. This keeps a key from being listed twice.
        if (OwnerOf(credential) != null)
            throw new CredentialInUseException();

        Account user = Current();
        return Change(user with { IsAnonymous = false, Providers = [.. user.Providers, credential.Key] });
    }

    public async Task<Account> Rename(string displayName)
    {
        await failures.Request(EService.Accounts);
        return Change(Current() with { DisplayName = displayName });
    }

    public async Task Delete(Account account)
    {
        await failures.Request(EService.Accounts);
        // Compares ids, since Change replaces the stored instance and the caller may hold an older
        // copy.
        book.Accounts.RemoveAll(one => one.Id == account.Id);
        if (book.Current == account.Id)
            book.Current = "";
        Keep();
    }

    public void SignOut()
    {
        book.Current = "";
        Keep();
    }

    private static Book Read(IStorage storage)
    {
        try
        {
            // No content and a JSON null both give an empty book. Malformed JSON goes to the catch
            // below; other exceptions leave the constructor.
            return storage.Read(FILE) is { } content ? JsonSerializer.Deserialize<Book>(content) ?? new Book() : new Book();
        }
        catch (JsonException error)
        {
            Logger.Warn($"[Accounts] {FILE} is damaged, everybody is a guest: {error.Message}");
            return new Book();
        }
    }

    private Account? Find(string id) => book.Accounts.Find(one => one.Id == id);

    /// <summary>Without a proof nobody is let in: all who have none would share one account.</summary>
    private Account? OwnerOf(Credential credential) => credential.IsValid
        ? book.Accounts.Find(one => one.Providers.Contains(credential.Key))
        : throw new ArgumentException("The credential proves nothing.");

    private Account Current() => Find(book.Current) ?? throw new InvalidOperationException("Nobody is signed in.");

    private Account Create(Account account)
    {
        // The N format gives 32 hex digits without dashes, of which the first 20 are kept.
        account = account with { Id = Guid.NewGuid().ToString("N")[..20] };
        book.Accounts.Add(account);
        return account;
    }

    private Account Enter(Account account)
    {
        book.Current = account.Id;
        Keep();
        return account;
    }

    private Account Change(Account account)
    {
        // FindIndex gives -1 for an unknown id, and the indexer would throw. Callers pass a copy
        // of Current(), whose id is in the book.
        book.Accounts[book.Accounts.FindIndex(one => one.Id == account.Id)] = account;
        Keep();
        return account;
    }

    private void Keep()
    {
        // Written before the event, so listeners are not told of a change that failed to be
        // stored.
        storage.Write(FILE, JsonSerializer.SerializeToUtf8Bytes(book));
        StateChanged?.Invoke();
    }

    /// <summary>
    /// The serializer matches these property names with the stored JSON; renaming one would lose
    /// its data on the next read.
    /// </summary>
    private sealed class Book
    {
        public List<Account> Accounts { get; set; } = [];
        public string Current { get; set; } = "";
    }
}
