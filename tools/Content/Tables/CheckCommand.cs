using Game.App;
using Game.Data;

namespace Content.Tables;

/// <summary>Names every wrong cell by table, row and column. The tests run the same check.</summary>
internal static class CheckCommand
{
    public static void Run(Workspace workspace, string[] arguments)
    {
        IReadOnlyList<TableProblem> problems = Find(workspace);
        if (problems.Count > 0)
            throw new BrokenContentException([.. problems.Select(problem => ToProblem(workspace, problem))]);
        Console.WriteLine("All tables are in order.");
    }

    public static IReadOnlyList<TableProblem> Find(Workspace workspace)
    {
        string folder = Path.Combine(workspace.Source, "tables");
        DatabaseManager tables = new();
        Startup.AddTables(tables);

        using Host host = Startup.Start(new HostOptions { FailsOnError = false });
        KnownContent content = new(workspace, host.Templates);
        return
        [
            .. TableCheck.Run(tables, TableSource.Folder(folder), content.Has),
            .. NeededValues.FindMissing(workspace, tables.GeneralConfig),
            .. FilesThatNobodyReads(folder, tables),
            .. RowsThatLeftTheirFormula(folder, tables),
        ];
    }

    private static IEnumerable<TableProblem> FilesThatNobodyReads(string folder, DatabaseManager tables) =>
        from file in Directory.GetFiles(folder, "*.tsv").Select(Path.GetFileNameWithoutExtension)
        where !tables.Databases.Any(table => table.Reads(file!))
        select new TableProblem(file!, 0, "", null, "no table reads this file");

    /// <summary>Whoever changes such a row by hand would lose the change with the next formula.</summary>
    private static IEnumerable<TableProblem> RowsThatLeftTheirFormula(string folder, DatabaseManager tables) =>
        from made in FormulaTables.Make(tables)
        where File.ReadAllText(Path.Combine(folder, made.Name + ".tsv")) != made.Text
        select new TableProblem(made.Name, 0, "", null, "differs from its formula; change that one and write the tables anew");

    private static Problem ToProblem(Workspace workspace, TableProblem problem) =>
        new(Path.Combine(workspace.Source, "tables", problem.Table + ".tsv"), Math.Max(1, problem.Line), 1, problem.ToString());
}
