using System.Xml;
using System.Xml.Linq;

namespace Content.Art;

/// <summary>
/// Lets a drawing show parts of others, so that a poster needs no copies of the figures on it:
/// "hero.svg#head" is one part, "hero.svg#" the whole drawing.
/// </summary>
internal sealed class Borrowing(IReadOnlyList<Drawing> drawings)
{
    private const string Mark = ".svg#";

    private static readonly XNamespace Svg = DrawingReader.Svg;

    private readonly Dictionary<string, Drawing> lenders = drawings.ToDictionary(drawing => drawing.Name);

    public static IReadOnlyList<Drawing> Resolve(IReadOnlyList<Drawing> drawings)
    {
        var borrowing = new Borrowing(drawings);
        return [.. drawings.Select(drawing => borrowing.Resolve(drawing, []))];
    }

    /// <param name="drawing">It may use drawings that use others themselves.</param>
    /// <param name="borrowers">The drawings that wait for this one, to detect a cycle.</param>
    private Drawing Resolve(Drawing drawing, IReadOnlyList<Drawing> borrowers)
    {
        if (!drawing.Text.Contains(Mark))
            return drawing;

        if (borrowers.Contains(drawing))
            throw new BrokenContentException([new(drawing.File, 1, 1, "the drawing refers to itself")]);

        // White space is kept, so that later errors name the right line.
        if (Parse(drawing, LoadOptions.PreserveWhitespace | LoadOptions.SetLineInfo) is not { } root)
            return drawing;

        var borrowed = new HashSet<string>();

        foreach (XAttribute reference in root.Descendants(Svg + "use").Attributes("href").Where(href => href.Value.Contains(Mark)).ToList())
        {
            string lender = reference.Value[..reference.Value.IndexOf(Mark, StringComparison.Ordinal)].Split('/')[^1];

            if (borrowed.Add(lender) && lenders.TryGetValue(lender, out Drawing? source))
            {
                source = Resolve(source, [.. borrowers, drawing]);

                // Without its parts, this drawing has the same error and no others.
                if (Parse(source) is not { } parts)
                    return drawing with { File = source.File, Text = source.Text };

                root.AddFirst(new XElement(Svg + "defs", PartsOf(source, parts)));
            }

            reference.Value = "#" + NameFor(lender, reference.Value[(reference.Value.IndexOf('#') + 1)..]);
        }

        return drawing with { Text = root.ToString(SaveOptions.DisableFormatting) };
    }

    /// <summary>Null for malformed XML. That is reported when the drawing is divided into parts.</summary>
    private static XElement? Parse(Drawing drawing, LoadOptions options = LoadOptions.None)
    {
        try
        {
            return XElement.Parse(drawing.Text, options);
        }
        catch (XmlException)
        {
            return null;
        }
    }

    private static List<XElement> PartsOf(Drawing lender, XElement root)
    {
        foreach (XAttribute attribute in root.Descendants().Attributes().ToList())
        {
            string name = attribute.Name.LocalName;

            if (name == "id")
                attribute.Value = NameFor(lender.Name, attribute.Value);
            else if (name == "href" && attribute.Value.TrimStart('#') is { Length: > 0 } part)
                attribute.Value = "#" + NameFor(lender.Name, part);
            else if (attribute.Value.StartsWith("url(#"))
                attribute.Value = $"url(#{NameFor(lender.Name, attribute.Value[5..].TrimEnd(')'))})";
            else if (name.StartsWith("data-"))
                attribute.Remove();
        }

        List<XElement> definitions = [.. root.Elements(Svg + "defs").Elements()];
        List<XElement> parts = [.. root.Elements().Where(element => element.Name != Svg + "defs")];
        var whole = new XElement(Svg + "g", new XAttribute("id", NameFor(lender.Name, "")));

        foreach (XElement part in parts)
        {
            XAttribute? hidden = part.Attribute("display");
            hidden?.Remove();

            if (part.Attribute("id") is not { } id)
                whole.Add(part);
            else if (hidden is null)
                whole.Add(new XElement(Svg + "use", new XAttribute("href", "#" + id.Value)));
        }

        return [.. definitions, .. parts.Where(part => part.Attribute("id") is not null), whole];
    }

    private static string NameFor(string lender, string part) => $"{lender}--{part}";
}
