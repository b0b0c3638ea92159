namespace Game.Data;

/// <summary>The stages of all modes under one set of names.</summary>
public sealed class DungeonStageTable : DataTable<string, DungeonStageEntity, DungeonStageRow>
{
    public override IReadOnlyList<string> Files => ["DungeonStage", "DungeonEventStage", "GuildEventStage", "TowerStage"];

    public DungeonStageEntity GetStages(string stage) => Require(stage);

    /// <summary>A room that no table holds is left out, so that no draw can hit it.</summary>
    protected override void Add(DungeonStageRow row, TableReader reader)
    {
        List<DungeonRoomEntity> rooms = [];
        foreach (int id in row.Room)
            if (reader.Tables.Room.Get(id) is { } room)
                rooms.Add(room);
            else
                reader.Report($"Error in room: {id}");

        Add(row.Stage, new DungeonStageEntity { Stage = row.Stage, LevelEnemyStage = row.EnemyLevel, RoomRandom = rooms });
    }

    protected internal override void Check(TableCheck check)
    {
        foreach (DungeonStageEntity stage in Rows.Where(stage => stage.RoomRandom.Count == 0))
            check.Report(this, $"{stage.Stage} has no room");

        foreach ((DungeonStageEntity before, DungeonStageEntity stage) in Rows.Zip(Rows.Skip(1)).Where(static pair => DungeonOf(pair.First) == DungeonOf(pair.Second)))
            if (stage.LevelEnemyStage < before.LevelEnemyStage)
                check.Report(this, $"{stage.Stage} has weaker enemies than {before.Stage}");

        foreach (DungeonRoomEntity room in check.Tables.Room.Rows.Except(Rows.SelectMany(static stage => stage.RoomRandom)))
            check.Report(this, $"no stage has room {room.RoomId}");
    }

    /// <summary>"World1" for "World1_2".</summary>
    private static string DungeonOf(DungeonStageEntity stage) => stage.Stage.Split('_')[0];
}

public sealed record DungeonStageRow(string Stage, List<int> Room, [property: Within(1)] int EnemyLevel);
