namespace Game.Data;

/// <summary>The settings of the resource dungeons, by event and dungeon.</summary>
public sealed class DungeonEventConfigTable
    : DataTable<EDungeonEvent, Dictionary<int, DungeonEventConfigEntity>, DungeonEventConfigEntity>
{
    /// <summary>The highest dungeon of an event, counted from 0.</summary>
    public int LastDungeon(EDungeonEvent type) => Math.Max((Get(type)?.Count ?? 0) - 1, 0);

    /// <summary>Why an event cannot be played; null if it can.</summary>
    public string? FindProblem(EDungeonEvent type, DatabaseManager tables)
    {
        if (Get(type) is not { } levels || !levels.ContainsKey(0))
            return "it has no row for dungeon 0";

        for (int dungeon = 1; dungeon < levels.Count; dungeon++)
        {
            if (!levels.ContainsKey(dungeon))
                return $"it has no row for dungeon {dungeon}";
        }

        return tables.DungeonEventTables.GetValueOrDefault(type)?.Has(0) == true ? null : "its table of stages has no dungeon 0";
    }

    protected internal override void Check(TableCheck check)
    {
        foreach (EDungeonEvent type in Enum.GetValues<EDungeonEvent>().Where(static type => type != EDungeonEvent.None))
        {
            if (FindProblem(type, check.Tables) is { } problem)
                check.Report(this, $"the event {type} cannot be played: {problem}");
        }
    }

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
    [Within(0.01)]
    public float EnemyLevel { get; init; }

    public ResourceData StartReward => new(Resource, Base);

    /// <summary>The amount that each finished stage adds.</summary>
    public int IncreaseAmount => (int)(Increase * Base);

    public ResourceData IncreaseReward => new(Resource, IncreaseAmount);
}
