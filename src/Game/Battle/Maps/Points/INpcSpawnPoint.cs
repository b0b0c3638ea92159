using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>A named place at which enemies appear.</summary>
public interface INpcSpawnPoint
{
    ESpawnPoint SpawnPoint { get; set; }

    Vector2 Position { get; }
}
