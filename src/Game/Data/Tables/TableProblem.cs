namespace Game.Data;

/// <summary>A problem in a table, with its file, line and column. Line 0 stands for an unknown line.</summary>
public readonly record struct TableProblem(string Table, int Line, string Row, string? Column, string Message)
{
    public override string ToString()
    {
        string row = (Line == 0 ? "" : $", line {Line}") + (Row == "" ? "" : $" ({Row})");
        string column = Column == null ? "" : $", {Column}";
        return $"{Table}.tsv{row}{column}: {Message}";
    }
}
