using System.Numerics;
using Game.Core;
using Game.UI;

namespace Game.Online;

/// <summary>The explanation that precedes a system's question about tracking.</summary>
public sealed class PreATTPanel : Panel
{
    private Action? onContinue;

    public PreATTPanel()
    {
        OverrideBack = true;
        Content = new UIWindow
        {
            Title = LocalizeKey.PrivacyKey._Title,
            MinWidth = 720,
            Body = new Column
            {
                Spacing = 28,
                Children =
                [
                    new Image("online/privacy") { Size = new Vector2(140) },
                    new Label { Key = LocalizeKey.PrivacyKey._Tracking, Style = TextStyle.Body with { Size = 28 }, Wraps = true, MaxWidth = 680 },
                    new UIBaseButton { Name = "ButtonTrackingContinue", Key = LocalizeKey.AccountKey._Continue, Look = ButtonLook.Primary, MinWidth = 260, Clicked = () => onContinue?.Invoke() },
                ],
            },
        };
    }

    public void SetUp(Action onContinue)
    {
        this.onContinue = onContinue;
        Show();
    }
}
