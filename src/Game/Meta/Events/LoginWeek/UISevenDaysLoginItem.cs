/*
 * Builds the stone, prize button and label of one day, placed by the day's number. State and tint
 * are lambdas over the service, so a claim or a new day shows without a rebuild, and the panel
 * makes new stones only for another week.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>One stepping stone with the reward of its day.</summary>
internal sealed class UISevenDaysLoginItem : Widget
{
    public UISevenDaysLoginItem(SevenDaysLoginService login, SevenDaysLoginEntity day)
    {
        bool isLast = day.Id == SevenDaysLoginTable.Days - 1;
        string title = LocalizeText.GetLocalize("SevenDaysLogin/Day", day.Id + 1);
        Name = $"Day{day.Id + 1}";
        // Day 0 stands at (-680, -262), day 1 at (-530, -60) and day 5 at (70, -60), a zigzag in
        // steps of 150. The last day has a place of its own.
        At = isLast ? new Vector2(490, -170) : new Vector2(-680 + 150 * day.Id, day.Id % 2 == 0 ? -262 : -60);
        // Claim returns null for a day that is not ready, and the second argument fits the reason:
        // with CurrentDay 2, day 4 gets the text to come back and day 1 the one for claimed
        // prizes.
        UIPrizeButton prize = new(day.Reward, isLast ? 270 : 132, isLast ? ERarity.Legendary : ERarity.Rare, () => login.StateOf(day.Id))
        {
            Name = $"ButtonDay{day.Id + 1}",
            At = new Vector2(0, isLast ? 196 : 84),
            Clicked = () => PrizeAnswers.Show(login.Claim(day), day.Id > login.CurrentDay ? "Notice/Notice.PleaseComebackInNextDay" : PrizeAnswers.AlreadyClaimed),
        };
        Children =
        [
            new Image(isLast ? "login-week/stone.large" : $"login-week/stone.{day.Id % 2}"),
            new Widget { At = new Vector2(0, 220), IsActive = isLast, Children = [UIPrizeButton.Rays(580)] },
            prize,
            new Label
            {
                Text = () => title,
                Style = isLast ? TextStyle.Huge with { Size = 64 } : TextStyle.Button with { Size = 32 },
                TintOf = () => day.Id == login.CurrentDay ? TextStyle.Critical.Color : Color.White,
                At = new Vector2(0, isLast ? -66 : -26),
            },
        ];
    }
}
