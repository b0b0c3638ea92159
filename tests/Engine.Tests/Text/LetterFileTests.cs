/*
 * Checks that letter pictures stored by LetterFile.Write come back from Read equal to freshly
 * painted ones, and that a damaged file yields no entries. Both tests work on a temporary file
 * that Dispose deletes.
 */
namespace Engine.Tests;

public sealed class LetterFileTests : IDisposable
{
    private readonly string path = Path.GetTempFileName();

    public void Dispose() => File.Delete(path);

    [Fact]
    public void Prepared_letters_equal_drawn_ones()
    {
        LetterFile.Write(path, "Aß漢");
        Dictionary<(string, int), LetterPicture> read = LetterFile.Read(path);

        Assert.Equal(2 * Font.All.Count, read.Count);
        LetterPicture painted = Font.Display.Paint('A');
        LetterPicture prepared = read[(Font.Display.Name, 'A')];
        // Pixels are blanked here and compared by content below, because record equality would not
        // look inside the buffer.
        Assert.Equal(painted with { Pixels = default }, prepared with { Pixels = default });
        Assert.Equal(painted.Pixels.ToArray(), prepared.Pixels.ToArray());

        DateTime written = File.GetLastWriteTimeUtc(path);
        // The same letters in another order must leave the file untouched.
        LetterFile.Write(path, "漢ßA");
        Assert.Equal(written, File.GetLastWriteTimeUtc(path));
    }

    [Fact]
    public void Letters_are_drawn_when_their_file_is_damaged()
    {
        LetterFile.Write(path, "Aß漢");
        byte[] whole = File.ReadAllBytes(path);

        File.WriteAllBytes(path, whole[..(whole.Length / 2)]);
        Assert.Empty(LetterFile.Read(path));

        File.WriteAllBytes(path, [.. Enumerable.Repeat((byte)255, 100)]);
        Assert.Empty(LetterFile.Read(path));
    }
}
