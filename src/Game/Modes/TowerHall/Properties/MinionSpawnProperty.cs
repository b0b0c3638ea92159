using Game.Data;

namespace Game.Modes;

/// <summary>The defenders that a defence tower can field.</summary>
/// <param name="MaxSpawnPerMap">The most that stand at once.</param>
/// <param name="DelaySpawn">Seconds until a fallen defender comes back in a raid.</param>
public sealed record MinionSpawnProperty(IReadOnlyList<string> Enemies, int MaxSpawnPerMap, int DelaySpawn) : BuildingProperty(EBuildingProperty.MinionSpawn_Key)
{
    public const int SmallestSquad = 3;

    /// <summary>Each defender of a raid needs the name of a spawn point.</summary>
    public const int LargestSquad = (int)ESpawnPoint.P20;

    /// <summary>The looks of all defenders that have one.</summary>
    public IEnumerable<EnemySkinEntity> Skins => Enemies.Select(SkinOf).OfType<EnemySkinEntity>();

    /// <summary>Null, and one line in the log, for an unknown defender.</summary>
    public static EnemySkinEntity? SkinOf(string enemy)
    {
        EnemySkinEntity? skin = DataManager.Base.EnemySkin.Get(enemy);
        if (skin == null)
            Logger.LogWarningOnce($"The defender \"{enemy}\" is unknown and is left out.");
        return skin;
    }

    public override string GetDescription() => $"{MaxSpawnPerMap}";
}
