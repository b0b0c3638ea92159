using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>
/// Lets the C library give large blocks back to the system as soon as they are free. Left alone it learns from the first
/// atlas page to keep blocks of that size, and the game would hold twice the memory of its pictures for ever.
/// </summary>
internal static partial class LargeBlocks
{
    private const int MmapThreshold = -3;
    private const int Large = 1 << 20;

    public static void ReturnAtOnce()
    {
        if (!OperatingSystem.IsLinux())
            return;

        try
        {
            _ = SetOption(MmapThreshold, Large);
        }
        catch (EntryPointNotFoundException)
        {
            // Other C libraries give them back by themselves.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
