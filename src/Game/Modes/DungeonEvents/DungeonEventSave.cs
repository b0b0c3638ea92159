using System.Text.Json.Serialization;
using Game.Data;

namespace Game.Modes;

/// <summary>The progress in one resource dungeon and today's plays. It is an entry of <see cref="DungeonEventSaves"/>, not a section.</summary>
public sealed class DungeonEventSave() : DungeonSave("")
{
    public EDungeonEvent Type { get; set; }

    /// <summary>The plays for an ad that are left today.</summary>
    public int AdLeftDay { get; set; }

    /// <summary>The free plays that are left today.</summary>
    public int FreeLeftDay { get; set; }

    public int MaxStage { get; set; }

    /// <summary>The row of the next dungeon; null if the table lacks it.</summary>
    [JsonIgnore]
    public DungeonEventConfigEntity? Config => DataManager.Base.DungeonEventConfig.Get(Type)?.GetValueOrDefault(NextDungeon);

    [JsonIgnore]
    public override int LastDungeon => DataManager.Base.DungeonEventConfig.LastDungeon(Type);

    /// <summary>A record on the first dungeon, with all of today's plays.</summary>
    public static DungeonEventSave Create(EDungeonEvent type)
    {
        DungeonEventSave save = new() { Type = type };
        save.NextDay();
        return save;
    }

    public override void Save() => DataManager.Save.Get<DungeonEventSaves>().Save();

    public override void NextDay() => (FreeLeftDay, AdLeftDay) = (Config?.FreePlay ?? 0, Config?.MaxAdInDay ?? 0);

    /// <summary>Moves on as if the current dungeon were won; the last one stays current and is not marked as cleared.</summary>
    public override void ClearNextDungeon()
    {
        if (CurrentDungeon >= LastDungeon)
            return;

        ClearTest();
        CurrentDungeon++;
        Save();
    }

    /// <summary>Marks the current dungeon as cleared, without saving.</summary>
    public void ClearTest() => ClearDungeon(CurrentDungeon);
}
