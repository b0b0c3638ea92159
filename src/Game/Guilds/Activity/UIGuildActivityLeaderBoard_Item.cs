using System.Numerics;
using Game.Core;
using Game.UI;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>A member's row with the member's points, and a medal for the first three places.</summary>
public sealed class UIGuildActivityLeaderBoard_Item : UIGuildInformationMemberItem
{
    private static readonly string[] Medals = ["guild-icons/medal.gold", "guild-icons/medal.silver", "guild-icons/medal.bronze"];

    public UIGuildActivityLeaderBoard_Item(ListSlot<UIGuildActivityLeaderboard_Page.MemberModel> slot, Func<Guild> guild)
        : base(() => slot.Index, () => slot.Item.Member, guild)
    {
        Number.Add(new Image { Size = new Vector2(100), At = new Vector2(0, 10), Sprite = () => slot.Index < Medals.Length ? Medals[slot.Index] : "" }, index: 0);
        Face.Add(new UIPill { Width = 190, Margin = new Edges(50, 0, 0, 0), Icon = static () => "resources/GuildPoint", Text = () => $"{((double)slot.Item.GuildPoint).AsScore()}" });
    }

    protected override bool HasLeaderButtons => false;
}
