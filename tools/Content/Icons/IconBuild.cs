using System.Xml;
using SkiaSharp;
using Svg.Skia;

namespace Content.Icons;

/// <summary>Renders the emblem as the icon of the window, and of the program on Windows and on a Mac.</summary>
internal static class IconBuild
{
    private const int Largest = 256;

    public static void Run(Workspace workspace)
    {
        string emblem = Directory.GetFiles(Path.Combine(workspace.Source, "art"), "emblem.svg", SearchOption.AllDirectories).Single();
        using SKSvg svg = new();
        SKPicture drawing = Read(emblem, svg);
        byte[] largest = Paint(drawing, Largest);

        WriteIfNew(Path.Combine(workspace.Output, "icon.png"), largest);
        WriteIfNew(Path.Combine(workspace.Root, "out", "icon.ico"), ForWindows([largest, .. new[] { 48, 32, 16 }.Select(size => Paint(drawing, size))]));
        WriteIfNew(Path.Combine(workspace.Root, "out", "icon.icns"), ForMac(largest));
    }

    private static SKPicture Read(string emblem, SKSvg svg)
    {
        try
        {
            return svg.Load(emblem) ?? throw new BrokenContentException([new Problem(emblem, 1, 1, "The emblem cannot be read.")]);
        }
        catch (XmlException error)
        {
            throw new BrokenContentException(emblem, error);
        }
    }

    private static byte[] Paint(SKPicture drawing, int size)
    {
        using SKSurface surface = SKSurface.Create(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Premul));
        SKRect view = drawing.CullRect;
        surface.Canvas.Scale(size / Math.Max(view.Width, view.Height));
        surface.Canvas.Translate(-view.Left, -view.Top);
        surface.Canvas.DrawPicture(drawing);
        using SKImage image = surface.Snapshot();
        using SKData data = image.Encode(SKEncodedImageFormat.Png, quality: 100);
        return data.ToArray();
    }

    /// <summary>A directory with one entry for each size, followed by the pictures.</summary>
    private static byte[] ForWindows(IReadOnlyList<byte[]> pictures)
    {
        using MemoryStream file = new();
        using BinaryWriter writer = new(file);
        writer.Write([0, 0, 1, 0, (byte)pictures.Count, 0]);
        int start = 6 + 16 * pictures.Count;

        foreach (byte[] picture in pictures)
        {
            using SKBitmap size = SKBitmap.Decode(picture);
            // 0 stands for 256. Then one plane with 32 bits a pixel.
            writer.Write([(byte)size.Width, (byte)size.Height, 0, 0, 1, 0, 32, 0]);
            writer.Write(picture.Length);
            writer.Write(start);
            start += picture.Length;
        }

        foreach (byte[] picture in pictures)
            writer.Write(picture);

        return file.ToArray();
    }

    /// <summary>Blocks with a name and a length, where "ic08" is a picture of 256 pixels.</summary>
    private static byte[] ForMac(byte[] picture)
    {
        const int head = 8;
        return [.. "icns"u8, .. Length(picture.Length + 2 * head), .. "ic08"u8, .. Length(picture.Length + head), .. picture];

        static byte[] Length(int bytes) => [(byte)(bytes >> 24), (byte)(bytes >> 16), (byte)(bytes >> 8), (byte)bytes];
    }

    /// <summary>A new date would build the program again.</summary>
    private static void WriteIfNew(string path, byte[] content)
    {
        if (!File.Exists(path) || !File.ReadAllBytes(path).AsSpan().SequenceEqual(content))
            File.WriteAllBytes(path, content);
    }
}
