using Game.Core;
using Game.UI;

namespace Game.Home;

/// <summary>Follows a sign-in from the settings and offers to quit, so that the game starts afresh with the account.</summary>
public sealed class RestartPanel : Panel
{
    public RestartPanel() => Content = new UIWindow
    {
        Title = LocalizeKey.AccountKey._RestartTitle,
        HasClose = true,
        MinWidth = 720,
        Body = new Column
        {
            Spacing = 28,
            Children =
            [
                new UISpeech(static () => LocalizeText.GetLocalize(LocalizeKey.AccountKey._Restart)),
                new UIBaseButton { Name = "ButtonRestart", Key = LocalizeKey.AccountKey._Quit, Look = ButtonLook.Danger, MinWidth = 300, Clicked = RestartNow },
            ],
        },
    };

    public void SetUp() => Show();

    private static void RestartNow() => Host.Current.Quit();
}
