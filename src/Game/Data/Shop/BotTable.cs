namespace Game.Data;

/// <summary>The names of the players that the game invents, whose bases can be raided.</summary>
public sealed class BotTable : DataTable<int, string, BotRow>
{
    public string? Random() => Size == 0 ? null : Dice.Pick(Rows);

    protected internal override void Check(TableCheck check)
    {
        if (Rows.Any(string.IsNullOrWhiteSpace))
            check.Report(this, "a name is empty");
    }

    protected override void Add(BotRow row, TableReader reader) => Add(row.Id, row.Name);
}

public sealed record BotRow(int Id, string Name);
