namespace Game.Data;

/// <summary>
/// Fills the tables from their files, one after the other. A broken cell gives its default, a broken row is left out;
/// both are reported with their place, and reading goes on.
/// </summary>
public sealed class TableReader
{
    private readonly TableSource source;
    private readonly RandomSource dice;
    private string table = "";
    private string? column;
    private int line;
    private object? row;

    internal TableReader(DatabaseManager tables, TableSource source, RandomSource dice)
    {
        Tables = tables;
        this.source = source;
        this.dice = dice;
    }

    /// <summary>What is read so far; a table may look up those before it.</summary>
    public DatabaseManager Tables { get; }

    public List<TableProblem> Problems { get; } = [];

    /// <summary>Where each row stands, for the checks that follow reading.</summary>
    internal Dictionary<object, (string Table, int Line)>? Places { get; init; }

    /// <summary>A whole number from the tables' own dice; the upper end never comes.</summary>
    public int Draw(int from, int to) => dice.Range(from, to);

    /// <summary>Notes what is wrong with the cell or row that is being read.</summary>
    public void Report(string message) => Report(table, line, row, column, message);

    internal void Report(string table, int line, object? row, string? column, string message) =>
        Problems.Add(new TableProblem(table, line, RowName(row), column, message));

    internal LootParams Loot(string text) => new(text, LootReader);

    internal LootFields Fields(string text) => new(text.Split(';'), LootReader);

    private LootReader LootReader => field ??= new LootReader(Tables.Equipment, Draw, Report);

    internal void Read(DataTable target)
    {
        RowSchema schema = RowSchema.Of(target.RowType);
        foreach (string file in target.Files)
        {
            (table, line, column, row) = (file, 0, null, null);
            if (source.Read(file) is { } text)
                Read(target, schema, text);
            else
                Report("the file is missing");
        }
    }

    internal void Link(DataTable target)
    {
        (table, line, column, row) = (target.Files[0], 0, null, null);
        target.Link(this);
    }

    private static string RowName(object? row) =>
        row == null ? "" : RowSchema.Of(row.GetType()).KeyOf(row)?.ToString() ?? "";

    private void Read(DataTable target, RowSchema schema, string text)
    {
        Column?[]? columns = null;
        foreach (ReadOnlySpan<char> raw in text.AsSpan().EnumerateLines())
        {
            line++;
            if (raw.IsEmpty)
                continue;
            if (columns == null)
                columns = Header(schema, raw);
            else
                ReadRow(target, schema.NewRow(), columns, raw);
        }

        if (columns == null)
            Report("the line with the names of the columns is missing");
    }

    private Column?[] Header(RowSchema schema, ReadOnlySpan<char> raw)
    {
        string[] names = raw.ToString().Split('\t');
        foreach (Column missing in schema.Columns.Where(column => !names.Contains(column.Name)))
            Report($"the column {missing.Name} is missing");
        foreach (string unknown in names.Where(name => !IsRead(name)))
            Report($"nothing reads the column {unknown}");

        return [.. names.Select(name => schema.Columns.FirstOrDefault(column => column.Name == name))];
    }

    /// <summary>Two tables may read one file, each its own columns.</summary>
    private bool IsRead(string name) => Tables.Databases
        .Where(other => other.Files.Contains(table))
        .Any(other => RowSchema.Of(other.RowType).Columns.Any(column => column.Name == name));

    private void ReadRow(DataTable target, object newRow, Column?[] columns, ReadOnlySpan<char> raw)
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
        if (!hasKey)
            return;

        Places?.Add(newRow, (table, line));
        try
        {
            target.Add(newRow, this);
        }
        catch (TableException error)
        {
            column = error.Column;
            Report(error.Message);
            column = null;
        }
    }
}
