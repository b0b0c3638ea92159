using System.IO.MemoryMappedFiles;

namespace Engine;

/// <summary>
/// A page's pixels: premultiplied RGBA, row by row from the top, then all smaller pictures of the <see cref="MipChain"/>.
/// They are the largest things in memory and needed for a moment only, so they lie in memory that the system takes back
/// at once; collector and allocator would both keep it.
/// </summary>
public sealed unsafe class PagePixels : IDisposable
{
    private readonly int size;
    private readonly MemoryMappedFile memory;
    private readonly MemoryMappedViewAccessor view;
    private byte* start;

    public PagePixels(int size)
    {
        this.size = size;
        memory = MemoryMappedFile.CreateNew(null, size);
        view = memory.CreateViewAccessor(0, size);
        view.SafeMemoryMappedViewHandle.AcquirePointer(ref start);
    }

    public Span<byte> Bytes => start != null ? new Span<byte>(start, size) : throw new ObjectDisposedException(nameof(PagePixels));

    public void Dispose()
    {
        if (start == null)
            return;

        start = null;
        view.SafeMemoryMappedViewHandle.ReleasePointer();
        view.Dispose();
        memory.Dispose();
    }
}
