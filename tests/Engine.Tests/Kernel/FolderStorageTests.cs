namespace Engine.Tests.Kernel;

public sealed class FolderStorageTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData("", "player")]
    [InlineData("/", "player")]
    [InlineData("//", "cloud/player")]
    [InlineData("/./", "player")]
    public void Folder_may_be_given_with_a_separator_at_its_end(string end, string file)
    {
        FolderStorage storage = new(folder + end);
        storage.Write(file, "saved"u8);

        Assert.Equal("saved"u8.ToArray(), storage.Read(file));
        Assert.Throws<ArgumentException>(() => storage.Read("../player"));
    }
}
