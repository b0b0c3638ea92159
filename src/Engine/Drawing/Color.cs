using System.Globalization;
using System.Numerics;

namespace Engine;

/// <summary>A colour with red, green, blue and opacity from 0 to 255 (not premultiplied).</summary>
public readonly record struct Color(byte R, byte G, byte B, byte A = 255)
{
    public static readonly Color White = new(255, 255, 255);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(255, 255, 255, 0);

    /// <summary>Parses "FF8A3D", "#FF8A3D", or with opacity "FF8A3D80".</summary>
    public static Color Hex(ReadOnlySpan<char> text) =>
        TryHex(text, out Color color) ? color : throw new FormatException($"\"{text}\" is no colour.");

    public static bool TryHex(ReadOnlySpan<char> text, out Color color)
    {
        text = text.TrimStart('#');
        color = White;

        if (text.Length is not (6 or 8) || !uint.TryParse(text, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out uint bits))
            return false;

        if (text.Length == 6)
            bits = bits << 8 | 0xFF;

        color = new Color((byte)(bits >> 24), (byte)(bits >> 16), (byte)(bits >> 8), (byte)bits);
        return true;
    }

    /// <summary>The same colour with this opacity, from 0 to 1.</summary>
    public Color WithAlpha(float alpha) => this with { A = ToByte(alpha) };

    /// <summary>The same colour with its opacity multiplied.</summary>
    public Color Faded(float factor) => this with { A = ToByte(A * factor / 255) };

    /// <summary>A mixture of this colour (0) and the other one (1).</summary>
    public Color Mixed(Color other, float amount)
    {
        Vector4 mix = Vector4.Lerp(ToVector(), other.ToVector(), Math.Clamp(amount, 0, 1));
        return new Color(ToByte(mix.X), ToByte(mix.Y), ToByte(mix.Z), ToByte(mix.W));
    }

    /// <summary>Multiplies each channel, like a tint on a picture.</summary>
    public Color Times(Color other) =>
        new((byte)(R * other.R / 255), (byte)(G * other.G / 255), (byte)(B * other.B / 255), (byte)(A * other.A / 255));

    public override string ToString() => $"#{R:X2}{G:X2}{B:X2}{A:X2}";

    internal uint Bits => (uint)(R | G << 8 | B << 16 | A << 24);

    private Vector4 ToVector() => new Vector4(R, G, B, A) / 255;

    private static byte ToByte(float share) => (byte)(Math.Clamp(share, 0, 1) * 255 + 0.5f);
}
