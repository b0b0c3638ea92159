using System.Text.Json.Serialization;
using Game.Data;

namespace Game.Battle;

/// <summary>The run of a resource dungeon.</summary>
public sealed class DungeonEventSessionSave() : DungeonSessionSave("DungeonEventSession")
{
    /// <summary>The type of the current or last run.</summary>
    public EDungeonEvent Type { get; set; }

    [JsonIgnore]
    public override bool IsPlayable => DataManager.Base.DungeonEventConfig is var levels
        && levels.FindProblem(Type, DataManager.Base) == null && CurrentDungeon <= levels.LastDungeon(Type);

    public void SetDungeonEvent(EDungeonEvent type)
    {
        Type = type;
        Save();
    }
}
