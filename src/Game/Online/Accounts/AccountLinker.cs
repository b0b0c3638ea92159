/*
 * Connects the account service to the rest of the game in two ways. Link asks a provider for its
 * account, has Authentication link it and stores the player's name, while Follow passes the id of
 * each new or changed user to the save, the analytics and the crash reports.
 */
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Online;

/// <summary>Links an outside account behind the waiting overlay, and keeps the save and the reports in step with the user.</summary>
public sealed class AccountLinker(
    Authentication accounts, ISignInHandler handler, DatasaveManager saves, IAnalyticsStore analytics, CrashReporter crashes) : Service
{
    private const float SilenceTimeout = 15;

    public bool IsBusy { get; private set; }

    public override void OnInit()
    {
        // Subscribes first, then catches up with a user who was signed in before this service
        // began.
        accounts.UserChanged += Follow;
        if (accounts.User is { } user)
            Follow(user);
    }

    /// <summary>Asks the provider and links its account, or switches to the account that owns it. False on any failure.</summary>
    public async Task<bool> Link(ESignInProvider provider)
    {
        IsBusy = true;
        WaitingPanel.Show();
        Logger.Log($"START SIGN IN {provider}");
        ProviderAccount? account = await AskProvider(provider);

        Logger.Log($"START LINK {provider} {account != null}");
        // SignInWithProvider gives null when nobody is signed in, so a guest is ensured first.
        Account? user = account != null && await accounts.SignInAsGuest() != null ? await accounts.SignInWithProvider(provider, account) : null;
        if (user != null)
        {
            saves.User.PlayerName = user.DisplayName != "" ? user.DisplayName : Authentication.DefaultName;
            saves.SaveData();
        }

        WaitingPanel.Hide();
        IsBusy = false;
        return user != null;
    }

    private async Task<ProviderAccount?> AskProvider(ESignInProvider provider)
    {
        try
        {
            Task<ProviderAccount?> answer = handler.SignIn(provider);
            await this.UntilAnswered(() => answer.IsCompleted, SilenceTimeout);
            // The waiting is already over here, so the answer gets no further time.
            return await Await(answer, atMost: 0);
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            // Link treats null as a failure; a cancellation is not caught and passes through.
            Logger.LogWarning($"[Account] {provider} gave no account: {error.Message}");
            return null;
        }
    }

    private void Follow(Account user)
    {
        // A rename raises UserChanged too, with the id unchanged, so the save is only touched when
        // it differs.
        if (saves.User.Id != user.Id)
            saves.User.SetId(user.Id);
        analytics.SetUserId(user.Id);
        crashes.UserId = user.Id;
    }
}
