/*
 * Checks how RoomRoad.Build picks a room for each stage and records the choice in the run's
 * MemoryMap. The host must be started first, because the rooms come from DataManager.Base.
 */
using Game.App;
using Game.Battle;
using Game.Data;

namespace Game.Tests.Flow;

public sealed class RoomRoadTests : IDisposable
{
    private const int First = 1011;
    private const int Second = 1012;

    private readonly Host host = Startup.Start();
    private readonly DungeonSessionSave run = new(BaseDatasave.NotSave);

    public void Dispose() => host.Dispose();

    [Fact]
    public void New_run_avoids_taken_rooms_until_none_is_free()
    {
        // Three stages share two rooms: the first two must use both, in any order, and only the
        // third may repeat one.
        DungeonEntity road = RoomRoad.Build(Template(stages: 3), run);

        Assert.Equal([First, Second], run.MemoryMap!.RoomId.Take(2).Order());
        Assert.Equal([1, 2, 3], road.Stages.Select(static stage => stage.Stage.RoomRandom.Single().LevelEnemyStage));
        // The shared room keeps level 0 although the road's rooms carry levels 1 to 3, so Build
        // must not write to the base data.
        Assert.Equal(0, DataManager.Base.Room.Require(First).LevelEnemyStage);
    }

    [Fact]
    public void Saved_road_is_kept_and_an_unknown_room_is_replaced()
    {
        run.MemoryMap = new DungeonSessionMemoryMap { RoomId = [Second, 999_999] };

        RoomRoad.Build(Template(stages: 2), run);

        // The saved room stays in place. The unknown id gives way to First, the only room not yet
        // taken.
        Assert.Equal([Second, First], run.MemoryMap.RoomId);
    }

    private static DungeonEntity Template(int stages)
    {
        DungeonEntity dungeon = new(0);
        for (int level = 1; level <= stages; level++)
            dungeon.AddStage(new DungeonStageEntity { LevelEnemyStage = level, RoomRandom = [DataManager.Base.Room.Require(First), DataManager.Base.Room.Require(Second)] }, 0);
        return dungeon;
    }
}
