/*
 * Shows the current week's days and a button to the bundle screen. The constructor lays out the
 * window and fills it once, then each OnUpdate calls SetupDayItems, which returns at once unless
 * the service reports another week. The field week holds the number for which the stones were
 * built.
 */
using System.Numerics;
using Game.UI;

namespace Game.Meta;

/// <summary>The login week as six stepping stones across a pond that lead to a large seventh.</summary>
public sealed class UISevenDaysLoginPanel : Panel
{
    private readonly SevenDaysLoginService login;
    private readonly Widget dayItems = new() { Anchor = Anchor.Fill };
    private readonly FilledText title = new("SevenDaysLogin/Title");
    /// <summary>
    /// Weeks count from 0, so -1 makes the call in the constructor build the first stones.
    /// </summary>
    private int week = -1;

    public UISevenDaysLoginPanel(SevenDaysLoginService login)
    {
        this.login = login;
        Label hint = new()
        {
            Key = "Notice/Notice.PleaseComebackInNextDay",
            Style = TextStyle.Title,
            Anchor = Anchor.Top,
            At = new Vector2(-120, -56),
            IsShown = () => !login.CanClaim,
        };
        Content = new UIWindow
        {
            TitleText = () => title.With(login.CurrentEvent + 1),
            HasClose = true,
            Body = new Widget { Size = new Vector2(1640, 760), Children = [new Image("login-week/pond"), dayItems, hint, BundleButton()] },
        };
        SetupDayItems();
    }

    public override void OnUpdate() => SetupDayItems();

    /// <summary>Called again when a new week begins while the screen is open.</summary>
    private void SetupDayItems()
    {
        // When the last week repeats, its number stays the same and the stones are kept; their
        // lambdas then show the days as unclaimed again.
        if (week == login.CurrentEvent)
            return;

        week = login.CurrentEvent;
        // The loop walks a copy, because destroying a stone may change the list of children.
        foreach (SceneObject stone in dayItems.Children.ToArray())
            stone.Destroy();
        // False sorts before true, so the odd days 1, 3 and 5 are added first and then 0, 2, 4 and
        // 6. Within each group the order of the table is kept.
        foreach (SevenDaysLoginEntity day in login.RewardSeason.OrderBy(static day => day.Id % 2 == 0))
            dayItems.Add(new UISevenDaysLoginItem(login, day));
    }

    private UIMenuButton BundleButton() => new()
    {
        Name = "ButtonBundles",
        Anchor = Anchor.TopLeft,
        At = new Vector2(44, -44),
        Picture = () => login.IsWeek2OrMore ? "offer-pictures/gifts" : "play-gifts/parcel.2",
        Title = "Events/Bundles",
        Components = [new SevenDaysLoginBundleNotifyCondition(login)],
        Children = [new UIBadge()],
        Clicked = static () => PanelManager.Open<UISevenDaysLoginBundlePanel>(),
    };
}
