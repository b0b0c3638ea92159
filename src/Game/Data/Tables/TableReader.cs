namespace Game.Data;

/// <summary>Reads all tables in order. Invalid rows are skipped and reported with their position.</summary>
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

    /// <summary>The tables read so far. A table may look up entries of earlier ones.</summary>
    public DatabaseManager Tables { get; }

    public List<TableProblem> Problems { get; } = [];

    /// <summary>The position of each row, for checks after reading.</summary>
    internal Dictionary<object, (string Table, int Line)>? Places { get; init; }

    /// <summary>A random whole number from the tables' own random source. The upper bound is exclusive.</summary>
    public int Draw(int from, int to) => dice.Range(from, to);

    /// <summary>Reports a problem with the current row.</summary>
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
            catch (Exception error)
            {
                // Whatever a table trips over, it costs this row and not the start of the game.
                Report(table, line, row, (error as TableException)?.Column, error.Message);
            }
        }
    }

    /// <summary>Two tables may read different columns of the same file.</summary>
    private bool IsRead(string column) => Tables.Databases
        .Where(other => other.Reads(table))
        .Any(other => RowSchema.Of(other.RowType).Columns.Any(known => known.Name == column));
}
