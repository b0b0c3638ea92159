using System.Globalization;

namespace Content.Tables;

/// <summary>The text of a table that a formula writes: columns and rows with tabs between the cells.</summary>
internal sealed class TableFile(string name, params string[] columns)
{
    private const string Origin = "# Written by a formula in tools/Content/Tables. Change that one, then run: dotnet run -c Release --project tools/Content -- tables";

    private readonly List<string> lines = [Origin, string.Join('\t', columns)];

    public string Name => name;

    public string Text => string.Join('\n', lines) + "\n";

    /// <summary>Numbers are written without rounding errors of binary fractions.</summary>
    public void Add(params object?[] cells)
    {
        if (cells.Length != columns.Length)
            throw new ArgumentException($"{name} has {columns.Length} columns, not {cells.Length}.");

        lines.Add(string.Join('\t', cells.Select(cell => cell switch
        {
            double number => Math.Round(number, 4).ToString(CultureInfo.InvariantCulture),
            _ => Convert.ToString(cell, CultureInfo.InvariantCulture),
        })));
    }
}
