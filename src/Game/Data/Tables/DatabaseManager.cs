using System.Diagnostics;

namespace Game.Data;

/// <summary>All tables of the game. They are read once per process and never changed, so parallel battles share them.</summary>
public sealed class DatabaseManager
{
    private static readonly Lock reading = new();
    private static DatabaseManager? shared;

    private readonly List<DataTable> databases = [];
    private readonly Dictionary<Type, DataTable> byType = [];
    private readonly List<Action<Host>> joins = [];

    /// <summary>The tables in the order in which they are read.</summary>
    public IReadOnlyList<DataTable> Databases => databases;

    /// <summary>The problems found while reading.</summary>
    public IReadOnlyList<TableProblem> Problems { get; private set; } = [];

    /// <summary>The stages of the resource events.</summary>
    public IReadOnlyDictionary<EDungeonEvent, DungeonTable> DungeonEventTables => field ??= new Dictionary<EDungeonEvent, DungeonTable>
    {
        [EDungeonEvent.Gold] = this.DungeonEventGold,
        [EDungeonEvent.Scroll] = this.DungeonEventScroll,
        [EDungeonEvent.Stone] = this.DungeonEventStone,
    };

    /// <summary>
    /// The tables of this process, read on the first call. With a seed, random amounts in cells are reproducible.
    /// </summary>
    public static DatabaseManager Shared(Action<DatabaseManager> addTables, ulong? seed)
    {
        lock (reading)
        {
            if (shared != null)
                return shared;

            DatabaseManager tables = new();
            addTables(tables);
            tables.LoadDatabase(TableSource.Shipped, seed ?? (ulong)Stopwatch.GetTimestamp());
            return shared = tables;
        }
    }

    /// <summary>Adds a table. It may look up entries of tables added before.</summary>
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

    /// <summary>Registers each table with the host, so that constructors can request it.</summary>
    public void Join(Host host)
    {
        foreach (TableProblem problem in Problems)
            Logger.LogWarning($"[Tables] {problem}");

        host.Add(this);
        foreach (Action<Host> join in joins)
            join(host);
    }

    /// <summary>Reads all tables, or reads them again. The table objects stay the same.</summary>
    public void LoadDatabase(TableSource source, ulong seed = 1) => LoadDatabase(new TableReader(this, source, seed));

    /// <summary>Reads a source into temporary tables and returns its problems. These tables do not change.</summary>
    public IReadOnlyList<TableProblem> FindProblems(TableSource source)
    {
        DatabaseManager scratch = new();
        foreach (Type type in databases.Select(static table => table.GetType()))
        {
            scratch.databases.Add((DataTable)Activator.CreateInstance(type)!);
            scratch.byType.Add(type, scratch.databases[^1]);
        }

        scratch.LoadDatabase(source);
        return scratch.Problems;
    }

    internal DataTable? Find(Type type) => byType.GetValueOrDefault(type);

    internal void LoadDatabase(TableReader reader)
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
