using System.Numerics;
using Game.Meta;
using Game.UI;

namespace Game.Guilds;

/// <summary>The hall of the player's guild: its flag over the hearth, the log on the left and the chest on the right.</summary>
public sealed class UIGuildHallPanel : BaseGuildDialog
{
    private static readonly float[] GuestPlaces = [-215, 215, -350, 350];

    private readonly UIGuildPreviewInformationView header;

    public UIGuildHallPanel()
    {
        Roster = new GuildRoster(() => OwnGuild);
        header = new UIGuildPreviewInformationView(() => OwnGuild, Roster) { At = new Vector2(0, 209), Components = [new UITweenFadeMove { Offset = new Vector2(0, 200) }] };
        Add(new UITimberHall { HasHearth = true }, index: 0);
        Content = new Overlay
        {
            Children =
            [
                header,
                new UIGuildActivityMessagesView(GameGuildService.Member.GuildId) { At = new Vector2(-680, -30), Components = [new UITweenFadeMove { Offset = new Vector2(-200, 0) }] },
                new UIGuildActivityChestView(() => OwnGuild) { At = new Vector2(680, -60), Components = [new UITweenFadeMove { Offset = new Vector2(200, 0) }] },
                new Overlay
                {
                    TouchMode = TouchMode.Transparent,
                    Components = [new UITweenFadeMove()],
                    Children =
                    [
                        .. GuestPlaces
                            .Select((x, place) => new UIGuildHallGuest(() => Roster.FindOnline(place))
                            {
                                LooksLeft = place % 2 == 1,
                                At = new Vector2(x, UITimberHall.FloorLine - (place < 2 ? 48 : 14)),
                            })
                            .Reverse(),
                    ],
                },
                new UIScreenBar(),
                new UIGuildHonorPointPanel(),
            ],
        };
    }

    public GuildRoster Roster { get; }

    /// <summary>Closes at once without a guild to show, since the home screen reopens the hall after a battle in which the player may have been removed.</summary>
    public override void Show()
    {
        Add(Roster);
        base.Show();
        if (GameGuildService.OwnGuild == null)
            Close();
        else
            Add(new SoundSource { Clip = Sounds.Find("Guild/Fire"), IsLooping = true, Volume = 0.6f, PlaysAtOnce = true });
    }

    public void ShowFounded()
    {
        Show();
        Sounds.Play("Guild/Founded");
        Celebration.Confetti(header);
    }
}
