/*
 * Packs text as UTF-8, gzip and Base64, in this order, and unpacks it in reverse.
 */
using System.IO.Compression;
using System.Text;

namespace Game.Core;

/// <summary>Compresses strings to Base64 with gzip, and decompresses them.</summary>
public sealed class CompressService
{
    public string Compress(string text)
    {
        var packed = new MemoryStream();

        // The zip stream must be closed before the bytes are read, because closing writes the last
        // of the data.
        using (var zip = new GZipStream(packed, CompressionMode.Compress))
            zip.Write(Encoding.UTF8.GetBytes(text));

        return Convert.ToBase64String(packed.ToArray());
    }

    public string Decompress(string text)
    {
        // Throws if the text is not valid Base64.
        using var zip = new GZipStream(new MemoryStream(Convert.FromBase64String(text)), CompressionMode.Decompress);
        using var reader = new StreamReader(zip, Encoding.UTF8);
        return reader.ReadToEnd();
    }
}
