using Engine;
using SkiaSharp;

namespace Content.Sheets;

/// <summary>One picture on a sheet: a single sprite, or a figure in its rest pose.</summary>
internal sealed record Exhibit(IReadOnlyList<Sprite> Parts)
{
    public SKRect Bounds { get; } = Parts
        .Select(part => SKRect.Create(part.Offset.X, part.Offset.Y, part.Size.X, part.Size.Y))
        .Aggregate(SKRect.Union);

    /// <summary>Combines parts that belong to one figure.</summary>
    public static IEnumerable<Exhibit> Assemble(IReadOnlyList<Sprite> parts) => parts
        .Where(part => !part.IsHidden)
        .GroupBy(part => LowestOf(part, parts))
        .Select(figure => new Exhibit([.. figure]));

    private static string LowestOf(Sprite part, IReadOnlyList<Sprite> parts)
    {
        string figure = part.Name[..(part.Name.LastIndexOf('/') + 1)];

        while (part.Parent is { } parent)
        {
            if (parent == "root" || parts.FirstOrDefault(other => other.Name == figure + parent) is not { } below)
                return parent == "root" ? figure : part.Name;

            part = below;
        }

        return part.Name;
    }
}
