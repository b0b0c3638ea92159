namespace Game.Data;

/// <summary>One stage of a dungeon: the rooms to choose from, the enemy level and the rewards.</summary>
public sealed class DungeonStageEntity
{
    public string Stage { get; init; } = "";
    public List<DungeonRoomEntity> RoomRandom { get; init; } = [];
    public int LevelEnemyStage { get; set; }

    /// <summary>Null until a dungeon names the stage.</summary>
    public List<LootParams>? RewardStage { get; set; }

    /// <summary>A random room of the stage; null when it has none.</summary>
    public DungeonRoomEntity? GetRoom() => RoomRandom.Count == 0 ? null : Dice.Pick(RoomRandom);

    /// <summary>The room at that index, or a random one for -1.</summary>
    public DungeonRoomEntity? GetRoom(int room)
    {
        if (room == -1)
            return GetRoom();

        Logger.Log($"GET ROOM:{room}");
        return RoomRandom[room];
    }

    /// <summary>A copy that can be changed, without rewards.</summary>
    public DungeonStageEntity Clone() => new() { Stage = Stage, RoomRandom = [.. RoomRandom], LevelEnemyStage = LevelEnemyStage };
}
