using System.Numerics;
using Game.UI;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>A player who asks to join, with buttons to accept and decline.</summary>
public sealed class UIGuildRequestItem : UIGuildInformationMemberItem
{
    public UIGuildRequestItem(ListSlot<(GuildRequest Request, Member Member)> slot, Guild guild, GuildMembership membership)
        : base(() => slot.Index, () => slot.Item.Member, () => guild)
    {
        Face.Add(new UIBaseButton
        {
            Name = "ButtonDecline",
            Key = "Guild/Title_Decline",
            Look = ButtonLook.Danger,
            Size = new Vector2(200, 76),
            Clicked = () => membership.Run(membership.Decline(slot.Item.Request)),
        });
        Face.Add(new UIBaseButton
        {
            Name = "ButtonAccept",
            Key = "Guild/Title_Accept",
            Look = ButtonLook.Primary,
            Size = new Vector2(200, 76),
            Clicked = () => membership.Run(membership.Accept(slot.Item.Request)),
        });
    }

    protected override string RoleKey => "Guild/Title_Member_Applicant";

    protected override bool HasLeaderButtons => false;
}
