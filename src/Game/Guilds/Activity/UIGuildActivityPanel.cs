using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Online;
using Game.UI;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>The guild's weekly activity, with tabs for crates, milestones, leaderboard, events and shop.</summary>
public sealed class UIGuildActivityPanel : BaseGuildDialog
{
    private readonly UITabControl tabControl;

    public UIGuildActivityPanel(GuildRewards rewards)
    {
        UIHeader title = new() { Anchor = Anchor.Top, At = new Vector2(0, -12), MinWidth = 520, Components = [new UITweenFadeMove { Offset = new Vector2(0, 160) }] };
        tabControl = new UITabControl
        {
            Anchor = new Anchor(new Vector2(0.5f, 0), new Vector2(0.5f, 1), new Vector2(0.5f)),
            Width = 1840,
            Margin = new Edges(0, UIScreenBar.Room + 8, 0, Kit.EdgeMargin),
            Components = [new UITweenFadeMove { Offset = new Vector2(0, -120) }],
            OnChangeTabButton = button => title.Title = ((UIGuildActivityButton)button).TitleKey,
            Tabs =
            [
                (new UIGuildActivityButton(EGuildActivity.Crate, () => rewards.HasCrate), new UIGuildActivityCrate_Page(() => OwnGuild)),
                (new UIGuildActivityButton(EGuildActivity.Milestone, () => rewards.HasMilestone), new UIGuildActivityMilestonesPage()),
                (new UIGuildActivityButton(EGuildActivity.Leaderboard), new UIGuildActivityLeaderboard_Page(() => OwnGuild)),
                (new UIGuildActivityButton(EGuildActivity.GuildEvents), new UIGuildActivityGuildEvents_Page()),
                (new UIGuildActivityButton(EGuildActivity.GuildShop), new UIGuildActivityGuildShop_Page()),
            ],
        };
        tabControl.Add(new UIGuildWeekClock { Anchor = Anchor.TopRight, Margin = new Edges(0, 8, 20, 0) });
        Add(new UITimberHall(), index: 0);
        Content = new Overlay
        {
            Children =
            [
                tabControl,
                new UIScreenBar(),
                title,
                new UIPill
                {
                    Anchor = Anchor.TopLeft,
                    Margin = new Edges(230, 34, 0, 0),
                    Icon = static () => "resources/GuildPoint",
                    Text = () => $"{((double)OwnGuild.GuildPoint).AsScore()}",
                    Components = [new UITweenFadeMove { Offset = new Vector2(0, 160) }],
                },
                new UIResourcePanel(EResource.Gem) { Anchor = Anchor.TopRight, Margin = new Edges(0, 34, 350, 0), Components = [new UITweenFadeMove { Offset = new Vector2(0, 160) }] },
                new UIGuildHonorPointPanel(),
            ],
        };
    }

    public void Show(EGuildActivity tab)
    {
        Show();
        tabControl.SetTab((int)tab);
    }
}
