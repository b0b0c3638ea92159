/*
 * Lays out the check-in week and routes both ways of claiming through one method. The plain button
 * passes the service's Claim and the ad button its ClaimX2 to the page's own Claim, which shows
 * the returned loot after a pause. The buttons and the label that replaces them follow CanClaim,
 * so they swap without any call from here.
 */
using System.Numerics;
using Game.Data;
using Game.Online;
using Game.UI;

namespace Game.Meta;

/// <summary>Six calendar leaves and a wide seventh, with the buttons that claim today's.</summary>
public sealed class UIDailyCheckinPage : UIContentTab
{
    /// <summary>The stamp is seen before the pop-up covers it.</summary>
    private const float SecondsToPopup = 0.55f;

    private static readonly Vector2 Leaf = new(280, 280);

    private readonly DailyCheckinService checkin;

    public UIDailyCheckinPage(DailyCheckinService checkin)
    {
        this.checkin = checkin;
        const int LastDay = DailyCheckinTable.Days - 1;
        Grid week = new()
        {
            Columns = 3,
            Cell = Leaf,
            Spacing = new Vector2(Kit.Gap),
            Children = [.. Enumerable.Range(0, LastDay).Select(day => new UIDailyCheckinItem(checkin, day, isLarge: false))],
        };
        // Six leaves in three columns make two rows, so this height of 2 * 280 plus the gap
        // matches the grid.
        UIDailyCheckinItem last = new(checkin, LastDay, isLarge: true) { Size = new Vector2(440, 2 * Leaf.Y + Kit.Gap) };
        Add(new Column { Spacing = 28, Children = [new Row { Spacing = Kit.Gap, Children = [week, last] }, Buttons()] });
    }

    private Row Buttons() => new()
    {
        Spacing = 32,
        Height = 96,
        Children =
        [
            new UIBaseButton { Name = "ButtonClaim", Key = "Common/Claim", MinWidth = 300, IsDefault = true, IsShown = () => checkin.CanClaim, Clicked = () => Claim(checkin.Claim) },
            new UIAdButton
            {
                Place = "daily_checkin",
                Placement = "checkin_doublereward",
                Key = "Shop/ClaimDouble",
                Look = ButtonLook.Primary,
                MinWidth = 300,
                IsShown = () => checkin.CanClaim,
                Rewarded = () => Claim(checkin.ClaimX2),
            },
            new Label { Name = "Claimed", Key = "Shop/ComeBack", Style = TextStyle.Title, IsShown = () => !checkin.CanClaim },
        ],
    };

    private void Claim(Func<List<LootParams>?> claim)
    {
        // The claim is the first operand, so it is made even if the page or shop has closed; only
        // the pop-up is dropped then, as it is for null or empty loot. The stamp's drop and bounce
        // take 0.2 seconds each, 0.4 in all, which ends before the pop-up's 0.55.
        if (claim() is { Count: > 0 } loot && IsAlive && FindAbove<Panel>() is { IsOpen: true } shop)
            shop.Delay(SecondsToPopup, () => PanelManager.ShowRewards(loot, isLoot: false));
    }
}
