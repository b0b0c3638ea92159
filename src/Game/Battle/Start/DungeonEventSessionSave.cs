using Game.Data;

namespace Game.Battle;

/// <summary>The run of a resource event.</summary>
public sealed class DungeonEventSessionSave() : DungeonSessionSave("DungeonEventSession")
{
    /// <summary>The event of this run, or of the last one.</summary>
    public EDungeonEvent Type { get; set; }

    public void SetDungeonEvent(EDungeonEvent type)
    {
        Type = type;
        Save();
    }
}
