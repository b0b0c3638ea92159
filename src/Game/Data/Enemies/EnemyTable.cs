namespace Game.Data;

public sealed class EnemyTable : DataTable<string, EnemyEntity>
{
    protected internal override void Check(TableCheck check)
    {
        foreach (EnemyEntity enemy in Rows)
        {
            check.Require(enemy, enemy.BaseHp > 0, "has no health");
            check.Require(enemy, enemy.BodySize > 0, "has no size");
            check.Require(enemy, enemy.MonsterTags.Contains(ETag.Enemy), "is not tagged as Enemy, so bonuses against enemies pass it by");
        }
    }
}
