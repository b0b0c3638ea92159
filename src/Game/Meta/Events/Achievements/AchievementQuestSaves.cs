using Game.Data;

namespace Game.Meta;

/// <summary>The player's lifelong goals; nothing of them is ever reset.</summary>
public sealed class AchievementQuestSaves : BaseDatasave
{
    public AchievementQuestSaves()
        : base("Achievement") => Complete();

    public Dictionary<EAchievement, AchievementQuestSave> Saves { get; set; } = [];

    public AchievementQuestSave? GetSave(EAchievement kind) => Saves.GetValueOrDefault(kind);

    /// <summary>Progress never falls.</summary>
    public void SetProgress(EAchievement kind, long progress)
    {
        if (GetSave(kind) is not { } entry || entry.Progress >= progress)
            return;

        entry.Progress = progress;
        Save();
    }

    public void IncreaseProgress(EAchievement kind, long amount = 1) => SetProgress(kind, (GetSave(kind)?.Progress ?? 0) + amount);

    public override void Fix()
    {
        Complete();
        SetProgress(EAchievement.WatchAds, DataManager.Save.User.IAA_Count);
    }

    /// <summary>Every kind of the table has an entry. Those without a row stay, so that their claims are remembered.</summary>
    protected internal override void Complete()
    {
        foreach (AchievementQuestEntity row in DataManager.Base.Get<AchievementQuestTable>().Rows)
            Saves.TryAdd(row.Type, new AchievementQuestSave { Type = row.Type });
    }
}
