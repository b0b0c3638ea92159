/*
 * Turns text into UTF-8 bytes, gzips them and writes Base64, and reverses these steps to read.
 * CompressService creates a new algorithm object for each call, so no state passes between calls.
 */
using System.IO.Compression;
using System.Text;

namespace Game.Core;

public enum CompressType
{
    GZIP,
}

/// <summary>Compresses strings to Base64, and decompresses them.</summary>
public sealed class CompressService
{
    public string Compress(string text) => Compress(CompressType.GZIP, text);

    public string Compress(CompressType type, string text) => CreateCompressAlgorithm(type).Compress(text);

    public string Decompress(string text) => Decompress(CompressType.GZIP, text);

    public string Decompress(CompressType type, string text) => CreateCompressAlgorithm(type).Decompress(text);

    private static CompressAlgorithm CreateCompressAlgorithm(CompressType type) =>
        type == CompressType.GZIP ? new GZipAlgorithm() : throw new ArgumentOutOfRangeException(nameof(type));
}

public abstract class CompressAlgorithm
{
    public abstract string Compress(string text);
    public abstract string Decompress(string text);
}

public sealed class GZipAlgorithm : CompressAlgorithm
{
    public override string Compress(string text)
    {
        var packed = new MemoryStream();

        // The stream must be closed before packed is read, because GZipStream writes its last data
        // and footer on disposal. ToArray still works on the closed MemoryStream.
        using (var zip = new GZipStream(packed, CompressionMode.Compress))
            zip.Write(Encoding.UTF8.GetBytes(text));

        return Convert.ToBase64String(packed.ToArray());
    }

    public override string Decompress(string text)
    {
        // Text that isn't Base64 throws a FormatException here; bytes that aren't gzip throw an
        // InvalidDataException on reading.
        using var zip = new GZipStream(new MemoryStream(Convert.FromBase64String(text)), CompressionMode.Decompress);
        using var reader = new StreamReader(zip, Encoding.UTF8);
        return reader.ReadToEnd();
    }
}
