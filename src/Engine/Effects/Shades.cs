namespace Engine;

/// <summary>Which of the effect's colours a layer uses.</summary>
public enum Shade
{
    /// <summary>The layer's own colours.</summary>
    None,
    Light,

    /// <summary>Between light and base, for a soft glow.</summary>
    Warm,
    Base,
    Dark,
}

/// <summary>The three colours of an effect, so that one template serves all elements.</summary>
public readonly record struct Shades(Color Light, Color Base, Color Dark)
{
    private static readonly Color Ink = Color.Hex("241B3A");

    /// <summary>Derives the light and the dark colour from a single one.</summary>
    public Shades(Color color)
        : this(color.Mixed(Color.White, 0.65f), color, color.Mixed(Ink, 0.4f))
    {
    }

    internal Color Of(Shade shade) => shade switch
    {
        Shade.Light => Light,
        Shade.Warm => Light.Mixed(Base, 0.6f),
        Shade.Dark => Dark,
        _ => Base,
    };
}
