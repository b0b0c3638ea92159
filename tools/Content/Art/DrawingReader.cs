using System.Globalization;
using System.Xml;
using System.Xml.Linq;
using SkiaSharp;

namespace Content.Art;

/// <summary>Divides a drawing into its parts and reads their data attributes.</summary>
internal sealed class DrawingReader
{
    private const int Tile = 100;
    private const int Icon = 128;

    /// <summary>The attributes that place a drawing in a window.</summary>
    private static readonly string[] Frame = ["viewBox", "width", "height"];

    public static readonly XNamespace Svg = "http://www.w3.org/2000/svg";

    private readonly Drawing drawing;
    private readonly XElement root;
    private readonly DrawingRules rules;
    private readonly SKRect view;

    // By the ids of all elements inside them, as a clip path may contain an outline that others use.
    private readonly Dictionary<string, XElement> definitions = [];

    private DrawingReader(Drawing drawing, XElement root)
    {
        this.drawing = drawing;
        this.root = root;
        rules = new DrawingRules(drawing, root);
        view = Rectangle(root, "viewBox") ?? SKRect.Empty;

        foreach (XElement definition in root.Elements(Svg + "defs").Elements())
        {
            foreach (XElement named in definition.DescendantsAndSelf().Where(element => element.Attribute("id") is not null))
                definitions[named.Attribute("id")!.Value] = definition;
        }
    }

    public static IReadOnlyList<Part> Read(Drawing drawing)
    {
        try
        {
            XDocument document = XDocument.Parse(drawing.Text, LoadOptions.SetLineInfo);
            return new DrawingReader(drawing, document.Root!).ReadParts();
        }
        catch (XmlException error)
        {
            throw new BrokenContentException(drawing.File, error);
        }
    }

    private List<Part> ReadParts()
    {
        rules.Check();

        if (view.IsEmpty)
            rules.Report(root, "the drawing needs a viewBox");

        List<Part> parts = drawing.IsWhole
            ? [Whole()]
            : [.. root.Elements(Svg + "g").Where(group => group.Attribute("id") is not null).Select(Cut)];

        rules.ThrowIfBroken();
        return parts;
    }

    private Part Whole() => new()
    {
        Name = drawing.Name,
        Svg = root.ToString(SaveOptions.DisableFormatting),
        View = view,
        Scale = ScaleOf(root, null),
        Box = view,
        Joining = Joining.Endless,
    };

    private Part Cut(XElement group)
    {
        string id = group.Attribute("id")!.Value;
        SKRect? cell = Cell(group);
        SKRect? box = Rectangle(group, "data-box") ?? cell;

        return new Part
        {
            Name = $"{drawing.Name}/{id}",
            Svg = Alone(group),
            View = view,
            Scale = ScaleOf(group, cell),
            Box = box,
            Joining = JoiningOf(group, cell),
            Joint = Point(group, "data-joint"),
            Foot = Point(group, "data-foot"),
            Muzzle = Point(group, "data-muzzle"),
            Root = Point(group, "data-root") ?? Point(root, "data-root"),
            Slice = Slice(group, box),
            Parent = group.Attribute("data-parent")?.Value,
            Instead = group.Attribute("data-instead")?.Value,
            IsHidden = group.Attribute("display")?.Value == "none",
        };
    }

    private float ScaleOf(XElement group, SKRect? cell)
    {
        // Soft lights and small pictures can have a lower resolution than the kind of their drawing.
        if (Numbers(group, "data-scale", 1) is [> 0 and var scale])
            return scale;

        // Icons have the resolution of screens, even in the drawing of a figure.
        return cell is null ? drawing.Scale : Math.Min(drawing.Scale, 1.5f);
    }

    private SKRect? Cell(XElement group)
    {
        int size = drawing.Kind == "tiles" ? Tile : Icon;
        return Point(group, "data-cell") is { } corner ? SKRect.Create(corner, new SKSize(size, size)) : null;
    }

    private Joining JoiningOf(XElement group, SKRect? cell)
    {
        if (group.Attribute("data-joins")?.Value.Replace(' ', ',') is not { } sides)
            return cell is not null && drawing.Kind == "tiles" ? Joining.WherePainted : Joining.None;

        if (!Enum.TryParse(sides, ignoreCase: true, out Joining joining))
            rules.Report(group, $"data-joins=\"{sides}\" should name sides: left top right bottom");
        else if (drawing.Kind == "scenery" && joining.HasFlag(Joining.Left | Joining.Right) && !RepeatsItsShapes(group))
            rules.Report(group, "a strip needs data-repeat on its motif, or shapes at its ends are cut");

        return joining;
    }

    private bool RepeatsItsShapes(XElement group) =>
        DefinitionsFor(group).Append(group).DescendantsAndSelf().Any(element => element.Attribute("data-repeat") is not null);

    private SKRect Slice(XElement group, SKRect? box)
    {
        if (Numbers(group, "data-slice", 4) is not { } borders)
            return SKRect.Empty;

        if (box is null || borders[0] + borders[2] > box.Value.Width || borders[1] + borders[3] > box.Value.Height)
            rules.Report(group, "data-slice needs a data-box that is larger than its borders");

        return new SKRect(borders[0], borders[1], borders[2], borders[3]);
    }

    private string Alone(XElement group)
    {
        var shown = new XElement(group);
        shown.Attribute("display")?.Remove();

        // A view box would move the picture, but not its joints.
        IEnumerable<XAttribute> look = root.Attributes().Where(attribute => attribute.Name.LocalName is var name && !name.StartsWith("data-") && !Frame.Contains(name));
        var alone = new XElement(Svg + "svg", look, new XElement(Svg + "defs", DefinitionsFor(group)), shown);

        foreach (XElement motif in alone.Descendants().Where(element => element.Attribute("data-repeat") is not null).ToList())
            Repeat(motif);

        return alone.ToString(SaveOptions.DisableFormatting);
    }

    /// <summary>
    /// Draws each shape of a strip's motif at both ends too. Shape by shape, because a whole copy would cover what
    /// crosses the edge, and the strip would have a seam.
    /// </summary>
    private void Repeat(XElement motif)
    {
        if (Numbers(motif, "data-repeat", 1) is not [var width])
            return;

        foreach (XElement shape in motif.Elements().ToList())
            shape.AddBeforeSelf(Moved(shape, -width), Moved(shape, width));

        static XElement Moved(XElement shape, float distance) =>
            new(Svg + "g", new XAttribute("transform", FormattableString.Invariant($"translate({distance} 0)")), shape);
    }

    private IEnumerable<XElement> DefinitionsFor(XElement group)
    {
        var used = new HashSet<XElement>();
        var open = new Stack<XElement>([group]);

        while (open.TryPop(out XElement? user))
        {
            foreach (string id in DrawingRules.ReferencesOf(user))
            {
                if (definitions.TryGetValue(id, out XElement? definition) && used.Add(definition))
                    open.Push(definition);
            }
        }

        return definitions.Values.Distinct().Where(used.Contains);
    }

    private SKPoint? Point(XElement element, string attribute) =>
        Numbers(element, attribute, 2) is { } numbers ? new SKPoint(numbers[0], numbers[1]) : null;

    private SKRect? Rectangle(XElement element, string attribute) =>
        Numbers(element, attribute, 4) is { } numbers ? SKRect.Create(numbers[0], numbers[1], numbers[2], numbers[3]) : null;

    private float[]? Numbers(XElement element, string attribute, int count)
    {
        if (element.Attribute(attribute)?.Value is not { } text)
            return null;

        string[] words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var numbers = new float[count];
        bool isRight = words.Length == count;

        for (int i = 0; i < count && isRight; i++)
            isRight = float.TryParse(words[i], CultureInfo.InvariantCulture, out numbers[i]);

        if (!isRight)
            rules.Report(element, $"{attribute}=\"{text}\" should hold {count} numbers");

        return isRight ? numbers : null;
    }
}
