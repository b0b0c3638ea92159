using Game.Data;

namespace Game.Modes;

/// <summary>The factors on the enemies' growth on each floor. They come on top of the mode's row in <see cref="DungeonStatMulTable"/>.</summary>
public sealed class TowerGrowthTable : DataTable<int, TowerGrowthEntity>;

/// <param name="Floor">Counted from 1.</param>
public sealed record TowerGrowthEntity(int Floor, [property: Within(0.01)] float Hp, [property: Within(0.01)] float Dmg)
{
    public DungeonStatMulEntity Times(DungeonStatMulEntity mode) => new()
    {
        NormalEnemyHp = mode.NormalEnemyHp * Hp,
        NormalEnemyDmg = mode.NormalEnemyDmg * Dmg,
        BossEnemyHp = mode.BossEnemyHp * Hp,
        BossEnemyDmg = mode.BossEnemyDmg * Dmg,
    };
}
