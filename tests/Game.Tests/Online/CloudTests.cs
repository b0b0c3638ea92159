/*
 * Exercises cloud start-up, sign-in and the analytics file on a Host, which the tests drive
 * forward with Run, RunUntil and WaitFor. The account tests put LocalAccounts on a CloudFolder and
 * let Ready connect them to an Authentication whose cloud check succeeds. Two private doubles
 * force outcomes that are hard to reach: Check picks the result of the dependency check, and
 * RefusingAccounts makes linking and signing in fail while it passes the rest on to real accounts.
 */
using Game.Online;

namespace Game.Tests;

public sealed class CloudTests
{
    /// <summary>
    /// A check that throws (null) or reports UnavailableOther still leaves the cloud ready. With
    /// UnavailableMissing it stays unready, and neither callback may run.
    /// </summary>
    [Theory]
    [InlineData(DependencyStatus.Available, true)]
    [InlineData(DependencyStatus.UnavailableOther, true)]
    [InlineData(DependencyStatus.UnavailableMissing, false)]
    [InlineData(null, true)]
    public void Each_cloud_callback_is_called_once(DependencyStatus? found, bool isReady)
    {
        using Host host = new();
        CloudStartup cloud = new(new Check(found), new AnalyticsFile(host, host.Storage, new SimulatedFailures(host.Storage)));
        int early = 0, late = 0;
        cloud.WhenReady(() => early++);
        cloud.OnInit();
        // The second call must not run the early callback again.
        cloud.OnInit();
        host.Run(0.1);
        // No frame runs between this call and the assertion, so a callback added after start-up
        // has to be called at once.
        cloud.WhenReady(() => late++);

        int expected = isReady ? 1 : 0;
        Assert.Equal((isReady, expected, expected), (cloud.IsReady, early, late));
    }

    [Fact]
    public void A_guest_is_deleted_only_after_the_other_account_has_signed_in()
    {
        using Host host = new();
        SimulatedFailures failures = new(host.Storage);
        CloudFolder cloud = new(host);
        LocalAccounts accounts = new(host, cloud, failures);
        Authentication authentication = Ready(host, accounts, failures);
        // The empty name makes the linked account show "Player" below.
        ProviderAccount mine = new("mine", DisplayName: "");

        Account first = host.WaitFor(authentication.SignInAsGuest())!;
        // Linking converts the guest itself, so its id and key survive and only the anonymous
        // state ends.
        Account linked = host.WaitFor(authentication.SignInWithProvider(ESignInProvider.DemoA, mine))!;
        Assert.Equal((first.Id, first.Key, 32, "Player", false), (linked.Id, linked.Key, linked.Key.Length, linked.DisplayName, linked.IsAnonymous));

        Assert.True(host.WaitFor(authentication.LogOut()));
        Account guest = authentication.User!;
        Assert.True(guest.IsAnonymous && guest.Id != first.Id);

        // A new guest now uses a credential that belongs to the first account. Linking and then
        // signing in both fail, so a guest deleted before the sign-in would be missing here.
        Authentication broken = Ready(host, new RefusingAccounts(accounts), failures);
        Assert.Null(host.WaitFor(broken.SignInWithProvider(ESignInProvider.DemoA, mine)));
        Assert.Equal(guest.Id, broken.User!.Id);

        Assert.Equal(first.Id, host.WaitFor(authentication.SignInWithProvider(ESignInProvider.DemoA, mine))!.Id);
        // A second LocalAccounts on the same folder shows that the switch was stored, not just
        // held in memory.
        Assert.Equal(first.Id, new LocalAccounts(host, cloud, failures).CurrentUser!.Id);
        Assert.DoesNotContain(guest.Id, System.Text.Encoding.UTF8.GetString(host.WaitFor(cloud.Use(static files => files.Read(LocalAccounts.File)))!));
        Assert.DoesNotContain(host.Log.Lines, line => line.Text.Contains(first.Key));
    }

    [Fact]
    public void An_email_signs_in_to_the_same_account_only_with_its_password()
    {
        using Host host = new();
        SimulatedFailures failures = new(host.Storage);
        LocalAccounts accounts = new(host, new CloudFolder(host), failures);
        Authentication authentication = Ready(host, accounts, failures);

        // Takes the id first, then signs out and runs frames until no user is left, so that the
        // next attempt cannot build on the account of the previous one.
        string? SignIn(string email, string password)
        {
            string? id = host.WaitFor(authentication.SignInWithEmail(email, password))?.Id;
            _ = accounts.SignOut();
            host.RunUntil(() => accounts.CurrentUser == null);
            return id;
        }

        string? ada = SignIn("ada@example.org", "secret");
        Assert.NotNull(ada);
        Assert.Equal(ada, SignIn("ada@example.org", "secret"));
        Assert.NotEqual(ada, SignIn("ada@example.org", "guess"));
    }

    [Fact]
    public void A_bad_parameter_is_dropped_and_the_file_stays_small()
    {
        using Host host = new();
        AnalyticsFile file = new(host, host.Storage, new SimulatedFailures(host.Storage));
        StoreTrackingProvider tracker = new(file);
        tracker.NewEvent("nobody listens").Track();
        file.SetCollection(isOn: true);

        // With the tutorial event, 601 events are tracked while collection is on, but 500 lines
        // remain, so the oldest go. The name " win " is trimmed, the second "win" does not replace
        // the first, and the null name, null value and NaN are left out. The last round thus
        // leaves win 599 and time 1.5.
        for (int i = 0; i < 600; i++)
            tracker.NewEvent("battle_end").AddIntParam(" win ", i).AddStringParam("win", "twice").AddStringParam(null!, "x").AddStringParam("empty", null!)
                .AddFloatParam("share", float.NaN).AddDoubleParam("time", 1.5).Track();
        new AnalyticTracker(tracker).LogEvent(new TutorialTracking { stepId = 5 });
        // The file is read next without running a frame, so Dispose has to write out what is still
        // pending.
        file.Dispose();

        string[] lines = System.Text.Encoding.UTF8.GetString(host.Storage.Read(AnalyticsFile.FILE)!).Split('\n', StringSplitOptions.RemoveEmptyEntries);
        Assert.Equal(500, lines.Length);
        Assert.EndsWith("""
            "parameters":{"win":599,"time":1.5}}
            """, lines[^2]);
        Assert.EndsWith("""
            "parameters":{"stepId":5}}
            """, lines[^1]);
    }

    /// <summary>
    /// Initialises Authentication before the cloud, so it is already in place when the cloud
    /// becomes ready. No frames run here; the callers' waits do that.
    /// </summary>
    private static Authentication Ready(Host host, IAccountService accounts, SimulatedFailures failures)
    {
        CloudStartup cloud = new(new Check(DependencyStatus.Available), new AnalyticsFile(host, host.Storage, failures));
        Authentication authentication = new(accounts, cloud);
        authentication.OnInit();
        cloud.OnInit();
        return authentication;
    }

    /// <param name="found">Null makes the check itself fail.</param>
    private sealed class Check(DependencyStatus? found) : ICloudCheck
    {
        /// <summary>
        /// The exception leaves the call itself instead of arriving in a failed task, so the caller
        /// must guard the call too.
        /// </summary>
        public Task<DependencyStatus> CheckAndFix() => found is { } status ? Task.FromResult(status) : throw new IOException("no check");
    }

    /// <summary>Reports that the credential belongs to another account, but refuses the sign-in.</summary>
    private sealed class RefusingAccounts(IAccountService accounts) : IAccountService
    {
        public event Action? StateChanged
        {
            add => accounts.StateChanged += value;
            remove => accounts.StateChanged -= value;
        }

        public Account? CurrentUser => accounts.CurrentUser;

        public Task<Account> SignInAnonymously() => accounts.SignInAnonymously();

        public Task<Account> SignIn(Credential credential) => throw new IOException("no way in");

        /// <summary>
        /// This exception says that the account exists elsewhere, which leads Authentication on to
        /// SignIn, and that fails as well.
        /// </summary>
        public Task<Account> Link(Credential credential) => throw new CredentialInUseException();

        public Task<Account> Rename(string displayName) => accounts.Rename(displayName);

        /// <summary>
        /// Reaches the real accounts, so a deletion that came too early would show in CurrentUser.
        /// </summary>
        public Task Delete(Account account) => accounts.Delete(account);

        public Task SignOut() => accounts.SignOut();
    }
}
