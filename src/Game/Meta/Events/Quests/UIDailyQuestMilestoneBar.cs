using System.Numerics;

namespace Game.Meta;

/// <summary>A rope that turns golden with the day's medals, with a chest at each milestone.</summary>
internal sealed class UIDailyQuestMilestoneBar : Widget
{
    private const float Length = 1200;

    /// <summary>How fast the gold closes in on its target: the share of the remaining way per second.</summary>
    private const float Pace = 4;

    private readonly QuestService quests;
    private readonly float total;
    private float filled;

    public UIDailyQuestMilestoneBar(QuestService quests, DailyQuestProgressTable chests)
    {
        this.quests = quests;
        total = Math.Max(chests.TotalScore, 1);
        Size = new Vector2(Length, 190);
        Add(new Image("quests/rope") { Size = new Vector2(Length, 36), At = new Vector2(0, -58) });
        Add(new Image("quests/rope.gold") { Size = new Vector2(Length, 36), At = new Vector2(0, -58), Amount = () => filled });
        foreach (DailyQuestProgressEntity chest in chests.Rows)
            Add(new UIDailyQuestMilestoneItem(quests, chest) { At = new Vector2(Length * (chest.Milestone / total - 0.5f), 0) });
    }

    protected override void OnEnabled() => filled = 0;

    protected override void OnUpdate(float delta) => filled = float.Lerp(filled, Math.Min(quests.Medal / total, 1), Math.Min(Pace * delta, 1));
}
