using Game.Core;
using Game.Data;

namespace Game.Battle;

/// <summary>Chooses one room for each stage of a run. The choice is saved, so a resumed run has the same rooms.</summary>
public static class RoomRoad
{
    /// <summary>The run's stage list, with exactly one room in each stage.</summary>
    public static DungeonEntity Build(DungeonEntity template, DungeonSessionSave session)
    {
        List<int> saved = session.MemoryMap?.RoomId ?? [];
        List<int> road = [];
        DungeonEntity run = new(template.Dungeon);

        for (int index = 0; index < (saved.Count > 0 ? saved.Count : template.Stages.Count); index++)
        {
            DungeonStageEntity stage = template.GetStage(index);
            DungeonRoomEntity room = (index < saved.Count ? DataManager.Base.Room.GetRoom(saved[index]) : null) ?? Draw(stage, road);
            road.Add(room.RoomId);
            run.AddStage(WithRoom(stage, room), template.GetBuffStage(index));
        }

        if (!road.SequenceEqual(saved))
            session.SetMemoryMap(new DungeonSessionMemoryMap { RoomId = road });
        return run;
    }

    /// <summary>Prefers a room that no earlier stage uses.</summary>
    private static DungeonRoomEntity Draw(DungeonStageEntity stage, List<int> taken) =>
        stage.RoomRandom.FindAll(room => !taken.Contains(room.RoomId)).Random()
        ?? stage.GetRoom()
        ?? throw new InvalidOperationException($"The stage {stage.Stage} has no room.");

    private static DungeonStageEntity WithRoom(DungeonStageEntity stage, DungeonRoomEntity room) => new()
    {
        Stage = stage.Stage,
        RoomRandom = [room.ForLevel(stage.LevelEnemyStage)],
        LevelEnemyStage = stage.LevelEnemyStage,
        RewardStage = stage.RewardStage,
    };
}
