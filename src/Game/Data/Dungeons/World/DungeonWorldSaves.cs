using System.Text.Json.Serialization;

namespace Game.Data;

/// <summary>The claimed milestones of the campaign. New rows of the table are added to the save.</summary>
public sealed class DungeonWorldSaves : BaseDatasave
{
    public DungeonWorldSaves()
        : base("DungeonWorld") => Complete();

    public Dictionary<int, DungeonWorldSave> Saves { get; set; } = [];

    private static DungeonWorldTable Worlds => DataManager.Base.DungeonWorld;

    /// <summary>Marks a milestone as claimed; returns false if it was claimed before or does not exist.</summary>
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

    /// <summary>The milestones of a world; empty if it has none.</summary>
    public List<DungeonWorldStageSave> StagesOf(int dungeon) => Saves.GetValueOrDefault(dungeon)?.Current ?? [];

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

/// <summary>The milestones of one world, in the order of its table rows.</summary>
public sealed class DungeonWorldSave
{
    public List<DungeonWorldStageSave> Stages { get; set; } = [];

    /// <summary>Those that the table has. The others belong to another version: they are kept, but neither shown nor announced.</summary>
    [JsonIgnore]
    public List<DungeonWorldStageSave> Current { get; private set; } = [];

    /// <summary>Updates changed stages and appends new ones; claimed milestones stay claimed.</summary>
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

        Current = Stages.GetRange(0, world.Stages.Count);
        return hasChanged;
    }
}

public sealed class DungeonWorldStageSave
{
    public int Dungeon { get; set; }
    public int Stage { get; set; }
    public bool IsClaimed { get; set; }

    /// <summary>Whether the player has reached the milestone's stage.</summary>
    public bool IsReached(DungeonSave progress) =>
        progress.IsDungeonCleared(Dungeon) || (progress.CurrentDungeon >= Dungeon && progress.BestStage >= Stage);
}
