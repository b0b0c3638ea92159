using System.Numerics;
using Game.Core;
using Game.UI;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>A player in a list: place, online status, name, role and level. A click opens the tooltip. Leaderboard and request rows add columns.</summary>
public class UIGuildInformationMemberItem : UIBaseButton
{
    private readonly GameGuildService guilds = Host.Current.Get<GameGuildService>();
    private readonly Func<Member> member;
    private readonly Func<Guild> guild;

    public UIGuildInformationMemberItem(Func<int> index, Func<Member> member, Func<Guild> guild)
    {
        (this.member, this.guild) = (member, guild);
        Name = "RowMember";
        Look = ButtonLook.None;
        Height = 108;
        Padding = new Edges(22, 8, 30, 14);
        Face.Spacing = 16;
        Face.Add(Number = new Widget { Size = new Vector2(72), Children = [new Label { Text = () => $"{index() + 1}", Style = TextStyle.Button }] });
        Face.Add(new Image { Name = "Lamp", Size = new Vector2(68), Sprite = () => member().Status ? "guild-icons/lamp.on" : "guild-icons/lamp.off" });
        Face.Add(new Column
        {
            Grow = 1,
            Align = Align.Start,
            Children =
            [
                new Label { Text = () => member().Name, IsPlain = true, Style = TextStyle.Button with { Size = 34 } },
                new Label { Text = () => $"{LocalizeText.GetLocalize(RoleKey)} - {LocalizeText.GetLocalize(StatusKey(member().Status))}", Style = TextStyle.Small },
            ],
        });
        Face.Add(new Image("guild-icons/crown") { Name = "Crown", Size = new Vector2(64), IsShown = () => IsLeader });
        Face.Add(new Widget { Width = 120, Children = [UIGuildKit.Fact("guild-icons/level", () => $"{member().Level}", TextStyle.Button)] });
    }

    /// <summary>The widget with the row's number, which subclasses may decorate.</summary>
    protected Widget Number { get; }

    protected virtual string RoleKey => IsLeader ? "Guild/Title_Member_Leader" : "Guild/Title_Member_Member";

    private bool IsLeader => member().PlayerId == guild().GuildCreatorUID;

    internal static string StatusKey(bool isOnline) => isOnline ? "Guild/Title_Member_Online" : "Guild/Title_Member_Offline";

    /// <summary>Whether the tooltip has the leader's buttons in this list.</summary>
    protected virtual bool HasLeaderButtons => true;

    protected override void Action() => PanelManager.Open<UIMemberGuildTooltipView>(tooltip => tooltip.Show(member(), ToScreen(Area.Centre), HasLeaderButtons));

    protected override void Draw(Batch batch) =>
        batch.NineSlice(Sprites.Get(member().PlayerId == guilds.Member.PlayerId ? Kit.RowOn : Kit.Row), Matrix3x2.Identity, DrawnArea, Color.White);
}
