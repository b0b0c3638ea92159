using System.Globalization;

namespace Game.Data;

/// <summary>One enemy of a wave, with its spawn point and delay.</summary>
public sealed record EnemyWaveEntity
{
    public int Wave { get; init; }
    public string Enemy { get; init; } = "";
    public int EnemyLevel { get; init; }
    public ESpawnPoint SpawnPoint { get; init; }

    /// <summary>
    /// The seconds by which the first skill comes later than one second after the start cooldown; -1 makes it ready at once.
    /// </summary>
    public float Delay { get; init; }

    /// <summary>The enemy level of the stage in which it is played.</summary>
    public int LevelEnemyStage { get; init; }

    public override string ToString() =>
        string.Create(CultureInfo.InvariantCulture, $"{Wave} {Enemy} {EnemyLevel} {SpawnPoint} {Delay}");
}
