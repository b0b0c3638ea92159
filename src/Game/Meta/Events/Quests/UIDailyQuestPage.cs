/*
 * Lays out the daily tab: the medal count and the time left in the day, the list of quests, and
 * the bar of chests. GoalOf turns each playable quest into a Goal whose delegates ask QuestService
 * for its state. Claims go back to the same service, and Go leads through DailyQuestLocator. The
 * countdown ends at the next midnight in UTC.
 */
using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>A notice board with the day's quests pinned below a rope of chests.</summary>
public sealed class UIDailyQuestPage : UIContentTab
{
    private readonly UIQuestPanel panel;
    private readonly QuestService quests;

    public UIDailyQuestPage(UIQuestPanel panel, QuestService quests, DailyQuestTable table, DailyQuestProgressTable chests)
    {
        (this.panel, this.quests) = (panel, quests);
        // One image serves twice, as the icon beside the count and as the landing of the goal
        // list, so it must be the same instance in both.
        Image medal = new("goals/medal") { Size = new Vector2(104) };
        Children =
        [
            new Plate("quests/board") { Anchor = Anchor.Fill, Margin = -14 },
            new Column
            {
                Anchor = Anchor.TopLeft,
                Margin = new Edges(36, 24, 0, 0),
                Width = 330,
                Spacing = 8,
                Children =
                [
                    new Row { Spacing = 10, Children = [medal, new Label { Text = () => $"{quests.Medal}", Style = TextStyle.Huge }] },
                    new Row
                    {
                        Spacing = 10,
                        Children =
                        [
                            new Label { Key = "Common/TimeLeft_Quest_Title", Style = TextStyle.Label },
                            new UICountdown { End = static () => UtcClock.Now.Date.AddDays(1) },
                        ],
                    },
                ],
            },
            new UIGoalList(table.Playable.Select(GoalOf), lanes: 2, landing: medal) { Margin = new Edges(24, 218, 24, 12) },
            new UIDailyQuestMilestoneBar(quests, chests) { Anchor = Anchor.TopRight, Margin = new Edges(0, 22, 130, 0) },
        ];
    }

    /// <summary>
    /// The save entry is looked up by id at each call rather than kept, because a new day replaces
    /// the entries. A missing entry reads as progress 0.
    /// </summary>
    private Goal GoalOf(DailyQuestEntity quest)
    {
        LootParams medals = LootParams.Of(EResource.DailyQuestMedal, quest.Score);
        return new Goal
        {
            Name = $"{quest.Type}",
            Icon = $"goals/{quest.Type}",
            Title = _ => LocalizeText.GetLocalize($"Quest/Title_{quest.Type}"),
            Progress = () => quests.GetSave(quest.Id)?.Progress ?? 0,
            Target = () => quest.Target,
            Reward = () => medals,
            State = () => quests.IsReceiveMission(quest.Id) ? EGoalState.Done : quests.CanReceive(quest.Id) ? EGoalState.Claimable : EGoalState.InProgress,
            NeedsAd = () => quest.Claim == EMissionClaim.Ads,
            AdPlace = "quest_ads",
            AdPlacement = "quest_claim",
            PrepareClaim = () =>
            {
                // The day is noted when the claim is prepared and compared when it is carried out.
                // If it was 3 here and a new day makes it 4 before the returned action runs,
                // ReceiveMission refuses and pays nothing.
                int day = quests.Day;
                return () => quests.ReceiveMission(quest.Id, day);
            },
            Go = () => DailyQuestLocator.MissionLocator(quest.Type, panel),
        };
    }
}
