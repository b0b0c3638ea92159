namespace Game.Data;

/// <summary>A wave: enemies that arrive together.</summary>
public sealed record DungeonWaveEntity(int WaveId = 0)
{
    public List<EnemyWaveEntity> EnemiesWave { get; init; } = [];

    /// <summary>The wave's time limit in seconds, after which the next wave arrives in any case.</summary>
    public float DelayToWave { get; init; }

    public void AddEnemy(EnemyWaveEntity enemy) => EnemiesWave.Add(enemy);
}
