using Game.Data;

namespace Game.Meta;

/// <summary>The stages of one achievement, in the order in which they are claimed.</summary>
public sealed class AchievementQuestEntity
{
    public EAchievement Type { get; private set; }

    public List<AchievementStageEntity> Achievements { get; } = [];

    /// <summary>Why it cannot be played, or null.</summary>
    public string? Problem =>
        Type is EAchievement.KillEnemy or EAchievement.KillBoss ? "nothing counts it"
        : Achievements.Where(static (stage, i) => stage.Index != i).Any() ? "its stages must count from 0 without gaps"
        : Achievements.Where((stage, i) => stage.Target <= (i == 0 ? 0 : Achievements[i - 1].Target)).Any() ? "its targets must rise"
        : Achievements.Exists(static stage => stage.Reward.Data is not ResourceData) ? "each stage must pay a resource"
        : null;

    public void AddAchievement(AchievementStageEntity stage)
    {
        Type = stage.Type;
        Achievements.Add(stage);
    }

    /// <summary>An index beyond the last stage gives the last one.</summary>
    public AchievementStageEntity GetStage(int index) => Achievements[Math.Clamp(index, 0, Achievements.Count - 1)];
}
