using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;
using SkiaSharp;

namespace Content.Art;

/// <summary>
/// The SVG elements and attributes that drawings may use. Others would be ignored, or look different on each machine.
/// </summary>
internal sealed partial class DrawingRules(Drawing drawing, XElement root)
{
    private static readonly HashSet<string> Elements =
    [
        "svg", "defs", "g", "use", "path", "rect", "circle", "ellipse", "clipPath", "linearGradient", "radialGradient", "stop",
    ];

    private static readonly HashSet<string> Forbidden = ["style", "class", "filter", "mask"];

    private static readonly HashSet<string> OwnAttributes =
    [
        "data-root", "data-joint", "data-parent", "data-muzzle", "data-foot", "data-instead", "data-cell", "data-box", "data-slice", "data-joins", "data-repeat", "data-scale",
    ];

    private static readonly HashSet<string> Colours = ["fill", "stroke", "stop-color", "color"];

    private readonly List<Problem> problems = [];
    private readonly HashSet<string> ids = [];

    public void Report(XElement element, string message)
    {
        var place = (IXmlLineInfo)element;
        string part = element.AncestorsAndSelf().LastOrDefault(outer => outer.Parent == root)?.Attribute("id")?.Value ?? "defs";
        string where = element == root ? "" : $"in part \"{part}\", {Describe(element)}: ";
        problems.Add(new Problem(drawing.File, place.LineNumber, place.LinePosition, where + message));
    }

    public void ThrowIfBroken()
    {
        if (problems.Count > 0)
            throw new BrokenContentException(problems);
    }

    public void Check()
    {
        foreach (XElement element in root.DescendantsAndSelf())
        {
            if (element.Attribute("id")?.Value is { } id && !ids.Add(id))
                Report(element, "another element has this id");
        }

        foreach (XElement element in root.DescendantsAndSelf())
        {
            if (!Elements.Contains(element.Name.LocalName))
                Report(element, "sprites are made of paths, simple shapes, groups, clip paths and gradients only");

            foreach (XAttribute attribute in element.Attributes())
                Check(element, attribute);

            foreach (string reference in ReferencesOf(element, element.Attributes()).Where(reference => !ids.Contains(reference)))
                Report(element, $"there is no \"{reference}\"");
        }
    }

    public static IEnumerable<string> ReferencesOf(XElement element) =>
        ReferencesOf(element, element.DescendantsAndSelf().Attributes());

    private static IEnumerable<string> ReferencesOf(XElement element, IEnumerable<XAttribute> attributes) =>
        from attribute in attributes
        let value = attribute.Value
        where attribute.Name.LocalName == "href" || value.StartsWith("url(#")
        select attribute.Name.LocalName == "href" ? value.TrimStart('#') : value[5..].TrimEnd(')');

    private void Check(XElement element, XAttribute attribute)
    {
        string name = attribute.Name.LocalName;

        if (Forbidden.Contains(name))
            Report(element, $"sprites have no {name}");
        else if (name.StartsWith("data-") && !OwnAttributes.Contains(name))
            Report(element, $"nothing reads {name}");
        else if (name == "d")
            CheckPath(element, attribute.Value);
        else if (Colours.Contains(name) && !Colour().IsMatch(attribute.Value))
            Report(element, $"{name}=\"{attribute.Value}\" is no colour");
        else if (name is "data-parent" or "data-instead" && !IsPart(attribute.Value))
            Report(element, $"{name}: there is no part \"{attribute.Value}\"");
    }

    private void CheckPath(XElement element, string text)
    {
        using SKPath? path = SKPath.ParseSvgPathData(text);
        if (path is null)
            Report(element, "its path cannot be read");
        else if (Inherited(element, "fill") != "none" && Inherited(element, "fill-rule") != "evenodd" && LostOverlap.IsIn(path))
            Report(element, "there is a hole where two of its shapes overlap, as they run in opposite directions; a hole on purpose needs fill-rule=\"evenodd\"");
    }

    private static string? Inherited(XElement element, string attribute) =>
        element.AncestorsAndSelf().Select(outer => outer.Attribute(attribute)?.Value).FirstOrDefault(static value => value is not null);

    // In a drawing of several figures, part names start with the figure's name: the parent of "NinjaHero/head" is "torso".
    private bool IsPart(string name) => name == "root" || ids.Contains(name) || ids.Any(id => id.EndsWith("/" + name));

    private static string Describe(XElement element) =>
        element.Attribute("id") is { } id ? $"<{element.Name.LocalName} id=\"{id.Value}\">" : $"<{element.Name.LocalName}>";

    [GeneratedRegex(@"^(none|currentColor|url\(#.+\)|#[0-9A-Fa-f]{3}|#[0-9A-Fa-f]{6})$")]
    private static partial Regex Colour();
}
