using Game.Data;

namespace Game.Battle;

/// <summary>A step that places something on spawn points. The content check looks for them in every room of its enemy.</summary>
public interface IUsesSpawnPoints
{
    IReadOnlyList<ESpawnPoint> Points { get; }
}
