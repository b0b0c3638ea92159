using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>
/// Makes the C library return large blocks to the operating system as soon as they are freed. By default it keeps
/// blocks of the size of an atlas page, which would double the memory for pictures.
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
            // Other C libraries do this by default.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
