using Game.Data;

namespace Game.Battle;

/// <summary>How a boss is introduced.</summary>
/// <param name="Id">The enemy's id.</param>
/// <param name="Name">The key of its name in the texts.</param>
/// <param name="Description">The key of the line below the name.</param>
/// <param name="Path">The template of its preview.</param>
public sealed record BossIntroEntity(
    [property: RefersTo<EnemyTable>] string Id,
    [property: Needs(ContentKind.Text)] string Name,
    [property: Needs(ContentKind.Text)] string Description,
    [property: Needs(ContentKind.Template)] string Path);

/// <summary>The introductions of all bosses, by enemy id.</summary>
public sealed class BossIntroTable : DataTable<string, BossIntroEntity>
{
    protected internal override void Check(TableCheck check)
    {
        // A boss with a skin is a defender of the tower hall, which is not introduced.
        foreach (EnemyEntity boss in check.Tables.Enemy.Rows.Where(enemy => enemy.IsBoss && !Has(enemy.Id) && !check.Tables.EnemySkin.Has(enemy.Id)))
            check.Report(this, $"the boss {boss.Id} has no row");
    }
}

public static class BossIntroTables
{
    extension(DatabaseManager tables)
    {
        public BossIntroTable BossIntro => tables.Get<BossIntroTable>();
    }
}
