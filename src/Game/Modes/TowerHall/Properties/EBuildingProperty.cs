namespace Game.Modes;

/// <summary>The keys with which the property texts of the building table begin.</summary>
public static class EBuildingProperty
{
    public const string Idle_Key = "Idle";
    public const string MaxIdleTime_Key = "MaxTime";
    public const string MaxCapacity_Key = "MaxCapacity";
    public const string MinionSpawn_Key = "Minion";
    public const string BuildingTime_Key = "BuildingTime";
    public const string Steal_Key = "Steal";
    public const string Buff_Key = "Buff";
}
