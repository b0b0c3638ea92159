using Game.Battle;
using Game.Data;

namespace Game.Modes;

/// <summary>Multiplies the level of a room's enemies by the factor of the event's level.</summary>
public sealed class DungeonEventEnemySpawnHandler : EnemySpawnHandler
{
    /// <summary>The room is scaled, not each spawn: a summoned enemy takes its parent's level, which has the factor already.</summary>
    public override void SetUp(IGroupNpcSpawn npcPoints, DungeonRoomEntity roomConfig)
    {
        float factor = Get<DungeonEventGameController>().Config.EnemyLevel;
        base.SetUp(npcPoints, roomConfig.ForLevel((int)MathF.Ceiling(factor * roomConfig.LevelEnemyStage)));
    }
}
