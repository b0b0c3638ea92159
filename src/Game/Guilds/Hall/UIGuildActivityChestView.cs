using System.Numerics;
using Game.Data;
using Game.Online;
using Game.UI;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>This week's trophies on shelves above a chest. A click opens the activity screen.</summary>
public sealed class UIGuildActivityChestView : UIBaseButton
{
    private const int CupsPerShelf = 5;

    public UIGuildActivityChestView(Func<Guild> guild)
    {
        GuildActivityCrateTable crates = Host.Current.Get<GuildActivityCrateTable>();
        GuildRewards rewards = Host.Current.Get<GuildRewards>();
        FilledText trophies = new("Guild/Title_TrophiesUnlocked");
        Func<bool> hasNews = () => rewards.HasCrate || rewards.HasMilestone;
        Name = "ButtonGuildActivity";
        Look = ButtonLook.None;
        Size = new Vector2(500, 880);
        Padding = 0;
        IsDefault = true;
        Add(new Column
        {
            Anchor = Anchor.Top,
            Spacing = 6,
            Children =
            [
                .. crates.Rows.Chunk(CupsPerShelf).Select(shelf => Shelf(shelf, guild)),
                new Label { Text = () => trophies.With(crates.CountUnlocked(guild())), Style = TextStyle.Button },
                new UIGuildWeekClock(),
            ],
        });
        Add(new Image(Kit.Rays) { Size = new Vector2(560), At = new Vector2(0, -160), Alpha = 0.55f, IsShown = hasNews, Components = [new Spinner { DegreesPerSecond = 16 }] });
        Add(new Image("guild-hall/chest") { At = new Vector2(0, -172) });
        Add(new Plate(ButtonPictures.Of(ButtonLook.Primary)!.Normal)
        {
            Anchor = Anchor.Bottom,
            Size = new Vector2(420, 104),
            Children =
            [
                new Label { Key = "Guild/Title_Activities", Style = TextStyle.Title, Margin = new Edges(24, 0, 24, 14) },
                new Image(Kit.Badge) { Size = new Vector2(40), Anchor = Anchor.TopRight.By(0.7f, 0.7f), IsShown = hasNews },
            ],
        });
    }

    protected override void Action() => PanelManager.Open<UIGuildActivityPanel>();

    private static Column Shelf(GuildActivityCrateEntity[] crates, Func<Guild> guild) => new()
    {
        Spacing = -8,
        Children =
        [
            new Row
            {
                Spacing = 4,
                Children =
                [
                    .. crates.Select(crate => new Image("guild-icons/cup")
                    {
                        Size = new Vector2(84),
                        TintOf = () => guild().GuildPoint >= crate.GuildPointRequire ? Color.White : Color.Hex("2A1830").WithAlpha(0.6f),
                    }),
                ],
            },
            new Plate("guild-hall/shelf") { Size = new Vector2(490, 56) },
        ],
    };
}
