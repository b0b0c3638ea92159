namespace Game.Data;

/// <summary>One enemy of a wave of a room. Values of the whole room are read from its first row.</summary>
public sealed class DungeonRoomRow
{
    public int Room { get; init; }
    public int Wave { get; init; }
    public float DelayToWave { get; init; }

    [Needs(ContentKind.Map)]
    public string Map { get; init; } = "";

    /// <summary>Empty spawns no enemy, so that the room is clear at once.</summary>
    [RefersTo<EnemyTable>]
    [Needs(ContentKind.Template, "Enemy/{0}")]
    public string Enemy { get; init; } = "";

    [Within(1)]
    public int EnemyLevel { get; init; }
    public ESpawnPoint SpawnPoint { get; init; }

    [Within(-1)]
    public float Delay { get; init; }
    public List<LootParams> Reward { get; init; } = [];
    public List<DropRateData> DropRate { get; init; } = [];
    public EDifficult Difficult { get; init; }

    public EnemyWaveEntity ToEnemy() => new()
    {
        Wave = Wave,
        Enemy = Enemy,
        EnemyLevel = EnemyLevel,
        SpawnPoint = SpawnPoint,
        Delay = Delay,
    };
}
