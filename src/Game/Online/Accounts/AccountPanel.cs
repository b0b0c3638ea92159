using System.Numerics;
using Game.Core;
using Game.UI;

namespace Game.Online;

/// <summary>Offers the providers with which an account can be linked.</summary>
public sealed class AccountPanel : Panel
{
    private readonly AccountLinker linker;
    private string status;
    private Action? onSignedIn;
    private Action? onFailed;

    public AccountPanel(AccountLinker linker, Authentication accounts, CloudFolder cloud)
    {
        this.linker = linker;
        status = accounts.User is { IsAnonymous: false } user
            ? LocalizeText.GetLocalize(LocalizeKey.AccountKey._SignedInAs, user.DisplayName)
            : LocalizeText.GetLocalize(LocalizeKey.AccountKey._WhyLink);

        Content = new UIWindow
        {
            Title = LocalizeKey.AccountKey._Title,
            HasClose = true,
            MinWidth = 820,
            Body = new Column
            {
                Spacing = 24,
                Children =
                [
                    new UISpeech(() => status),
                    ProviderButton(ESignInProvider.DemoA),
                    ProviderButton(ESignInProvider.DemoB),
                    new UIFolderLine(LocalizeKey.CloudKey._Folder, cloud.Location),
                ],
            },
        };
    }

    /// <summary>Each callback is called when the player closes the message about the outcome.</summary>
    /// <param name="onSignedIn">Called after a success.</param>
    /// <param name="onFailed">Called after a failure.</param>
    /// <param name="reason">The key of a text that says what needs the account, if the player has not asked for this panel.</param>
    public void SetUp(Action? onSignedIn, Action? onFailed = null, string? reason = null)
    {
        (this.onSignedIn, this.onFailed) = (onSignedIn, onFailed);
        if (reason != null)
            status = LocalizeText.GetLocalize(reason);
        Show();
    }

    private UIBaseButton ProviderButton(ESignInProvider provider) => new()
    {
        Name = $"ButtonProvider{provider}",
        Key = provider.TitleKey,
        Icon = () => provider.Badge,
        IconSize = 72,
        Size = new Vector2(560, 116),
        IsDefault = true,
        IsEnabled = () => !linker.IsBusy,

        // The service owns the flow, because the outcome has to be told even if this panel is closed meanwhile.
        Clicked = () => linker.Run(SignIn(provider)),
    };

    private async Task SignIn(ESignInProvider provider)
    {
        bool isLinked = await linker.Link(provider);
        if (isLinked)
            Close();
        if (PanelManager.Instance == null)
            return;

        UIMessagePanel message = PanelManager.Create<UIMessagePanel>();
        message.OnClosed += isLinked ? onSignedIn : onFailed;
        message.SetUp(LocalizeText.GetLocalize(isLinked ? LocalizeKey.AccountKey._Linked : LocalizeKey.AccountKey._Failed));
    }
}
