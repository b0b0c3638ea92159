namespace Game.Data;

/// <summary>All tables of the game. They are read once a process and never written, so that battles side by side share them.</summary>
public sealed class DatabaseManager
{
    private static readonly Lock reading = new();
    private static DatabaseManager? shared;

    private readonly List<DataTable> databases = [];
    private readonly Dictionary<Type, DataTable> byType = [];
    private readonly List<Action<Host>> joins = [];

    /// <summary>In the order in which they are read.</summary>
    public IReadOnlyList<DataTable> Databases => databases;

    /// <summary>What was wrong when they were read.</summary>
    public IReadOnlyList<TableProblem> Problems { get; private set; } = [];

    /// <summary>The tables of this process, read on the first call. With a seed, random amounts in cells are reproducible.</summary>
    public static DatabaseManager Shared(Action<DatabaseManager> addTables, ulong? seed)
    {
        lock (reading)
        {
            if (shared != null)
                return shared;

            DatabaseManager tables = new();
            addTables(tables);
            tables.Load(TableSource.Shipped, seed ?? (ulong)DateTime.UtcNow.Ticks);
            return shared = tables;
        }
    }

    /// <summary>Each table may look up those that were added before it.</summary>
    public void Add<T>()
        where T : DataTable, new()
    {
        T table = new();
        databases.Add(table);
        byType.Add(typeof(T), table);
        joins.Add(host => host.Add(table));
    }

    public T Get<T>()
        where T : DataTable => (T)byType[typeof(T)];

    /// <summary>Lets services and screens ask for each table in their constructor.</summary>
    public void Join(Host host)
    {
        foreach (TableProblem problem in Problems)
            Logger.Warn($"[Tables] {problem}");

        host.Add(this);
        foreach (Action<Host> join in joins)
            join(host);
    }

    /// <summary>Whether one of the table's files had a cell or row that could not be read.</summary>
    public bool HasProblems(DataTable table) => Problems.Any(problem => table.Reads(problem.Table));

    /// <summary>Reads all tables, also a second time: they stay the same objects with new rows.</summary>
    public void Load(TableSource source, ulong seed = 1) => Load(new TableReader(this, source, seed));

    /// <summary>Reads a source into scratch copies of the tables and returns what is wrong with it. These tables do not change.</summary>
    public IReadOnlyList<TableProblem> FindProblems(TableSource source)
    {
        DatabaseManager scratch = new();
        foreach (Type type in databases.Select(static table => table.GetType()))
        {
            scratch.databases.Add((DataTable)Activator.CreateInstance(type)!);
            scratch.byType.Add(type, scratch.databases[^1]);
        }

        scratch.Load(source);
        return scratch.Problems;
    }

    internal DataTable? Find(Type type) => byType.GetValueOrDefault(type);

    internal void Load(TableReader reader)
    {
        foreach (DataTable table in databases)
        {
            table.Clear();
            reader.Read(table);
        }

        foreach (DataTable table in databases)
            reader.Link(table);
        Problems = reader.Problems;
    }
}
