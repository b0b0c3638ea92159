namespace Game.Data;

/// <summary>The settings of the resource dungeons, by event and dungeon.</summary>
public sealed class DungeonEventConfigTable
    : DataTable<EDungeonEvent, Dictionary<int, DungeonEventConfigEntity>, DungeonEventConfigEntity>
{
    protected override void Add(DungeonEventConfigEntity row, TableReader reader)
    {
        if (!Group(row.Event).TryAdd(row.Dungeon, row))
            throw new TableException($"{row.Event} {row.Dungeon} stands here a second time; the first one counts");
    }
}

public sealed class DungeonEventConfigEntity
{
    public EDungeonEvent Event { get; init; }
    public int Dungeon { get; init; }
    public int MaxAdInDay { get; init; }
    public int FreePlay { get; init; }
    public int Energy { get; init; }

    [Column("Active")]
    public bool IsActive { get; init; }

    [Column("Reward")]
    public EResource Resource { get; init; }

    public int Base { get; init; }
    public float Increase { get; init; }

    /// <summary>Multiplies the level of the enemies.</summary>
    public float EnemyLevel { get; init; }

    public ResourceData StartReward => new(Resource, Base);

    public ResourceData IncreaseReward => new(Resource, (int)(Increase * Base));
}
