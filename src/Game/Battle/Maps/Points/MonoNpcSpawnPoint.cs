using System.Numerics;
using Game.Data;

namespace Game.Battle;

/// <summary>A spawn point that is computed in code and has no object in the scene.</summary>
public sealed class MonoNpcSpawnPoint : INpcSpawnPoint
{
    public int Id { get; init; }

    public ESpawnPoint SpawnPoint { get; set; }

    public Vector2 Position { get; private set; }

    public void SetPosition(Vector2 position) => Position = position;
}
