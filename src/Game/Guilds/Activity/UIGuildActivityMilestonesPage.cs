using System.Numerics;
using Game.UI;

namespace Game.Guilds;

/// <summary>The member's own weekly goals: those that can be claimed first, the claimed ones last.</summary>
public sealed class UIGuildActivityMilestonesPage : UIContentTab
{
    private readonly GuildRewards rewards = Host.Current.Get<GuildRewards>();
    private IReadOnlyList<GuildActivityMilestoneEntity> order = Host.Current.Get<GuildActivityMilestoneTable>().Rows;

    public UIGuildActivityMilestonesPage() => Add(new UIGuildAlcove("Guild/Title_Milestone_Desc")
    {
        Children =
        [
            new ScrollList<GuildActivityMilestoneEntity>
            {
                Anchor = Anchor.Fill,
                Margin = new Edges(140, 84, 140, 16),
                Spacing = new Vector2(8),
                Items = () => order,
                Row = milestone => new UIGuildActivityMilestone_Item(milestone),
            },
        ],
    });

    /// <summary>The rows are sorted only when the page is shown, so that none moves away under the pointer.</summary>
    public override void Show()
    {
        base.Show();
        order = [.. order.OrderBy(milestone => rewards.StateOf(milestone))];
    }
}
