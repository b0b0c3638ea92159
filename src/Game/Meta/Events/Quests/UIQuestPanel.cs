/*
 * Builds the quest screen from three tabs, each pairing a button that carries a notify condition
 * with its page. The daily and achievement pages receive this panel as an argument. ShowWorld is
 * the way in for callers that want a certain world instead of the usual opening.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>Daily quests, achievements and the milestones of the worlds, on three tabs.</summary>
public sealed class UIQuestPanel : Panel
{
    private readonly UITabControl tabs;

    public UIQuestPanel(Host host)
    {
        UIScreenBar bar = new(EResource.Gold, EResource.Gem);
        tabs = new UITabControl
        {
            Anchor = Anchor.Center,
            Size = new Vector2(1820, 936),
            At = new Vector2(0, -58),
            Components = [new UITweenFadeMove { Offset = new Vector2(0, -120) }],
            Tabs =
            [
                (Tab("Daily", host.Create<DailyQuestNotifyCondition>()), host.Create<UIDailyQuestPage>(this)),
                (Tab("Achievements", host.Create<AchievementQuestNotifyCondition>()), host.Create<UIAchievementQuestPage>(this)),
                (Tab("Worlds", host.Create<DungeonWorldNotifyCondition>()), host.Create<UIDungeonWorldPage>()),
            ],
        };
        Add(new UIWorldBackdrop(), index: 0);
        Content = new Overlay { Children = [tabs, bar] };
    }

    /// <summary>Opens on the milestones of a world.</summary>
    public void ShowWorld(int dungeon)
    {
        Show();
        // The result is taken as not null, which relies on the constructor adding the Worlds tab.
        UIDungeonWorldPage page = tabs.GetContentTab<UIDungeonWorldPage>(out UIButtonTab? tab)!;
        tabs.SetTab(tab!, page);
        // Comes last, so that the requested world is the final choice whatever was shown before.
        page.Show(dungeon);
    }

    /// <summary>
    /// The name forms both the widget name and the text key: "Daily" gives TabDaily and
    /// Quest/Tab_Daily.
    /// </summary>
    private static UIButtonTab Tab(string name, NotifyCondition news) =>
        new() { Name = $"Tab{name}", Key = $"Quest/Tab_{name}", MinWidth = 280, Components = [news], Children = [new UIBadge { At = new Vector2(-12, 0) }] };
}
