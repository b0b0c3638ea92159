/*
 * Holds the daily quests and decides which can be played. ProblemOf is the one rule behind
 * Playable, the table check, the save's entries and the warnings at start.
 */
using Game.Data;

namespace Game.Meta;

public sealed class DailyQuestTable : DataTable<int, DailyQuestEntity>
{
    /// <summary>The quests that can be played; the others are left out.</summary>
    public IEnumerable<DailyQuestEntity> Playable => Rows.Where(quest => ProblemOf(quest) == null);

    public DailyQuestEntity? Get(EMissionDaily kind) => Rows.FirstOrDefault(quest => quest.Type == kind);

    /// <summary>
    /// Get returns the first row of a kind, so that row passes and a later one of the same kind is
    /// the duplicate.
    /// </summary>
    public string? ProblemOf(DailyQuestEntity quest) =>
        Get(quest.Type) != quest ? $"there are two quests of the kind {quest.Type}"
        : quest.Type is EMissionDaily.KillEnemy or EMissionDaily.KillBoss ? $"nothing counts {quest.Type}"
        : quest.Target < 1 || quest.Score < 1 ? "a quest needs a target and a score"
        : null;

    protected internal override void Check(TableCheck check)
    {
        check.RequireRun(Rows, static quest => quest.Id, first: 0);
        foreach (DailyQuestEntity quest in Rows)
            check.Require(quest, ProblemOf(quest) == null, ProblemOf(quest) ?? "");
    }
}
