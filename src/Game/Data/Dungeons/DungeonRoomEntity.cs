namespace Game.Data;

/// <summary>A map with the waves that are fought on it.</summary>
public sealed record DungeonRoomEntity
{
    public int RoomId { get; init; }

    /// <summary>The number of the room's first wave.</summary>
    public int WaveId { get; init; }

    public string Map { get; init; } = "";
    public List<LootParams> Rewards { get; init; } = [];
    public List<LootParams> DropRates { get; init; } = [];
    public EDifficult Difficult { get; init; }
    public Dictionary<int, DungeonWaveEntity> Waves { get; init; } = [];

    /// <summary>The enemy level of the stage in which it is played.</summary>
    public int LevelEnemyStage { get; init; }

    /// <summary>The room as a stage plays it. Rooms belong to several stages and battles, so each gets its own.</summary>
    public DungeonRoomEntity ForLevel(int level)
    {
        DungeonRoomEntity room = this with { LevelEnemyStage = level, Waves = [] };
        foreach (DungeonWaveEntity wave in Waves.Values)
            room.AddWave(wave with { EnemiesWave = [.. wave.EnemiesWave.Select(enemy => enemy with { LevelEnemyStage = level })] });
        return room;
    }

    /// <summary>Adds a wave; of several with one number the first counts.</summary>
    public void AddWave(DungeonWaveEntity wave) => Waves.TryAdd(wave.WaveId, wave);

    public void AddEnemyToWave(EnemyWaveEntity enemy, int waveId) => Waves[waveId].AddEnemy(enemy);

    public bool HasWave(int waveId) => Waves.ContainsKey(waveId);
}
