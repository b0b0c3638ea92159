using System.Text.Json.Serialization;

namespace Game.Data;

/// <summary>One run, written as it goes, so that it can be resumed after the game was closed.</summary>
public class DungeonSessionSave(string key) : BaseDatasave(key)
{
    public DungeonSessionSave()
        : this("DungeonSession")
    {
    }

    public GameMode Mode { get; set; }

    /// <summary>The player is being asked whether to go on with it.</summary>
    public bool IsAskFirstTime { get; set; }

    public bool IsPlaying { get; set; }
    public int CurrentDungeon { get; set; }
    public int CurrentStage { get; set; }

    /// <summary>What was won so far, as loot texts.</summary>
    [JsonPropertyName("lootData")]
    public List<string> LootData { get; set; } = [];

    [JsonPropertyName("buffSession")]
    public BuffsSave BuffSession { get; set; } = new();

    /// <summary>1 is full health.</summary>
    [SavedLater]
    public float CurrentHpPercent { get; set; } = 1;

    public int DroneTotalCast { get; set; }
    public int TotalBossDefeated { get; set; }

    /// <summary>The room that was chosen for each stage.</summary>
    public DungeonSessionMemoryMap? MemoryMap { get; set; }

    /// <summary>Cards that were taken in the current stage. A resumed run meets their choices again, so it gives them back.</summary>
    public List<EBuff> AngelPicks { get; set; } = [];

    /// <summary>What was offered in the current stage, so that a resumed run offers it again instead of drawing anew.</summary>
    public List<CardRow> CardRows { get; set; } = [];

    /// <summary>The stage's one reroll for an ad was used.</summary>
    public bool IsRerolledByAd { get; set; }

    /// <summary>The hero has died, and the player has not decided about a revive yet.</summary>
    public bool IsFallen { get; set; }

    public bool IsRevived { get; set; }
    public bool IsTriedHero { get; set; }
    public bool IsBestStage { get; set; }
    public bool IsTryGun { get; set; }

    /// <summary>False for a run in a world that only another version has. It is kept for that version until another run begins.</summary>
    [JsonIgnore]
    public virtual bool IsPlayable => DataManager.Base.Dungeon.Has(CurrentDungeon);

    public void JoinDungeon(int dungeon)
    {
        IsPlaying = true;
        CurrentDungeon = dungeon;
        Logger.Log($"join:{dungeon}");
        Save();
    }

    public void JoinStage(int stage)
    {
        CurrentStage = stage;
        Save();
    }

    public void SetMemoryMap(DungeonSessionMemoryMap memory)
    {
        MemoryMap = memory;
        Save();
    }

    public void SetFallen(bool isFallen)
    {
        IsFallen = isFallen;
        Save();
    }

    public void SetRerolledByAd(bool isRerolled)
    {
        IsRerolledByAd = isRerolled;
        Save();
    }

    /// <summary>Written with the next change.</summary>
    public void SetHp(float hp) => CurrentHpPercent = hp;

    /// <summary>
    /// Records a reward; it is written with the next save. Random parts are drawn now, so that restarting the game does not draw
    /// them again.
    /// </summary>
    public void AddLoot(LootParams loot) =>
        LootData.AddRange(LootHelper.Expand(loot).Select(concrete => concrete.Data!.GetParams()).Where(text => text != ""));

    /// <summary>All that was won. A text that can no longer be read is left out.</summary>
    public List<LootParams> GetLoots()
    {
        List<LootParams> loots = [];
        foreach (string text in LootData)
            try
            {
                loots.Add(new LootParams(text));
            }
            catch (FormatException error)
            {
                Logger.LogWarning($"[{Key}] the reward \"{text}\" is left out: {error.Message}");
            }

        return loots;
    }

    public void SetTriedHero(bool tried)
    {
        IsTriedHero = tried;
        Save();
    }

    public void SetTryGun(bool tried)
    {
        IsTryGun = tried;
        Save();
    }

    public override void Fix()
    {
        CurrentStage = Math.Max(0, CurrentStage);
        CurrentHpPercent = float.IsFinite(CurrentHpPercent) ? Math.Clamp(CurrentHpPercent, 0, 1) : 1;
    }

    /// <summary>The rewards, cards and offers of the current stage are final. The caller saves the run.</summary>
    public void CloseStage() => (AngelPicks, CardRows, IsRerolledByAd) = ([], [], false);

    /// <summary>Ends the run; only its mode stays.</summary>
    public void Clear()
    {
        Logger.Log("CLEAR");
        DroneTotalCast = TotalBossDefeated = CurrentDungeon = CurrentStage = 0;
        CurrentHpPercent = 1;
        IsPlaying = IsAskFirstTime = IsFallen = IsRevived = IsTriedHero = IsBestStage = IsTryGun = false;
        LootData = [];
        CloseStage();
        BuffSession.Clear();
        MemoryMap = null;
        Save();
    }
}

public sealed class TowerSessionSave() : DungeonSessionSave("TowerSession");
