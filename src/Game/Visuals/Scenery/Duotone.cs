using System.Numerics;

namespace Game.Visuals;

/// <summary>The tint and haze that map black and white of a greyscale picture to two colours.</summary>
internal readonly record struct Duotone(Color Tint, Color Haze)
{
    /// <summary>The colour of medium grey.</summary>
    public Color Middle => new Color(128, 128, 128).Times(Tint).Mixed(Haze.WithAlpha(1), Haze.A / 255f);

    public static Duotone Between(Color dark, Color light)
    {
        // A pixel is drawn as grey * tint * (1 - share) + haze * share. The smallest share that can give the dark colour
        // leaves the most room for the tint.
        Vector3 low = ToVector(dark);
        float share = Math.Clamp(MathF.Max(low.X, MathF.Max(low.Y, low.Z)), 0.01f, 0.99f);
        return new Duotone(ToColor((ToVector(light) - low) / (1 - share)), ToColor(low / share).WithAlpha(share));
    }

    private static Vector3 ToVector(Color colour) => new Vector3(colour.R, colour.G, colour.B) / 255;

    private static Color ToColor(Vector3 shares)
    {
        Vector3 bytes = Vector3.Round(Vector3.Clamp(shares, Vector3.Zero, Vector3.One) * 255);
        return new Color((byte)bytes.X, (byte)bytes.Y, (byte)bytes.Z);
    }
}
