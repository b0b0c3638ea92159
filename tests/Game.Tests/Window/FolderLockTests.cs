/*
 * Checks that a folder can't be taken a second time while its lock is held, and that it can be
 * taken again once the lock is disposed.
 */
using Desktop;

namespace Game.Tests.Window;

public sealed class FolderLockTests
{
    [Fact]
    public void Folder_belongs_to_one_game_until_that_ends()
    {
        string folder = Directory.CreateTempSubdirectory().FullName;

        using (FolderLock? first = FolderLock.Take(folder))
        {
            Assert.NotNull(first);
            Assert.Null(FolderLock.Take(folder));
        }

        // The file stays.
        using (FolderLock? next = FolderLock.Take(folder))
            Assert.NotNull(next);

        Directory.Delete(folder, recursive: true);
    }
}
