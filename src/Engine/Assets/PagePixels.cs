using System.Collections.Concurrent;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The pixels of a page: premultiplied RGBA, row by row from the top, followed by all levels of the
/// <see cref="MipChain"/>. As allocating such large blocks takes longer than unpacking, a few blocks are reused
/// until <see cref="FreeSpare"/> releases them.
/// </summary>
public sealed unsafe class PagePixels : IDisposable
{
    // Scratch memory shared by all hosts. Its content is always overwritten.
    private static readonly ConcurrentBag<(nint Start, int Size)> Spare = [];

    private readonly int size;
    private (nint Start, int Size) block;

    public PagePixels(int size)
    {
        this.size = size;

        // Frees blocks that are too small for this page.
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

    /// <summary>Returns the memory to the operating system. Call it when a scene has loaded its pages.</summary>
    public static void FreeSpare()
    {
        if (Spare.IsEmpty)
            return;

        while (Spare.TryTake(out (nint Start, int Size) spare))
            NativeMemory.Free((void*)spare.Start);

        // The C library would otherwise keep freed blocks of this size.
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out nint libc) && NativeLibrary.TryGetExport(libc, "malloc_trim", out nint trim))
            ((delegate* unmanaged<nuint, int>)trim)(0);
    }
}
