using System.Collections.Concurrent;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// A page's pixels: premultiplied RGBA, row by row from the top, then all smaller pictures of the <see cref="MipChain"/>.
/// They are the largest things in memory and needed for a moment only. New memory costs more time than unpacking, so a
/// few blocks take turns, until <see cref="FreeSpare"/> gives them back.
/// </summary>
public sealed unsafe class PagePixels : IDisposable
{
    // Scratch memory shared by all hosts; its content is always overwritten.
    private static readonly ConcurrentBag<(nint Start, int Size)> Spare = [];

    private readonly int size;
    private (nint Start, int Size) block;

    public PagePixels(int size)
    {
        this.size = size;

        // Blocks that are too small for this page are freed.
        while (Spare.TryTake(out block) && block.Size < size)
            NativeMemory.Free((void*)block.Start);

        if (block.Start == 0)
            block = ((nint)NativeMemory.Alloc((nuint)size), size);
    }

    public Span<byte> Bytes => block.Start != 0 ? new Span<byte>((void*)block.Start, size) : throw new ObjectDisposedException(nameof(PagePixels));

    public void Dispose()
    {
        if (block.Start != 0)
            Spare.Add(block);

        block = default;
    }

    /// <summary>Gives the memory back to the system; call it when a scene has loaded its pages.</summary>
    public static void FreeSpare()
    {
        if (Spare.IsEmpty)
            return;

        while (Spare.TryTake(out (nint Start, int Size) spare))
            NativeMemory.Free((void*)spare.Start);

        // The C library would keep blocks of this size for later.
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out nint libc) && NativeLibrary.TryGetExport(libc, "malloc_trim", out nint trim))
            ((delegate* unmanaged<nuint, int>)trim)(0);
    }
}
