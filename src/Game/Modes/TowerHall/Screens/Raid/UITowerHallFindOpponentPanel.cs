/*
 * Fills the time between booking a raid and launching it. Show ties raids.Launch to the closing of
 * the panel and sets a random time-out, while OnUpdate merely moves the spyglass over the map.
 * Destruction of the panel goes another way and cancels the raid.
 */
using System.Numerics;
using Game.UI;

namespace Game.Modes;

/// <summary>Shows a search animation for a few seconds and then starts the booked raid.</summary>
public sealed class UITowerHallFindOpponentPanel : Panel
{
    private const int FewestSeconds = 4;
    private const int MostSeconds = 6;

    private static readonly Vector2 Reach = new(300, 130);

    private readonly RaidService raids;
    private readonly WidgetEffect wander;

    public UITowerHallFindOpponentPanel(RaidService raids)
    {
        this.raids = raids;
        Image spyglass = new("hall-search/spyglass") { Size = new Vector2(340), At = new Vector2(60, -60) };
        wander = spyglass.AddEffect();
        OverrideBack = true;
        Content = new UIWindow
        {
            Title = "TowerHall/Title_Searching",
            Body = new Column
            {
                Spacing = 16,
                Children =
                [
                    new Image("hall-search/map") { Size = new Vector2(960, 560), Children = [spyglass] },
                    new Label { Key = "TowerHall/Title_SearchHint", Style = TextStyle.Body, Width = 900, Wraps = true },
                ],
            },
        };
    }

    public override void Show()
    {
        base.Show();
        Sounds.Play("Hall/Search");
        // Launch is attached before the time-out is set, so the handler is in place whenever the
        // panel closes.
        OnClosed += raids.Launch;
        TimeOut(Dice.Range(FewestSeconds, MostSeconds + 1));
    }

    public override void OnUpdate()
    {
        double time = RealTime.Now;
        // The sines run at different speeds, which makes the glass roam instead of swinging along
        // one line. It stays within 300 units sideways and 130 up or down of its place.
        wander.Shift = Reach * new Vector2((float)Math.Sin(time * 1.1), (float)Math.Sin(time * 1.9));
        wander.Rotation = 6 * (float)Math.Sin(time * 1.5);
    }

    /// <summary>Refunds the raid if the scene is closed before the search ends.</summary>
    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (!Host.Current.IsQuitting)
            raids.Cancel();
    }
}
