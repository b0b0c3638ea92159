namespace Game.Data;

/// <summary>One stage of a dungeon: the rooms among which it chooses, the level of its enemies, its rewards.</summary>
public sealed class DungeonStageEntity
{
    public string Stage { get; init; } = "";
    public List<DungeonRoomEntity> RoomRandom { get; init; } = [];
    public int LevelEnemyStage { get; set; }

    /// <summary>Nothing until a dungeon names the stage.</summary>
    public List<LootParams>? RewardStage { get; set; }

    /// <summary>Any of its rooms; nothing when it has none.</summary>
    public DungeonRoomEntity? GetRoom() => RoomRandom.Count == 0 ? null : Dice.Pick(RoomRandom);

    /// <summary>The room at that place, or any for -1.</summary>
    public DungeonRoomEntity? GetRoom(int room)
    {
        if (room == -1)
            return GetRoom();

        Logger.Log($"GET ROOM:{room}");
        return RoomRandom[room];
    }

    /// <summary>A stage of one's own to change, still without rewards.</summary>
    public DungeonStageEntity Clone() => new() { Stage = Stage, RoomRandom = [.. RoomRandom], LevelEnemyStage = LevelEnemyStage };
}
