namespace Engine;

/// <summary>Which of an effect's colours a layer takes.</summary>
public enum Shade
{
    /// <summary>The layer's own.</summary>
    None,
    Light,

    /// <summary>Between light and base, for soft light around things.</summary>
    Warm,
    Base,
    Dark,
}

/// <summary>The three colours of an effect, by which one template serves all elements.</summary>
public readonly record struct Shades(Color Light, Color Base, Color Dark)
{
    private static readonly Color Ink = Color.Hex("241B3A");

    /// <summary>Light and dark are made from the one that is given.</summary>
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
