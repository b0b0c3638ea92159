using Game.Data;

namespace Game.Battle;

/// <summary>The run of a resource dungeon.</summary>
public sealed class DungeonEventSessionSave() : DungeonSessionSave("DungeonEventSession")
{
    /// <summary>The type of the current or last run.</summary>
    public EDungeonEvent Type { get; set; }

    public void SetDungeonEvent(EDungeonEvent type)
    {
        Type = type;
        Save();
    }

    /// <summary>The tables may have changed since the run was saved.</summary>
    public override void Fix()
    {
        DungeonEventConfigTable levels = DataManager.Base.DungeonEventConfig;
        if (IsPlaying && levels.FindProblem(Type, DataManager.Base) != null)
            Clear();
        if (IsPlaying)
            CurrentDungeon = Math.Clamp(CurrentDungeon, 0, levels.LastDungeon(Type));
        base.Fix();
    }
}
