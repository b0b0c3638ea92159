using System.IO.Compression;

namespace Content.Art;

/// <summary>A cache of rendered parts. It is invalidated by changes of the drawing, its colours or the rendering code.</summary>
internal sealed class PictureStore(string folder)
{
    private const string Ending = ".pictures";

    public IReadOnlyList<Picture> Get(string key, Func<IReadOnlyList<Picture>> paint)
    {
        string file = Path.Combine(folder, key + Ending);

        if (File.Exists(file))
            return Read(file);

        IReadOnlyList<Picture> pictures = paint();
        Write(file, pictures);
        return pictures;
    }

    public void Forget(IReadOnlySet<string> keysInUse)
    {
        foreach (string file in Directory.GetFiles(folder, "*" + Ending))
        {
            if (!keysInUse.Contains(Path.GetFileNameWithoutExtension(file)))
                File.Delete(file);
        }
    }

    private static List<Picture> Read(string file)
    {
        using var reader = new BinaryReader(new DeflateStream(File.OpenRead(file), CompressionMode.Decompress));
        int count = reader.ReadInt32();
        var pictures = new List<Picture>(count);

        for (int i = 0; i < count; i++)
            pictures.Add(Picture.Read(reader));

        return pictures;
    }

    private static void Write(string file, IReadOnlyList<Picture> pictures) => AtomicFile.Write(file, target =>
    {
        using var writer = new BinaryWriter(new DeflateStream(target, CompressionLevel.Fastest));
        writer.Write(pictures.Count);

        foreach (Picture picture in pictures)
            picture.Write(writer);
    });
}
