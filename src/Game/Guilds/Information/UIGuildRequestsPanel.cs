using System.Numerics;
using Game.UI;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>The pending requests to join the guild. The list is updated live, and the panel closes when the player no longer leads the guild.</summary>
public sealed class UIGuildRequestsPanel : BaseGuildDialog
{
    private readonly FlowGroup reading = new(TimeKind.Real);
    private readonly GuildCalls calls;

    /// <summary>Each row keeps its request, so that its buttons always act on the player whom the row shows.</summary>
    private List<(GuildRequest Request, Member Member)> memberRequests = [];
    private bool isLoading;

    public UIGuildRequestsPanel(GuildMembership membership, GuildCalls calls)
    {
        this.calls = calls;
        Content = new UIWindow
        {
            Title = "Guild/Title_Requests",
            HasClose = true,
            Size = new Vector2(1800, 860),
            Body = new Row { Spacing = 24, Align = Align.Stretch, Children = [Door(), List(membership)] },
        };
    }

    public override void Show()
    {
        base.Show();
        GameGuildService.GuildRequestListener.OnGuildRequestChange += Follow;
        WhenLeft(() =>
        {
            GameGuildService.GuildRequestListener.OnGuildRequestChange -= Follow;
            reading.Stop();
        });
        Follow();
    }

    /// <summary>The open door, with the first applicant on its step.</summary>
    private UIGuildAlcove Door() => new()
    {
        Width = 520,
        IsClipping = true,
        Children =
        [
            new Image("guild-scenes/door") { Anchor = Anchor.Bottom, At = new Vector2(0, 24) },
            new UIGuildHallGuest(() => memberRequests.Count > 0 ? memberRequests[0].Member : null, height: 260) { Anchor = Anchor.Bottom, At = new Vector2(24, 30) },
        ],
    };

    private UIGuildAlcove List(GuildMembership membership) => new()
    {
        Grow = 1,
        Rows = () => memberRequests.Count,
        Children =
        [
            new ScrollList<(GuildRequest Request, Member Member)>
            {
                Anchor = Anchor.Fill,
                Margin = 4,
                Padding = new Edges(24, 22),
                Spacing = new Vector2(6),
                Items = () => memberRequests,
                ReusedRow = slot => new UIGuildRequestItem(slot, OwnGuild, membership),
            },
            new UIEmptyState("guild-icons/members", "Guild/Empty_Requests") { At = new Vector2(0, 60), IsShown = () => !GameGuildService.HasSentRequestToGuild },
            UIGuildKit.Spinner(() => isLoading && memberRequests.Count == 0),
        ],
    };

    private void Follow()
    {
        reading.Stop();
        memberRequests.RemoveAll(row => !GameGuildService.AllRequestJoinMyGuild.Contains(row.Request));
        if (GameGuildService.IsLeader)
            reading.Run(Read([.. GameGuildService.AllRequestJoinMyGuild.Take(GuildLimits.MembersPerRead)]));
        else
            Close();
    }

    private async Task Read(GuildRequest[] requests)
    {
        isLoading = true;
        Task<ResponseData<List<Member>>?> read = calls.Try(() => GameGuildService.MemberService.GetMembers(requests.Select(static one => one.MemberId)), isWanted: () => IsOpen);
        if ((await reading.Await(read, float.PositiveInfinity))?.Data is { } members)
            memberRequests = [.. requests.Join(members, static request => request.MemberId, static member => member.PlayerId, static (request, member) => (request, member))];
        isLoading = false;
    }
}
