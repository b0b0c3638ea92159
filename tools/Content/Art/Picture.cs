using SkiaSharp;

namespace Content.Art;

/// <summary>A rendered part.</summary>
/// <param name="Area">The sprite's pixels, counted from the corner of the part's box, or from the drawing's origin.</param>
/// <param name="Bleed">How far the pixels extend beyond the area, so that neighbours join without a seam.</param>
/// <param name="Pixels">Premultiplied RGBA of the area with its bleed.</param>
internal sealed record Picture(SKRectI Area, SKRectI Bleed, byte[] Pixels)
{
    private const int Bytes = 4;
    private const byte Opaque = 250;

    public static Picture Empty { get; } = new(SKRectI.Empty, SKRectI.Empty, []);

    public int FullWidth => Area.Width + Bleed.Left + Bleed.Right;
    public int FullHeight => Area.Height + Bleed.Top + Bleed.Bottom;

    /// <summary>The row of the area from which on no pixel is transparent.</summary>
    public int FirstSolidRow
    {
        get
        {
            int row = Area.Height;
            while (row > 0 && IsSolid(row - 1))
                row--;
            return row;
        }
    }

    public static Picture Read(BinaryReader reader)
    {
        SKRectI area = ReadRectangle(reader);
        SKRectI bleed = ReadRectangle(reader);
        return new Picture(area, bleed, reader.ReadBytes(reader.ReadInt32()));
    }

    public void Write(BinaryWriter writer)
    {
        Write(writer, Area);
        Write(writer, Bleed);
        writer.Write(Pixels.Length);
        writer.Write(Pixels);
    }

    private bool IsSolid(int row)
    {
        for (int x = 0; x < Area.Width; x++)
        {
            if (Pixels[((row + Bleed.Top) * FullWidth + x + Bleed.Left) * Bytes + Bytes - 1] < Opaque)
                return false;
        }

        return true;
    }

    private static SKRectI ReadRectangle(BinaryReader reader) =>
        new(reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32());

    private static void Write(BinaryWriter writer, SKRectI value)
    {
        writer.Write(value.Left);
        writer.Write(value.Top);
        writer.Write(value.Right);
        writer.Write(value.Bottom);
    }
}
