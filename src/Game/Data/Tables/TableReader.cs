namespace Game.Data;

/// <summary>
/// Fills the tables, one after the other. A row that a table cannot take in is left out and reported with its place, and
/// reading goes on.
/// </summary>
public sealed class TableReader
{
    private readonly TableSource source;
    private readonly ulong seed;
    private readonly RandomSource dice;
    private string table = "";
    private int line;
    private object? row;

    internal TableReader(DatabaseManager tables, TableSource source, ulong seed)
    {
        Tables = tables;
        this.source = source;
        this.seed = seed;
        dice = new RandomSource(seed);
    }

    /// <summary>What is read so far; a table may look up those before it.</summary>
    public DatabaseManager Tables { get; }

    public List<TableProblem> Problems { get; } = [];

    /// <summary>Where each row stands, for the checks that follow reading.</summary>
    internal Dictionary<object, (string Table, int Line)>? Places { get; init; }

    /// <summary>A whole number from the tables' own dice; the upper end never comes.</summary>
    public int Draw(int from, int to) => dice.Range(from, to);

    /// <summary>Notes what is wrong with the row that is being taken in.</summary>
    public void Report(string message) => Report(table, line, row, null, message);

    internal void Report(string table, int line, object? row, string? column, string message) =>
        Problems.Add(new TableProblem(table, line, RowSchema.NameOf(row), column, message));

    internal void Read(DataTable target)
    {
        foreach (string file in target.Files.SelectMany(source.FilesOf))
        {
            RowReader reader = new(file, RowSchema.Of(target.RowType), Tables.Equipment, seed);
            reader.Read(source.Read(file));
            Fill(target, file, reader);
        }
    }

    internal void Link(DataTable target)
    {
        (table, line, row) = (target.Files[0], 0, null);
        target.Link(this);
    }

    private void Fill(DataTable target, string file, RowReader reader)
    {
        (table, line, row) = (file, 0, null);
        Problems.AddRange(reader.Problems);
        foreach (string column in reader.Unknown.Where(column => !IsRead(column)))
            Report($"nothing reads the column {column}");

        foreach ((object next, int place) in reader.Rows)
        {
            (row, line) = (next, place);
            Places?.Add(row, (table, line));
            try
            {
                target.Add(row, this);
            }
            catch (TableException error)
            {
                Report(table, line, row, error.Column, error.Message);
            }
        }
    }

    /// <summary>Two tables may read one file, each its own columns.</summary>
    private bool IsRead(string column) => Tables.Databases
        .Where(other => other.Reads(table))
        .Any(other => RowSchema.Of(other.RowType).Columns.Any(known => known.Name == column));
}
