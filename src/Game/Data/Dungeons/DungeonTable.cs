namespace Game.Data;

/// <summary>The worlds of the campaign.</summary>
public class DungeonTable : DataTable<int, DungeonEntity, DungeonRow>
{
    /// <summary>All worlds but the tutorial's, which has the number -1 and no gate.</summary>
    public IEnumerable<DungeonEntity> Worlds => Rows.Where(static row => row.Dungeon >= 0).OrderBy(static row => row.Dungeon);

    public DungeonEntity GetDungeon(int dungeon) => Require(dungeon);

    /// <summary>The enemy level of the middle stage.</summary>
    public int GetAverageLevelEnemy(int dungeon)
    {
        DungeonEntity entity = Require(dungeon);
        return entity.Stages[entity.Stages.Count / 2].Stage.LevelEnemyStage;
    }

    protected override void Add(DungeonRow row, TableReader reader)
    {
        DungeonStageEntity stage = reader.Tables.DungeonStage.Get(row.Stages)
            ?? throw new TableException($"no table of stages has {row.Stages}", nameof(row.Stages));
        if (stage.RewardStage != null)
            reader.Report($"{row.Stages} belongs to another row already; its rewards are replaced");
        stage.RewardStage = row.Reward;

        if (Get(row.Dungeon) is not { } dungeon)
            Add(row.Dungeon, dungeon = new DungeonEntity(row.Dungeon));
        dungeon.AddStage(stage, row.Buff);
    }
}

public sealed class DungeonEventGoldTable : DungeonTable;

public sealed class DungeonEventScrollTable : DungeonTable;

public sealed class DungeonEventStoneTable : DungeonTable;

/// <summary>One stage of a world.</summary>
public sealed record DungeonRow([property: Within(-1)] int Dungeon, string Stages, int Buff, List<LootParams> Reward);
