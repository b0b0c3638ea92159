using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>Tells whether the processor has to do the graphics card's work, as it does under a virtual screen.</summary>
internal static unsafe class SoftwareCard
{
    private const uint Renderer = 0x1F01;

    /// <summary>Ask once a window is open.</summary>
    public static bool IsUsed()
    {
        // The window's library keeps the driver's functions in variables of these names.
        if (!NativeLibrary.TryLoad("raylib", typeof(Raylib_cs.Raylib).Assembly, null, out nint library) ||
            !NativeLibrary.TryGetExport(library, "glad_glGetString", out nint variable))
            return false;

        var getString = *(delegate* unmanaged<uint, byte*>*)variable;
        string name = getString == null ? "" : Marshal.PtrToStringUTF8((nint)getString(Renderer)) ?? "";
        return name.Contains("llvmpipe") || name.Contains("softpipe") || name.Contains("SwiftShader");
    }
}
