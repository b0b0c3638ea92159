using Game.Data;

namespace Game.Battle;

/// <summary>A spawn point of a map. Its object is named after its id.</summary>
public sealed class NpcSpawnPoint(ESpawnPoint id) : Component, INpcSpawnPoint
{
    public ESpawnPoint SpawnPoint
    {
        get => id;
        set
        {
            id = value;
            Object.Name = value.ToString();
        }
    }
}
