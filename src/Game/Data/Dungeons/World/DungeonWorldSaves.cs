namespace Game.Data;

/// <summary>Which milestones of the campaign the player has been paid for. It follows the table when that grows.</summary>
public sealed class DungeonWorldSaves : BaseDatasave
{
    public DungeonWorldSaves()
        : base("DungeonWorld") => Complete();

    public Dictionary<int, DungeonWorldSave> Saves { get; set; } = [];

    private static DungeonWorldTable Worlds => DataManager.Base.DungeonWorld;

    /// <summary>Marks a milestone as paid; false when it was marked before or does not exist.</summary>
    public bool ClaimReward(int dungeon, int stage)
    {
        if (Get(dungeon, stage) is not { IsClaimed: false } milestone)
            return false;

        milestone.IsClaimed = true;
        Save();
        return true;
    }

    public bool IsClaimedReward(int dungeon, int stage) => Get(dungeon, stage)?.IsClaimed == true;

    public DungeonWorldStageSave? Get(int dungeon, int stage) => StagesOf(dungeon).Find(one => one.Stage == stage);

    public bool IsClaimAll(int dungeon) => StagesOf(dungeon).TrueForAll(stage => stage.IsClaimed);

    /// <summary>None for a dungeon without milestones.</summary>
    public List<DungeonWorldStageSave> StagesOf(int dungeon) => Saves.GetValueOrDefault(dungeon)?.Stages ?? [];

    public override void Fix()
    {
        if (Follow())
            Save();
    }

    protected internal override void Complete() => Follow();

    private bool Follow()
    {
        bool hasChanged = false;
        foreach (DungeonWorldEntity world in Worlds.Rows)
        {
            if (!Saves.TryGetValue(world.Dungeon, out DungeonWorldSave? save))
                Saves.Add(world.Dungeon, save = new DungeonWorldSave());
            hasChanged |= save.Follow(world);
        }

        return hasChanged;
    }
}

/// <summary>One dungeon's milestones, place for place those of its table.</summary>
public sealed class DungeonWorldSave
{
    public List<DungeonWorldStageSave> Stages { get; set; } = [];

    /// <summary>Takes over moved stages and appends new ones; what was claimed stays claimed.</summary>
    internal bool Follow(DungeonWorldEntity world)
    {
        bool hasChanged = false;
        for (int i = 0; i < world.Stages.Count; i++)
        {
            int stage = world.Stages[i].Stage;
            if (i == Stages.Count)
                Stages.Add(new DungeonWorldStageSave { Dungeon = world.Dungeon, Stage = stage });
            else if (Stages[i].Stage != stage)
                Stages[i].Stage = stage;
            else
                continue;

            hasChanged = true;
        }

        return hasChanged;
    }
}

public sealed class DungeonWorldStageSave
{
    public int Dungeon { get; set; }
    public int Stage { get; set; }
    public bool IsClaimed { get; set; }

    /// <summary>The player has been there.</summary>
    public bool IsReached(DungeonSave progress) =>
        progress.IsDungeonCleared(Dungeon) || (progress.CurrentDungeon >= Dungeon && progress.BestStage >= Stage);
}
