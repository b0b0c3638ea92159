namespace Game.Data;

public sealed class DroneConfigTable : DataTable<EDrone, DroneConfigEntity>
{
    protected internal override void Check(TableCheck check)
    {
        foreach (EDrone drone in Enum.GetValues<EDrone>().Where(drone => !Has(drone)))
            check.Report(this, $"{drone} has no row");
    }
}

/// <summary>How often a kind of drone attacks in a second.</summary>
public sealed record DroneConfigEntity([property: Column("Id")] EDrone DroneId, [property: Column("Firerate"), Within(0.01)] float DroneFireRate);
