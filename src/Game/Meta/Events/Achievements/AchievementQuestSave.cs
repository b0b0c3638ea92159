using Game.Data;

namespace Game.Meta;

public sealed class AchievementQuestSave
{
    public EAchievement Type { get; set; }

    public long Progress { get; set; }

    /// <summary>How many stages were claimed.</summary>
    public int Received { get; set; }
}
