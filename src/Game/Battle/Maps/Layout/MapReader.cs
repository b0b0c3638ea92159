/*
 * Reading takes two passes. Read hands each line to ReadLine, which applies settings at once but
 * only collects the rows of the drawing; Finish then decodes the rows, when the meaning of each
 * letter is known, and builds the layout. Both passes fill the lists of one reader, which serves a
 * single map. Bad input ends up in the list of problems instead of stopping the reading.
 */
using Game.Data;

namespace Game.Battle;

/// <summary>Turns the text of a map file into a <see cref="MapLayout"/>. What it cannot read is skipped and reported.</summary>
public sealed class MapReader
{
    private const char StartLetter = 'S';
    private const char PortalLetter = 'E';

    private readonly MapSettings settings = new();
    private readonly List<(int Line, string Text)> rows = [];
    private readonly List<MapProblem> problems = [];
    private readonly List<(ESpawnPoint Id, MapCell Cell)> points = [];
    private readonly List<(ERoomObject Kind, MapCell Cell)> objects = [];
    private readonly List<MapProp> props = [];
    private readonly List<(string Name, MapCell Cell)> cues = [];
    private readonly List<MapCell> starts = [];
    private readonly List<MapCell> portals = [];

    private MapReader()
    {
    }

    /// <summary>
    /// Trimming also removes the carriage return of Windows line ends. Line numbers count from 1,
    /// comments and blank lines included.
    /// </summary>
    public static MapLayout Read(string name, string text)
    {
        MapReader reader = new();
        foreach ((int index, string line) in text.Split('\n', StringSplitOptions.TrimEntries).Index())
            reader.ReadLine(index + 1, line);
        return reader.Finish(name);
    }

    private void ReadLine(int number, string line)
    {
        if (MapSettings.IsComment(line))
            return;

        try
        {
            // A colon anywhere makes the line a setting, so a row of the drawing cannot contain
            // one.
            if (line.Contains(':'))
                settings.Read(line);
            else
                rows.Add((number, line));
        }
        catch (FormatException error)
        {
            // The error costs no more than the rest of its own line; whatever that line had set
            // before failing stays set.
            problems.Add(new MapProblem(number, 1, error.Message));
        }
    }

    private MapLayout Finish(string name)
    {
        // One cell of ground stands in for a missing drawing, because the code below needs a last
        // row for the width and a first row to report problems at.
        if (rows.Count == 0)
            rows.Add((1, "#"));

        // This has to come before the layout is built: it fills the lists of starts, portals,
        // points, objects, props and cues.
        ETile[,] tiles = ReadDrawing();
        return new MapLayout
        {
            Name = name,
            RoomType = settings.RoomType,
            World = settings.World,
            Tiles = tiles,
            Middle = settings.Middle ?? tiles.GetLength(0) / 2f,
            Start = Only(starts, $"start ({StartLetter})"),
            Portal = Only(portals, $"portal ({PortalLetter})"),
            Points = [.. points.OrderBy(point => point.Id)],
            Objects = objects,
            Props = props,
            Cues = cues,
            Look = settings.Look,
            Problems = problems,
            FloorLine = rows[^1].Line,
        };
    }

    private ETile[,] ReadDrawing()
    {
        // The last row is the floor and sets the width for the whole map. Shorter rows are filled
        // up with air on the right, and longer ones are cut off.
        int width = rows[^1].Text.Length;
        ETile[,] tiles = new ETile[width, rows.Count];
        foreach ((int index, (int line, string text)) in rows.Index())
        {
            if (text.Length != width)
                problems.Add(new MapProblem(line, 1, $"this row has {text.Length} cells, the floor has {width}"));

            string row = text.PadRight(width, (char)ETile.Air);
            // The file runs from top to bottom, the array from the floor upwards. Of five rows,
            // the first goes to array row 4 as cell row 3, and the last to array row 0 as cell row
            // -1.
            for (int x = 0; x < width; x++)
                tiles[x, rows.Count - 1 - index] = ReadCell(row, new MapCell(x, rows.Count - 2 - index), line);
        }

        return tiles;
    }

    private ETile ReadCell(string row, MapCell cell, int line)
    {
        char letter = row[cell.X];
        // Tiles take precedence: a character of ETile is never looked up as a letter.
        if (Enum.IsDefined((ETile)letter))
            return (ETile)letter;

        if (Place(letter, cell) is { } message)
            problems.Add(new MapProblem(line, cell.X + 1, message));

        // A letter hides the tile of its cell; it stands in water if the nearest tile on either side is water.
        return NearestTile(row[..cell.X].Reverse()) == ETile.Water || NearestTile(row[cell.X..]) == ETile.Water ? ETile.Water : ETile.Air;
    }

    /// <summary>
    /// Without any tile in the letters this gives the value 0, which is no member of ETile and so
    /// does not count as water.
    /// </summary>
    private static ETile NearestTile(IEnumerable<char> letters) => letters.Select(letter => (ETile)letter).FirstOrDefault(Enum.IsDefined);

    /// <returns>What is wrong with the letter, or null.</returns>
    private string? Place(char letter, MapCell cell)
    {
        // The order settles conflicts: fixed letters come before those a map declares, and a prop
        // hides a cue or point with the same letter. Only spawn points are checked for duplicates
        // here, and the first one placed is kept.
        if (letter is StartLetter or PortalLetter)
            (letter == StartLetter ? starts : portals).Add(cell);
        else if (Enum.IsDefined((ERoomObject)letter))
            objects.Add(((ERoomObject)letter, cell));
        else if (settings.PropLetters.TryGetValue(letter, out (Sprite Sprite, float Scale) prop))
            props.Add(new MapProp(cell, prop.Sprite, prop.Scale));
        else if (settings.CueLetters.TryGetValue(letter, out string? lesson))
            cues.Add((lesson, cell));
        else if (!settings.PointLetters.TryGetValue(letter, out ESpawnPoint id))
            return $"the letter '{letter}' is unknown";
        else if (points.Exists(point => point.Id == id))
            return $"{id} is placed twice";
        else
            points.Add((id, cell));

        return null;
    }

    /// <summary>
    /// Of several cells the first in reading order is used, from the top row down and from left to
    /// right. With none, the result is cell (0, 0) and the problem is the only sign of it.
    /// </summary>
    private MapCell Only(List<MapCell> cells, string what)
    {
        if (cells.Count != 1)
            problems.Add(new MapProblem(rows[0].Line, 1, $"a map needs one {what}, this one has {cells.Count}"));
        return cells.FirstOrDefault();
    }
}
