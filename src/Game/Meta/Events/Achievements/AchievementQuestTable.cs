using Game.Data;

namespace Game.Meta;

public sealed class AchievementQuestTable : DataTable<EAchievement, AchievementQuestEntity, AchievementStageEntity>
{
    public override IReadOnlyList<string> Files => ["Achievement"];

    /// <summary>The achievements that can be played; the others are left out.</summary>
    public IEnumerable<AchievementQuestEntity> Playable => Rows.Where(static achievement => achievement.Problem == null);

    protected internal override void Check(TableCheck check)
    {
        foreach (AchievementQuestEntity broken in Rows.Except(Playable))
            check.Report(this, $"{broken.Type}: {broken.Problem}");
    }

    protected override void Add(AchievementStageEntity row, TableReader reader) => Group(row.Type).AddAchievement(row);
}
