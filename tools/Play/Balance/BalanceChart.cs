/*
 * Builds the picture as a tree of XML elements and saves it. Three plots stand below one another
 * and share the stage axis, which X maps to pixels. Plot draws one of them from a function that
 * picks the figure, and Line turns values into points. Players are matched to colours by their
 * position in world.Players.
 */
using System.Globalization;
using System.Xml.Linq;

namespace Play;

/// <summary>Draws win rate, time and health per stage as an SVG picture: a line for each player, and a dashed one for the plan.</summary>
public sealed class BalanceChart(WorldBalance world)
{
    /// <summary>
    /// All measures are in pixels of the picture. PlotSpacing must leave room below PlotHeight for
    /// the stage numbers and for the next title.
    /// </summary>
    private const int Width = 1000;
    private const int Left = 60;
    private const int Right = 980;
    private const int Top = 80;
    private const int PlotHeight = 170;
    private const int PlotSpacing = 240;
    private const int GridLines = 4;
    private const string Ink = "#2B2440";
    private const string PlanColor = "#8A8799";

    private static readonly XNamespace Svg = "http://www.w3.org/2000/svg";
    /// <summary>
    /// Indexed by player, so there must be at least as many colours as players.
    /// </summary>
    private static readonly string[] Colors = ["#D9482B", "#2F7FD1", "#2E9E5B"];

    /// <summary>
    /// The longest list sets the axis; the line of a player who has fewer stages ends early.
    /// </summary>
    private readonly int stages = world.Players.Max(static player => player.Stages.Count);

    /// <summary>
    /// The height is 80 + 3 * 240 - 30 = 770; the last plot starts at 560, and its stage numbers
    /// stand at 748. XElement ignores null content, so the plan's label can be left out this way.
    /// </summary>
    public void Save(string file) => Element("svg", [("width", Width), ("height", Top + 3 * PlotSpacing - 30), ("font-family", "sans-serif"), ("font-size", 13)],
        Element("rect", [("width", "100%"), ("height", "100%"), ("fill", "white")]),
        Label($"World {world.Dungeon + 1}, {world.New.Careers.Count} careers for each player; boss stages are shaded", Left, 28, size: 17),
        world.Players.Select((player, i) => Label($"— {player.Name}", 690 + i * 75, 28, color: Colors[i])),
        world.Dungeon == 0 ? Label("- - plan", 915, 28, color: PlanColor) : null,
        Plot(0, "Visits that clear the stage, %", 100, static stage => 100 * stage.WinRate, plan: null),
        Plot(1, "Seconds from door to door", 100, static stage => stage.Seconds, stage => BalanceAims.PlanOf(world.Dungeon, stage)?.Seconds),
        Plot(2, "Health at its door, %", 100, static stage => 100 * stage.Health, stage => BalanceAims.PlanOf(world.Dungeon, stage)?.Health)).Save(file);

    /// <summary>
    /// The namespace must be part of each name, or viewers would not take the elements for SVG.
    /// Sequences in the content are flattened by XElement.
    /// </summary>
    private static XElement Element(string name, (string Name, object Value)[] attributes, params object?[] content) =>
        new(Svg + name, attributes.Select(static attribute => new XAttribute(attribute.Name, attribute.Value)), content);

    private static XElement Label(object text, int x, int y, string anchor = "start", int size = 13, string color = Ink) =>
        Element("text", [("x", x), ("y", y), ("text-anchor", anchor), ("font-size", size), ("fill", color)], text);

    private XElement Plot(int place, string title, int most, Func<StageStatistics, double> value, Func<int, int?>? plan) => Element(
        "g",
        [("transform", $"translate(0 {Top + place * PlotSpacing})")],
        Label(title, Left, -12, size: 15),
        world.Bosses.Select(boss => Element("rect", [("x", X(boss.Stage) - 12), ("width", 24), ("height", PlotHeight), ("fill", "#F1E9F7")])),
        Enumerable.Range(0, GridLines + 1).Select(line => GridLine(most * line / GridLines, PlotHeight - PlotHeight * line / GridLines)),
        Enumerable.Range(1, stages).Select(stage => Label(stage, X(stage), PlotHeight + 18, "middle")),
        Line(Enumerable.Range(1, stages).Select(stage => (stage, plan?.Invoke(stage) ?? double.NaN)), most, PlanColor, dashes: "5 4"),
        world.Players.Select((player, i) => Line(player.Stages.Select(stage => (stage.Stage, value(stage))), most, Colors[i])));

    private static XElement[] GridLine(int value, int y) =>
        [Element("line", [("x1", Left), ("x2", Right), ("y1", y), ("y2", y), ("stroke", "#DEDCE6")]), Label(value, Left - 8, y + 4, "end")];

    /// <summary>
    /// Values above most are cut off at the upper edge: with a most of 100, 25 gives y 127.5, and
    /// 130 gives 0. Stages without a value are NaN and left out. The invariant culture keeps a
    /// decimal comma from splitting a coordinate.
    /// </summary>
    private XElement? Line(IEnumerable<(int Stage, double Value)> values, int most, string color, string dashes = "none")
    {
        IEnumerable<string> points =
            from point in values
            where !double.IsNaN(point.Value)
            select string.Create(CultureInfo.InvariantCulture, $"{X(point.Stage)},{PlotHeight * (1 - Math.Min(point.Value / most, 1)):0.#}");

        // Some viewers give up at a line without points.
        return !points.Any()
            ? null
            : Element("polyline", [("points", string.Join(' ', points)), ("fill", "none"), ("stroke", color), ("stroke-width", 2), ("stroke-dasharray", dashes)]);
    }

    /// <summary>
    /// The middle of the stage's column, in whole pixels. With 30 stages, stage 1 lies at 60 + 920
    /// * 1 / 60 = 75 and stage 30 at 60 + 920 * 59 / 60 = 964.
    /// </summary>
    private int X(int stage) => Left + (Right - Left) * (2 * stage - 1) / (2 * stages);
}
