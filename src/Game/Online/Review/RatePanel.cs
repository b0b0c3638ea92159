/*
 * Collects a rating in index, which the stars and the rate button read through delegates. A tapped
 * star hands its number to OnSelected, and the button needs a number above 0. The button closes
 * the panel, and Close passes the number to OnRated. Subscribe before calling SetUp, as
 * RatingPrompt does.
 */
using System.Numerics;
using Game.Core;
using Game.UI;

namespace Game.Online;

/// <summary>Asks for one to five stars, and says where the rating goes.</summary>
public sealed class RatePanel : Panel
{
    public const int Stars = 5;

    /// <summary>
    /// 0 means no choice. After a tap on star 3 it is 3, so stars 1 to 3 satisfy id &lt;= index and
    /// 4 and 5 do not.
    /// </summary>
    private int index;

    public RatePanel(OpenStorePage store) => Content = new UIWindow
    {
        Title = LocalizeKey.RateKey._Title,
        HasClose = true,
        MinWidth = 820,
        Body = new Column
        {
            Spacing = 28,
            Children =
            [
                new Label { Key = LocalizeKey.RateKey._Question, Style = TextStyle.Button, Margin = new Edges(12, 20, 12, 0) },
                new Row { Spacing = 12, Children = [.. Enumerable.Range(1, Stars).Select(id => new RateStar(id, () => id <= index, OnSelected))] },
                new Label { Key = store.HasStore ? LocalizeKey.RateKey._ToStore : LocalizeKey.RateKey._StaysHere, Style = TextStyle.Small with { Size = 24 }, Wraps = true, MaxWidth = 700 },
                new UIBaseButton
                {
                    Name = "ButtonRate",
                    Key = LocalizeKey.RateKey._Rate,
                    Look = ButtonLook.Primary,
                    Size = new Vector2(300, 96),
                    IsEnabled = () => index > 0,
                    WhyNot = static () => LocalizeKey.RateKey._ChooseFirst,
                    Clicked = Close,
                },
            ],
        },
    };

    /// <summary>Raised when the panel closes, with the chosen stars; 0 without a choice.</summary>
    public event Action<int>? OnRated;

    public void SetUp()
    {
        index = 0;
        Show();
    }

    public override void Close()
    {
        // Tested before the base class closes the panel, so closing one that is not open reports
        // no rating.
        if (IsOpen)
            Listeners.Call(OnRated, index);
        base.Close();
    }

    private void OnSelected(int stars) => index = stars;
}
