using System.Numerics;

namespace Engine;

/// <summary>
/// Pictures that take the place of a figure's own, or are added to them: an outfit, a gun in the hand. A figure wears
/// one skin on each layer.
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

    /// <summary>From back to front.</summary>
    public SkinPart[] Parts { get; }

    /// <summary>Colours that are laid over bones, for skins that differ in colour only.</summary>
    public IReadOnlyDictionary<string, Color> Tints { get; init; } = new Dictionary<string, Color>();

    /// <summary>
    /// Parts of a drawing that holds several figures: with the prefix "Fox/" its "Fox/head" becomes the bone "head".
    /// </summary>
    public static IEnumerable<SkinPart> Take(string drawing, string prefix, string newPrefix = "") =>
        Sprites.PartsOf(drawing)
            .Where(sprite => SkinPart.NameOf(sprite).StartsWith(prefix, StringComparison.Ordinal))
            .Select(sprite => new SkinPart(sprite, prefix, newPrefix));
}

/// <summary>A sprite with the names that its drawing gives to bones, in the words of the figure that wears it.</summary>
public sealed class SkinPart(Sprite sprite, string prefix = "", string newPrefix = "")
{
    public Sprite Sprite { get; } = sprite;

    public string Bone { get; init; } = Rename(NameOf(sprite), prefix, newPrefix)!;

    public string? Parent { get; init; } = Rename(sprite.Parent, prefix, newPrefix);

    public string? Instead { get; init; } = Rename(sprite.Instead, prefix, newPrefix);

    /// <summary>Shows nothing until a clip asks for it.</summary>
    public bool IsHidden { get; init; } = sprite.IsHidden;

    /// <summary>Where its joint lies, in art units from the figure's foot, y up; by itself it lies where it is drawn.</summary>
    public Vector2? Place { get; init; }

    public Color Tint { get; init; } = Color.White;

    internal static string NameOf(Sprite sprite) => sprite.Name[(sprite.Name.IndexOf('/') + 1)..];

    private static string? Rename(string? name, string prefix, string newPrefix) =>
        prefix.Length > 0 && name?.StartsWith(prefix, StringComparison.Ordinal) == true
            ? newPrefix + name[prefix.Length..]
            : name;
}
