using System.Numerics;
using Game.Data;
using Game.Online;
using Game.UI;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>The guild's flag, name, members, power and online count. A click opens the guild's information.</summary>
public sealed class UIGuildPreviewInformationView : UIBaseButton
{
    private readonly Func<Guild> guild;

    public UIGuildPreviewInformationView(Func<Guild> guild, GuildRoster roster)
    {
        GameGuildService guilds = Host.Current.Get<GameGuildService>();
        FilledText online = new("Guild/Title_Member_CountOnline");
        this.guild = guild;
        Name = "ButtonGuildInformation";
        Look = ButtonLook.None;
        Size = new Vector2(640, 630);
        Padding = 0;
        Add(new UIGuildFlagPreview { Flag = () => guild().GuildFlag, Anchor = Anchor.Top, Height = 446, IsWaving = true });
        Add(new Plate(Kit.Header)
        {
            Anchor = Anchor.Bottom,
            At = new Vector2(0, 84),
            Size = new Vector2(640, 100),
            Children =
            [
                new Label { Text = () => guild().GuildName, IsPlain = true, Style = TextStyle.Title, Margin = new Edges(96, 10, 96, 0) },
                new Image("features-2/info") { Size = new Vector2(56), Anchor = Anchor.Right, At = new Vector2(-28, -6) },
                new Image(Kit.Badge) { Size = new Vector2(40), Anchor = Anchor.TopRight, At = new Vector2(-10, -4), IsShown = () => guilds.HasSentRequestToGuild },
            ],
        });
        Add(new Row
        {
            Anchor = Anchor.Bottom,
            At = new Vector2(10, 12),
            Spacing = 36,
            Children =
            [
                new UIPill { Width = 180, Icon = static () => "guild-icons/members", Text = () => UIGuildKit.Seats(guild()) },
                new UIPill { Width = 160, Icon = static () => "guild-icons/power", Text = () => !roster.IsKnown ? "..." : (Phrase)$"{roster.Power:0}" },
                new UIPill { Width = 220, Icon = static () => "guild-icons/lamp.on", Text = () => !roster.IsKnown ? "..." : online.With(roster.Online) },
            ],
        });
    }

    protected override void Action() => PanelManager.Open<UIGuildInformationPanel>(panel => panel.Show(guild()));
}
