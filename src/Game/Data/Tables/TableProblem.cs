namespace Game.Data;

/// <summary>Something wrong in a table, with the place where it can be mended.</summary>
public readonly record struct TableProblem(string Table, int Line, string Row, string? Column, string Message)
{
    public override string ToString()
    {
        string row = Line == 0 ? "" : Row == "" ? $", line {Line}" : $", line {Line} ({Row})";
        string column = Column == null ? "" : $", {Column}";
        return $"{Table}.tsv{row}{column}: {Message}";
    }
}
