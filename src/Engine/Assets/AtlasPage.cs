using System.IO.Compression;

namespace Engine;

/// <summary>A texture with many sprites. Its pixels stay in a file until a graphics device needs them.</summary>
public sealed class AtlasPage
{
    private Task<PagePixels>? reading;
    private string? damage;

    /// <summary>The index in the list of all pages, so that a device can keep its textures in a plain array.</summary>
    public required int Number { get; init; }

    /// <summary>The group of pages that are loaded together, such as "common" or "world1".</summary>
    public required string Group { get; init; }

    public required int Width { get; init; }
    public required int Height { get; init; }

    /// <summary>The compressed pixels, or null for the page that is created by code.</summary>
    public string? File { get; init; }

    /// <summary>Starts unpacking the pixels in the background for the next call of <see cref="ReadPixels"/>.</summary>
    public void ReadAhead() => reading ??= Task.Run(Unpack);

    /// <summary>The caller disposes the pixels. A damaged file gives the placeholder pattern.</summary>
    public PagePixels ReadPixels()
    {
        PagePixels pixels = Interlocked.Exchange(ref reading, null)?.Result ?? Unpack();

        // Logged here, as the background thread has no log.
        if (damage is not null && Host.IsRunning)
            Logger.LogWarningOnce($"The pictures of {Path.GetFileName(File)} cannot be read: {damage}");

        return pixels;
    }

    /// <summary>Frees pixels that were read ahead and never used.</summary>
    public void Forget() => Interlocked.Exchange(ref reading, null)?.Result.Dispose();

    private PagePixels Unpack()
    {
        PagePixels pixels = new(MipChain.SizeOf(Width, Height));
        Span<byte> picture = pixels.Bytes[..(Width * Height * 4)];

        if (File is null || !TryInflate(File, picture))
            Placeholder.Paint(picture, Width);

        MipChain.Fill(pixels.Bytes, Width, Height);
        return pixels;
    }

    private bool TryInflate(string file, Span<byte> picture)
    {
        try
        {
            using var stream = new DeflateStream(System.IO.File.OpenRead(file), CompressionMode.Decompress);
            stream.ReadExactly(picture);
            return true;
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            damage = error.Message;
            return false;
        }
    }
}
