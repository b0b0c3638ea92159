using System.Text.Json.Serialization;

namespace Game.Data;

/// <summary>How far the player has come in the campaign.</summary>
public class DungeonSave(string key) : BaseDatasave(key)
{
    /// <summary>Far more than any version has: the progress of a later version must survive a start of this one.</summary>
    private const int MostDungeons = 1000;

    public DungeonSave()
        : this("Dungeon")
    {
    }

    /// <summary>Each once, in the order of clearing.</summary>
    public List<int> DungeonCleared { get; set; } = [];

    /// <summary>Worlds whose opening was announced; files from before it was kept have none.</summary>
    public List<int>? DungeonShowUnlocked { get; set; }

    /// <summary>
    /// The frontier: the last dungeon that may be played. Clearing the last one moves it behind the table, since a later version may
    /// go on there. <see cref="NextDungeon"/> always has a row.
    /// </summary>
    public int CurrentDungeon { get; set; }

    /// <summary>The best stage reached there.</summary>
    public int BestStage { get; set; }

    public bool IsBestStage { get; set; }

    /// <summary>The dungeon that the next play starts: the last one again after it was cleared.</summary>
    [JsonIgnore]
    public int NextDungeon => Math.Min(CurrentDungeon, LastDungeon);

    [JsonIgnore]
    public virtual int LastDungeon => DataManager.Base.Dungeon.Worlds.Last().Dungeon;

    /// <summary>Does not save: the caller saves it together with the other results of a victory.</summary>
    public void ClearDungeon(int dungeon)
    {
        if (!DungeonCleared.Contains(dungeon))
            DungeonCleared.Add(dungeon);
    }

    public bool IsDungeonCleared(int dungeon) => dungeon < 0 || DungeonCleared.Contains(dungeon);

    public bool CanPlayDungeon(int dungeon) => IsDungeonCleared(dungeon) || CurrentDungeon >= dungeon;

    public bool IsShowAnimDungeon(int dungeon) => DungeonShowUnlocked?.Contains(dungeon) == true;

    public void ShowAnimDungeon(int dungeon)
    {
        if (IsShowAnimDungeon(dungeon))
            return;

        (DungeonShowUnlocked ??= []).Add(dungeon);
        Save();
    }

    /// <summary>Cleared, but not announced yet.</summary>
    public bool IsNewDungeon(int dungeon) => IsDungeonCleared(dungeon) && !IsShowAnimDungeon(dungeon);

    /// <summary>Moves the frontier one on, but never to the last world: for developers.</summary>
    public virtual void ClearNextDungeon()
    {
        int last = DataManager.Base.Dungeon.Size - 1;
        if (CurrentDungeon < last)
            ClearDungeon(CurrentDungeon);
        CurrentDungeon = Math.Max(0, Math.Min(CurrentDungeon + 1, last - 1));
        Save();
    }

    public override void Fix()
    {
        BestStage = Math.Max(0, BestStage);
        CurrentDungeon = Math.Clamp(CurrentDungeon, 0, MostDungeons);
        if (DungeonShowUnlocked != null)
            return;

        DungeonShowUnlocked = [.. DungeonCleared];
        Save();
    }
}
