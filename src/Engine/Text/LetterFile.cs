/*
 * Stores distance-field pictures of letters in one compressed file, so that a running game can
 * load them instead of painting them. The public Write hashes the sorted letters, the picture
 * constants and the font files into a stamp, and paints only if the existing file starts with a
 * different one. LetterPicture calls Read lazily, once per process, and ReadAhead triggers that on
 * a worker thread. The private Write and ReadPictures must agree on the order and types of the
 * fields.
 */
using System.IO.Compression;
using System.Numerics;
using System.Security.Cryptography;

namespace Engine;

/// <summary>The letters that the game's texts use, drawn by the content build.</summary>
public static class LetterFile
{
    public const string NAME = "letters.fields";

    /// <summary>Draws the letters in all fonts that have them. Does nothing if the file already has exactly these.</summary>
    public static void Write(string path, IEnumerable<char> letters)
    {
        // Sorted and without duplicates, the same set of letters gives the same stamp in whatever
        // order the texts use them: "b a b" and "ab" both become 97, 98.
        int[] wanted = [.. letters.Where(letter => letter > ' ' && !char.IsSurrogate(letter)).Distinct().Order().Select(letter => (int)letter)];
        string stamp = StampOf(wanted);

        if (File.Exists(path) && ReadStamp(path) == stamp)
            return;

        (Font Font, int Letter)[] keys = [.. Font.All.SelectMany(font => wanted.Where(font.Has).Select(letter => (font, letter)))];
        // Painting runs in parallel, but AsOrdered keeps pictures[i] the picture of keys[i], which
        // the writing loop relies on.
        LetterPicture[] pictures = [.. keys.AsParallel().AsOrdered().Select(key => key.Font.Paint(key.Letter))];

        AtomicFile.Write(path, file => Write(file, stamp, keys, pictures));
    }

    private static void Write(Stream file, string stamp, (Font Font, int Letter)[] keys, LetterPicture[] pictures)
    {
        // Disposing the writer flushes the last compressed block and also closes the file stream.
        using var writer = new BinaryWriter(new DeflateStream(file, CompressionLevel.Optimal));
        writer.Write(stamp);
        writer.Write(keys.Length);

        for (int i = 0; i < keys.Length; i++)
        {
            LetterPicture picture = pictures[i];
            writer.Write(keys[i].Font.Name);
            writer.Write(keys[i].Letter);
            writer.Write((short)picture.Width);
            writer.Write((short)picture.Height);
            writer.Write(picture.Corner.X);
            writer.Write(picture.Corner.Y);
            writer.Write(picture.Pixels.Span);
        }
    }

    /// <summary>Starts reading the game's letters in the background.</summary>
    public static void ReadAhead() => Task.Run(static () => LetterPicture.Get(Font.Display, ' '));

    /// <summary>If the file is missing or damaged, it is empty, and each letter is drawn when it is first needed.</summary>
    internal static Dictionary<(string, int), LetterPicture> Read(string path)
    {
        try
        {
            return File.Exists(path) ? ReadPictures(path) : [];
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            // A truncated file ends here too, as EndOfStreamException is an IOException. The
            // letters read before the error are dropped with it.
            return [];
        }
    }

    private static Dictionary<(string, int), LetterPicture> ReadPictures(string path)
    {
        Dictionary<(string, int), LetterPicture> pictures = [];
        using BinaryReader reader = Open(path);
        // Skips the stamp, which only the build compares.
        reader.ReadString();

        for (int left = reader.ReadInt32(); left > 0; left--)
        {
            (string, int) key = (reader.ReadString(), reader.ReadInt32());
            int width = reader.ReadInt16();
            int height = reader.ReadInt16();
            Vector2 corner = new(reader.ReadSingle(), reader.ReadSingle());
            // The pixels have no length of their own: it follows from the two sizes, and is 0 for
            // an empty picture.
            byte[] pixels = new byte[width * height];
            reader.BaseStream.ReadExactly(pixels);
            pictures.Add(key, new LetterPicture(pixels, width, height, corner));
        }

        return pictures;
    }

    /// <summary>
    /// Compressed data is read from the start only, so the stamp comes first and ReadStamp can stop
    /// after it.
    /// </summary>
    private static BinaryReader Open(string path) => new(new BufferedStream(new DeflateStream(File.OpenRead(path), CompressionMode.Decompress), 1 << 16));

    private static string ReadStamp(string path)
    {
        try
        {
            using BinaryReader reader = Open(path);
            return reader.ReadString();
        }
        catch (Exception error) when (error is IOException or InvalidDataException)
        {
            // An interrupted build.
            return "";
        }
    }

    private static string StampOf(int[] letters)
    {
        using IncrementalHash hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(System.Runtime.InteropServices.MemoryMarshal.AsBytes(letters.AsSpan()));
        hash.AppendData([LetterPicture.SIZE, LetterPicture.MARGIN]);

        foreach (Font font in Font.All)
            hash.AppendData(font.File);

        return Convert.ToHexString(hash.GetHashAndReset());
    }
}
