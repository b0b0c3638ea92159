namespace Game.Data;

/// <summary>
/// Reads the rows of one file cell by cell. An invalid cell gives the default value and is reported with its
/// position.
/// </summary>
internal sealed class RowReader
{
    private readonly string table;
    private readonly RowSchema schema;
    private readonly LootReader loots;
    private string? column;
    private int line;
    private object? row;

    public RowReader(string table, RowSchema schema, EquipmentTable equipment, ulong seed)
    {
        this.table = table;
        this.schema = schema;

        // A separate random source per file, so that a new row does not change amounts in other files.
        RandomSource dice = new(table.Aggregate(seed, static (hash, letter) => hash * 31 + letter));
        loots = new LootReader(equipment, dice.Range, Report);
    }

    public List<(object Row, int Line)> Rows { get; } = [];

    public List<TableProblem> Problems { get; } = [];

    /// <summary>Columns of the file that the row class does not have.</summary>
    public IEnumerable<string> Unknown { get; private set; } = [];

    public void Read(string? text)
    {
        if (text == null)
        {
            Report("the file is missing");
            return;
        }

        TableColumn?[]? columns = null;
        foreach (ReadOnlySpan<char> raw in text.AsSpan().EnumerateLines())
        {
            line++;
            if (raw.IsEmpty || raw[0] == '#')
                continue;
            if (columns == null)
                columns = ReadHeader(raw.ToString().Split('\t'));
            else
                ReadRow(schema.NewRow(), columns, raw);
        }

        if (columns == null)
            Report("the line with the names of the columns is missing");
    }

    /// <summary>Reports a problem with the current cell or row.</summary>
    public void Report(string message) => Problems.Add(new TableProblem(table, line, RowSchema.NameOf(row), column, message));

    public LootParams Loot(string text) => new(text, loots);

    public LootFields Fields(string text) => new(text, loots);

    private TableColumn?[] ReadHeader(string[] names)
    {
        foreach (TableColumn missing in schema.Columns.Where(column => !names.Contains(column.Name)))
            Report($"the column {missing.Name} is missing");

        Unknown = [.. names.Where(name => schema.Columns.All(column => column.Name != name))];
        return [.. names.Select(name => schema.Columns.FirstOrDefault(column => column.Name == name))];
    }

    private void ReadRow(object newRow, TableColumn?[] columns, ReadOnlySpan<char> raw)
    {
        row = null;
        int index = 0;
        bool hasKey = true;
        foreach (Range range in raw.Split('\t'))
        {
            if (index == columns.Length)
            {
                Report("has more cells than the table has columns");
                break;
            }

            if (columns[index++] is not { } next)
                continue;

            column = next.Name;
            hasKey &= next.Read(newRow, raw[range], this) || !next.IsKey;
            (row, column) = (newRow, null);
        }

        if (index < columns.Length)
            Report($"ends before the column {columns[index]?.Name}");
        if (hasKey)
            Rows.Add((newRow, line));
    }
}
