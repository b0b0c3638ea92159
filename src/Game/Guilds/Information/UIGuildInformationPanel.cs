using System.Numerics;
using Game.UI;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>All details of any guild: flag and facts on the left, members on the right. They are updated live while the panel is open.</summary>
public sealed class UIGuildInformationPanel : BaseGuildDialog
{
    /// <summary>A player cannot watch the own requests, so declined ones are found by polling.</summary>
    private const float RequestPollSeconds = 3;

    private readonly GuildMembership membership;

    public UIGuildInformationPanel(GuildMembership membership, GuildRegionTable regions, GuildActivityCrateTable crates)
    {
        this.membership = membership;
        Roster = new GuildRoster(() => Guild);
        Column facts = new()
        {
            Grow = 1,
            Spacing = 16,
            Align = Align.Stretch,
            Children =
            [
                Fact("members", "Guild/Title_Members", () => UIGuildKit.Seats(Guild)),
                Fact("power", "Guild/Title_Power", () => !Roster.IsKnown ? "..." : (Phrase)$"{Roster.Power:0}"),
                Fact("cup", "Guild/Title_Activity_Crate", () => $"{crates.CountUnlocked(Guild)}"),
                Fact("region", "Guild/Title_Region", () => regions.TitleOf(Guild.GuildRegion)),
                Fact("level", "Guild/Title_MinLevel", () => $"{Guild.GuildMinLevel}"),
                Fact("door", "Guild/Title_JoinType", () => Guild.GuildJoinType.GetGuildJoinLocalize()),
            ],
        };
        Content = new UIWindow
        {
            Title = "Guild/Title_Information",
            HasClose = true,
            Size = new Vector2(1800, 940),
            At = new Vector2(0, -20),
            Body = new Row { Spacing = 24, Align = Align.Stretch, Children = [Sheet(facts), MemberList()] },
        };
    }

    public Guild Guild { get; private set; } = new();

    public GuildRoster Roster { get; }

    private bool IsOwn => GameGuildService.Member.GuildId == Guild.GuildId;

    private bool IsLed => IsOwn && GameGuildService.IsOwner(Guild);

    private bool MayAsk => GameGuildService.Member.GuildId == "" && !GameGuildService.IsSentRequest(Guild);

    public void Show(Guild guild)
    {
        Guild = guild;
        Add(Roster);
        Show();
        GameGuildService.GuildService.SubscribeGuildChange(guild.GuildId!, Changed);
        WhenLeft(() => GameGuildService.GuildService.UnsubscribeGuildChange(guild.GuildId!, Changed));
        Every(RequestPollSeconds, () =>
        {
            if (GameGuildService.IsOnline && GameGuildService.IsSentRequest(Guild))
                GameGuildService.Run(GuildCalls.Quietly(GameGuildService.UpdateRequestFromUser));
        });
    }

    private static Row Fact(string icon, string caption, Func<Phrase> value) => new()
    {
        Spacing = 10,
        Children =
        [
            new Image($"guild-icons/{icon}") { Size = new Vector2(48) },
            new Label { Key = caption, Style = UIGuildKit.InkBody, Grow = 1, TextAlign = UIGuildKit.Left },
            new Label { Text = value, Style = UIGuildKit.Ink with { Size = 29 } },
        ],
    };

    private void Changed(GuildSnapshot snapshot)
    {
        GameGuildService.Cache.RemoveGuildCache(snapshot.Key);
        if (snapshot.As<Guild>() is { } guild)
        {
            GameGuildService.Cache.AddGuildCache(Guild = guild);
            return;
        }

        if (!IsOwn)
            GuildCalls.ShowNotice("Guild/Reason_NoGuild");
        Close();
    }

    private Plate Sheet(Column facts) => new(UIGuildKit.Parchment)
    {
        Width = 850,
        Children =
        [
            new Column
            {
                Anchor = Anchor.Fill,
                Margin = new Edges(64, 46, 64, 48),
                Spacing = 16,
                Align = Align.Stretch,
                Children =
                [
                    new Label { Text = () => Guild.GuildName, IsPlain = true, Style = UIGuildKit.Ink with { Size = 56 }, Height = 66 },
                    new Row { Spacing = 48, Margin = new Edges(22, 0, 0, 0), Children = [new UIGuildFlagPreview { Flag = () => Guild.GuildFlag, Height = 370, IsWaving = true }, facts] },
                    new Label { Text = () => Guild.GuildDescription, IsPlain = true, Style = UIGuildKit.InkBody with { Size = 28 }, Wraps = true, Grow = 1 },
                    new Row { Spacing = Kit.Gap, Spread = Align.Center, Children = Buttons() },
                ],
            },
        ],
    };

    private Widget[] Buttons() =>
    [
        CommandButton("Join", ButtonLook.Primary, () => MayAsk && Guild.GuildJoinType != EGuildJoin.RequestJoin, () => membership.Run(membership.Join(Guild))),
        CommandButton("Request", ButtonLook.Primary, () => MayAsk && Guild.GuildJoinType == EGuildJoin.RequestJoin, () => membership.Run(membership.Request(Guild))),
        CommandButton("CancelRequest", ButtonLook.Secondary, () => GameGuildService.IsSentRequest(Guild), () => membership.Run(membership.CancelRequest(Guild))),
        CommandButton("Leave", ButtonLook.Danger, () => IsOwn && !IsLed, () => membership.Confirm("Guild/Ask_Leave", Guild.GuildName, () => membership.Leave(Guild))),
        CommandButton("Delete", ButtonLook.Danger, () => IsLed, () => membership.Confirm("Guild/Ask_Delete", Guild.GuildName, () => membership.Delete(Guild))),
        CommandButton("Requests", ButtonLook.Primary, () => IsLed && GameGuildService.HasSentRequestToGuild, static () => PanelManager.Open<UIGuildRequestsPanel>()),
    ];

    private static UIBaseButton CommandButton(string name, ButtonLook look, Func<bool> isShown, Action clicked) =>
        new() { Name = $"Button{name}", Key = $"Guild/Title_{name}", Look = look, MinWidth = 320, IsShown = isShown, IsDefault = look == ButtonLook.Primary, Clicked = clicked };

    private UIGuildAlcove MemberList() => new()
    {
        Rows = () => Roster.Members.Count,
        Grow = 1,
        Children =
        [
            new ScrollList<Member>
            {
                Anchor = Anchor.Fill,
                Margin = 4,
                Padding = new Edges(24, 22),
                Spacing = new Vector2(6),
                Items = () => Roster.Members,
                ReusedRow = slot => new UIGuildInformationMemberItem(() => slot.Index, () => slot.Item, () => Guild),
            },
            new UIEmptyState("guild-icons/members", UIGuildKit.LonelyKey(GameGuildService)) { At = new Vector2(0, 16), IsShown = () => IsOwn && Guild.GuildMembers.Count == 1 },
            UIGuildKit.Spinner(() => Roster.IsLoading),
        ],
    };
}
