using System.Numerics;
using Game.Core;
using Game.Meta;
using Game.UI;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>One milestone with its progress bar, reward and state.</summary>
public sealed class UIGuildActivityMilestone_Item : Plate
{
    public UIGuildActivityMilestone_Item(GuildActivityMilestoneEntity milestone)
    {
        GameGuildService guilds = Host.Current.Get<GameGuildService>();
        GuildRewards rewards = Host.Current.Get<GuildRewards>();
        string title = LocalizeText.GetLocalize($"Guild/Title_{milestone.Mission}", milestone.Target);
        UIIconText reward = new() { Width = 140, Style = TextStyle.Button };
        reward.Set(milestone.Reward.Data);
        Height = 128;
        Picture = () => Is(EGoalState.Claimable) ? "quests/slip.ready" : "quests/slip";
        UIProgress bar = new()
        {
            Amount = () => (float)Progress() / milestone.Target,
            Text = () => Is(EGoalState.InProgress) ? (Phrase)$"{Progress().AsScore()}/{((double)milestone.Target).AsScore()}" : "",
        };
        UIBaseButton claim = new()
        {
            Name = $"ButtonClaimMilestone{milestone.Id}",
            Key = "Common/Claim",
            Look = ButtonLook.Primary,
            Size = new Vector2(220, 84),
            IsDefault = true,
            IsShown = () => Is(EGoalState.Claimable),
            Clicked = () => rewards.Claim(milestone),
        };
        Add(new Row
        {
            Anchor = Anchor.Fill,
            Margin = new Edges(44, 10, 34, 12),
            Spacing = 32,
            Children =
            [
                new Image("resources/GuildPoint") { Size = new Vector2(88) },
                new Column { Grow = 1, Spacing = 6, Align = Align.Stretch, Children = [new Label { Text = () => title, Style = UIGuildKit.Ink, TextAlign = UIGuildKit.Left }, bar] },
                reward,
                new Widget
                {
                    Width = 220,
                    Children =
                    [
                        claim,
                        new Image("quests/stamp") { Size = new Vector2(150, 96), IsShown = () => Is(EGoalState.Done) },
                        new Label { Key = "Guild/Title_InProgress", Style = UIGuildKit.InkBody, IsShown = () => Is(EGoalState.InProgress) },
                    ],
                },
            ],
        });

        bool Is(EGoalState state) => rewards.StateOf(milestone) == state;

        double Progress() => guilds.ActivityPackage.Milestone.GetValueTracker(milestone.Mission);
    }
}
