namespace Game.Data;

public sealed class DroneConfigTable : DataTable<EDrone, DroneConfigEntity>
{
    protected internal override void Check(TableCheck check)
    {
        foreach (EDrone drone in Enum.GetValues<EDrone>().Where(drone => !Has(drone)))
            check.Report(this, $"{drone} has no row");
        foreach (DroneConfigEntity drone in Rows)
            check.Require(drone, check.Tables.Equipment.Has($"{drone.DroneId}"), "no item has this name, so no player can own the drone");
    }
}

/// <summary>How often a kind of drone attacks in a second.</summary>
public sealed record DroneConfigEntity([property: Column("Id")] EDrone DroneId, [property: Column("Firerate"), Within(0.01)] float DroneFireRate);
