using Game.Data;

namespace Game.Battle;

/// <summary>Builds the stats of a new enemy from its table row and its level.</summary>
public static class EnemyStats
{
    /// <param name="multipliers">The world's factors, which scale only the growth; null for 1.</param>
    /// <param name="source">The source of the growth modifiers.</param>
    public static IStatGroup Create(EnemyEntity row, int level, DungeonStatMulEntity? multipliers = null, object? source = null)
    {
        StatGroup stats = new();
        stats.SetBaseValue(StatKey.Level, level).SetBaseValue(StatKey.ReduceDmg, 0);
        row.GetStats(stats);

        float damage = (row.IsBoss ? multipliers?.BossEnemyDmg : multipliers?.NormalEnemyDmg) ?? 1;
        float health = (row.IsBoss ? multipliers?.BossEnemyHp : multipliers?.NormalEnemyHp) ?? 1;
        stats.AddModifier(StatKey.Dmg, new StatModifier(EStatMod.Flat, row.DmgGrown * level * damage), source ?? row);
        stats.AddModifier(StatKey.Hp, new StatModifier(EStatMod.Flat, row.HpGrown * level * health), source ?? row);
        stats.CalculateStats();
        return stats;
    }
}
