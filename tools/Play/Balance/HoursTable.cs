/*
 * Finds the table by its exact header line, takes out the measured world's old row, if any, and
 * puts the new one where the worlds stay in ascending order.
 */
using System.Globalization;

namespace Play;

/// <summary>The table of hours in a Markdown page: a row for each world, replaced by each new measurement.</summary>
public static class HoursTable
{
    private const string Head = "| World | new | usual | good | Other aims missed |";

    /// <returns>The page with the world's row.</returns>
    public static string Update(string page, WorldBalance world)
    {
        List<string> lines = [.. page.Split('\n')];
        int head = lines.IndexOf(Head);
        if (head < 0)
            throw new FormatException($"The page has no table that begins with \"{Head}\".");

        // Skips the header and the separator line below it.
        int first = head + 2;
        int end = lines.FindIndex(first, static line => !line.StartsWith('|'));
        int place = first;
        // Rows count worlds from 1, Dungeon from 0: for Dungeon 8 this passes rows 1 to 8 and
        // stops at 9 or later.
        while (place < end && WorldOf(lines[place]) <= world.Dungeon)
            place++;

        if (place < end && WorldOf(lines[place]) == world.Dungeon + 1)
            lines.RemoveAt(place);
        lines.Insert(place, RowOf(world));
        return string.Join('\n', lines);
    }

    /// <summary>
    /// The text before the leading pipe is element 0, so the world's number is element 1; the
    /// parser accepts the spaces around it.
    /// </summary>
    private static int WorldOf(string row) => int.Parse(row.Split('|')[1], CultureInfo.InvariantCulture);

    private static string RowOf(WorldBalance world)
    {
        // Aims in hours are left out, as the players' columns already show hours.
        IEnumerable<string> missed = BalanceAims.Of(world).Where(static aim => !aim.IsMet && aim.Unit != "h")
            .Select(static aim => string.Create(CultureInfo.InvariantCulture, $"{aim.Name}: {aim.Value:0.#} {aim.Unit}").TrimEnd());
        return $"| {world.Dungeon + 1} | {string.Join(" | ", world.Players.Select(static player => player.HoursWithRange))} | {string.Join("; ", missed)} |";
    }
}
