/*
 * Requires talent ids to run from 0, since the book scrolls to a card by its id, and a hero stat
 * on each talent.
 */
using Game.Data;

namespace Game.Meta;

public sealed class TalentTable : DataTable<int, TalentEntity>
{
    protected internal override void Check(TableCheck check)
    {
        check.RequireRun(Rows, static talent => talent.Id, first: 0);
        foreach (TalentEntity talent in Rows)
            check.RequireHeroStat(talent, talent.StatKey);
    }
}
