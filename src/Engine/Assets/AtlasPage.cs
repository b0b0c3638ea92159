using System.IO.Compression;

namespace Engine;

/// <summary>One texture full of sprites. Its pixels lie in a file until a device needs them.</summary>
public sealed class AtlasPage
{
    private byte[]? unpacked;

    /// <summary>Place in the list of all pages, so that a device can keep its textures in a plain array.</summary>
    public required int Number { get; init; }

    /// <summary>What is loaded together: "common" at start, "world1" with its levels.</summary>
    public required string Group { get; init; }

    public required int Width { get; init; }
    public required int Height { get; init; }

    /// <summary>Deflated pixels; null for the page that is painted by code.</summary>
    public string? File { get; init; }

    /// <summary>Unpacks the pixels for the next call of <see cref="ReadPixels"/>. May run beside the frame.</summary>
    public void ReadAhead() => unpacked = Unpack();

    /// <summary>Premultiplied RGBA, row by row from the top.</summary>
    public byte[] ReadPixels() => Interlocked.Exchange(ref unpacked, null) ?? Unpack();

    private byte[] Unpack()
    {
        if (File is null)
            return Placeholder.Paint(Width, Height);

        byte[] pixels = GC.AllocateUninitializedArray<byte>(Width * Height * 4);
        using var stream = new DeflateStream(System.IO.File.OpenRead(File), CompressionMode.Decompress);
        stream.ReadExactly(pixels);
        return pixels;
    }
}
