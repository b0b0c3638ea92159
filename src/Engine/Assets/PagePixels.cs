using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// A page's pixels: premultiplied RGBA, row by row from the top, then all smaller pictures of the <see cref="MipChain"/>.
/// They lie outside of the collector's memory, which would keep these largest of all things for long.
/// </summary>
public sealed unsafe class PagePixels(int size) : IDisposable
{
    private byte* start = (byte*)NativeMemory.Alloc((nuint)size);

    ~PagePixels() => Free();

    public Span<byte> Bytes => start != null ? new Span<byte>(start, size) : throw new ObjectDisposedException(nameof(PagePixels));

    public void Dispose()
    {
        Free();
        GC.SuppressFinalize(this);
    }

    private void Free()
    {
        NativeMemory.Free(start);
        start = null;
    }
}
