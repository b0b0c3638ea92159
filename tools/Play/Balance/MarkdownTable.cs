/*
 * Pads each cell to the widest in its column, so that the columns also line up as plain text.
 */
using System.Globalization;

namespace Play;

/// <summary>Writes Markdown tables that are also readable in a terminal.</summary>
public static class MarkdownTable
{
    public static string Text(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);

    public static string Table(string[] head, IEnumerable<string[]> body)
    {
        List<string[]> rows = [head, .. body];
        // Measured before the separator is inserted, whose dashes are made from these widths. A
        // row with fewer cells than the head throws here.
        int[] widths = [.. head.Select((_, column) => rows.Max(row => row[column].Length))];
        rows.Insert(1, [.. widths.Select(static width => new string('-', width))]);
        return string.Join('\n', rows.Select(row => $"| {string.Join(" | ", row.Zip(widths, static (cell, width) => cell.PadRight(width)))} |"));
    }
}
