using Game.Visuals;

namespace Game.Data;

/// <summary>The milestones of each world, whose rewards can be claimed once.</summary>
public sealed class DungeonWorldTable : DataTable<int, DungeonWorldEntity, DungeonWorldStageEntity>
{
    protected internal override void Check(TableCheck check)
    {
        foreach (BossRoom room in BossRoom.AllIn(check.Tables).Where(room => Get(room.Dungeon)?.Get(room.Stage) == null))
            check.Report(this, $"the boss {room.Boss} has no milestone at stage {room.Stage} of dungeon {room.Dungeon}");
        foreach (DungeonWorldStageEntity first in Rows.Select(static world => world.Stages[0]))
        {
            check.RequireContent(first, nameof(first.Dungeon), ContentKind.Text, $"Dungeon/Dungeon_{first.Dungeon + 1}");
            check.RequireContent(first, nameof(first.Dungeon), ContentKind.Sprite, $"DungeonIcon/{first.Dungeon + 1}");
            check.Require(first, first.Dungeon < Backdrop.WorldCount, "Backdrop has no colours for this world");
        }
    }

    protected override void Add(DungeonWorldStageEntity row, TableReader reader) => Group(row.Dungeon).Add(row);
}

/// <summary>The milestones of one world, in the order of their rows.</summary>
public sealed class DungeonWorldEntity
{
    public int Dungeon { get; private set; }

    public List<DungeonWorldStageEntity> Stages { get; } = [];

    public void Add(DungeonWorldStageEntity stage)
    {
        Dungeon = stage.Dungeon;
        Stages.Add(stage);
    }

    public DungeonWorldStageEntity? Get(int stage) => Stages.Find(one => one.Stage == stage);
}

/// <summary>A reward for reaching a stage.</summary>
public sealed class DungeonWorldStageEntity
{
    public int Dungeon { get; init; }

    public int Stage { get; init; }

    /// <summary>The index of the milestone's boss among those of the world.</summary>
    public int Index { get; init; }

    public List<LootParams> Reward { get; init; } = [];
}
