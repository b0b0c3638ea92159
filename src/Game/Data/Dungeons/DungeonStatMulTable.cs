namespace Game.Data;

/// <summary>The factors by which enemies grow faster with their level, by mode and dungeon.</summary>
public sealed class DungeonStatMulTable : DataTable<GameMode, DungeonStatMulMode, DungeonStatMulEntity>
{
    /// <summary>Without its row, a later world, or a raid of its players, would be easier than the one before it.</summary>
    protected internal override void Check(TableCheck check)
    {
        foreach (GameMode mode in (GameMode[])[GameMode.Normal, GameMode.TowerHall])
        {
            foreach (DungeonEntity world in check.Tables.Dungeon.Worlds.Where(world => Get(mode)?.Dungeons.ContainsKey(world.Dungeon) != true))
                check.Report(this, $"dungeon {world.Dungeon} has no row in mode {mode}");
        }
    }

    protected override void Add(DungeonStatMulEntity row, TableReader reader)
    {
        if (!Group(row.Mode).Add(row))
            throw new TableException($"{row.Mode} has a row of dungeon {row.DungeonId} already; the first one counts");
    }
}

public sealed class DungeonStatMulMode
{
    public Dictionary<int, DungeonStatMulEntity> Dungeons { get; } = [];

    /// <summary>Returns false if the dungeon has its factors already; these stay.</summary>
    public bool Add(DungeonStatMulEntity entity) => Dungeons.TryAdd(entity.DungeonId, entity);

    /// <summary>All factors are 1 for a dungeon without a row.</summary>
    public DungeonStatMulEntity Get(int dungeon) =>
        Dungeons.GetValueOrDefault(dungeon) ?? new DungeonStatMulEntity { DungeonId = dungeon };
}

public sealed class DungeonStatMulEntity
{
    public GameMode Mode { get; init; }

    [Column("Dungeon")]
    public int DungeonId { get; init; }

    [Column("NormalHp")]
    [Within(0.01)]
    public float NormalEnemyHp { get; init; } = 1;

    [Column("NormalDmg")]
    [Within(0.01)]
    public float NormalEnemyDmg { get; init; } = 1;

    [Column("BossHp")]
    [Within(0.01)]
    public float BossEnemyHp { get; init; } = 1;

    [Column("BossDmg")]
    [Within(0.01)]
    public float BossEnemyDmg { get; init; } = 1;
}
