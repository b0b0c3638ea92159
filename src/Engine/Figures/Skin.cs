using System.Numerics;

namespace Engine;

/// <summary>
/// Pictures that replace or extend those of a figure, such as an outfit or a gun. A figure wears one skin per
/// layer.
/// </summary>
public sealed class Skin
{
    public Skin(string name, int layer = 0, params IEnumerable<SkinPart> parts)
    {
        Name = name;
        Layer = layer;
        Parts = [.. parts];
    }

    public string Name { get; }

    public int Layer { get; }

    /// <summary>The parts from back to front.</summary>
    public SkinPart[] Parts { get; }

    /// <summary>Tints of bones, for skins that only differ in colour.</summary>
    public IReadOnlyDictionary<string, Color> Tints { get; init; } = new Dictionary<string, Color>();

    /// <summary>
    /// The parts of one figure in a drawing with several figures. With the prefix "Fox/", the part "Fox/head"
    /// becomes the bone "head".
    /// </summary>
    public static IEnumerable<SkinPart> Take(string drawing, string prefix, string newPrefix = "") =>
        Sprites.PartsOf(drawing)
            .Where(sprite => SkinPart.NameOf(sprite).StartsWith(prefix, StringComparison.Ordinal))
            .Select(sprite => new SkinPart(sprite, prefix, newPrefix));
}

/// <summary>A sprite with the bone names that its drawing uses, mapped to the bones of the figure.</summary>
public sealed class SkinPart(Sprite sprite, string prefix = "", string newPrefix = "")
{
    public Sprite Sprite { get; } = sprite;

    public string Bone { get; init; } = Rename(NameOf(sprite), prefix, newPrefix)!;

    public string? Parent { get; init; } = Rename(sprite.Parent, prefix, newPrefix);

    public string? Instead { get; init; } = Rename(sprite.Instead, prefix, newPrefix);

    /// <summary>Whether the part is invisible until a clip shows it.</summary>
    public bool IsHidden { get; init; } = sprite.IsHidden;

    /// <summary>
    /// The position of the joint in art units from the figure's foot, y up. By default, the position in the
    /// drawing.
    /// </summary>
    public Vector2? Place { get; init; }

    public Color Tint { get; init; } = Color.White;

    internal static string NameOf(Sprite sprite) => sprite.Name[(sprite.Name.IndexOf('/') + 1)..];

    private static string? Rename(string? name, string prefix, string newPrefix) =>
        prefix.Length > 0 && name?.StartsWith(prefix, StringComparison.Ordinal) == true
            ? newPrefix + name[prefix.Length..]
            : name;
}
