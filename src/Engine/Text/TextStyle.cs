namespace Engine;

/// <summary>The appearance of a text. Sizes are in design pixels.</summary>
public sealed record TextStyle
{
    /// <summary>The dark outline colour of interactive elements.</summary>
    public static readonly Color Ink = Color.Hex("241B3A");

    public static readonly TextStyle Huge = new() { Size = 78, Outline = 0.1f };
    public static readonly TextStyle Title = new() { Size = 44, Outline = 0.1f };
    public static readonly TextStyle Button = new() { Size = 36, Outline = 0.1f };
    public static readonly TextStyle Label = new() { Size = 27, Outline = 0.12f };
    public static readonly TextStyle Number = new() { Size = 24, Outline = 0.12f };
    public static readonly TextStyle Body = new() { Font = Font.Body, Size = 26, Color = Color.Hex("EDE8FF"), LineHeight = 1.3f };
    public static readonly TextStyle Small = new() { Font = Font.Small, Size = 21, Color = Color.Hex("FFE38A"), LineHeight = 1.3f };
    public static readonly TextStyle Damage = new() { Size = 44, Outline = 0.1f };
    public static readonly TextStyle Critical = new() { Size = 66, Outline = 0.1f, Color = Color.Hex("FFD23E"), Turn = 6 };
    public static readonly TextStyle Healing = new() { Size = 36, Outline = 0.1f, Color = Color.Hex("8DF06A") };

    public Font Font { get; init; } = Font.Display;
    public float Size { get; init; } = 26;
    public Color Color { get; init; } = Color.White;

    /// <summary>The width of the outline relative to the text size, or 0 for none.</summary>
    public float Outline { get; init; }

    public Color OutlineColor { get; init; } = Ink;

    /// <summary>The offset of a second, lower outline relative to the text size.</summary>
    public float Base { get; init; } = 0.06f;

    /// <summary>The distance between lines relative to the text size.</summary>
    public float LineHeight { get; init; } = 1.1f;

    /// <summary>The rotation in degrees, counter-clockwise.</summary>
    public float Turn { get; init; }
}
