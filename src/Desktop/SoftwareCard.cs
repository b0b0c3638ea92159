using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>Detects a software renderer, which is used for example under a virtual screen.</summary>
internal static unsafe class SoftwareCard
{
    private const uint Renderer = 0x1F01;

    /// <summary>Call it when a window is open.</summary>
    public static bool IsUsed()
    {
        // raylib stores the driver's functions in variables with these names.
        if (!NativeLibrary.TryLoad("raylib", typeof(Raylib_cs.Raylib).Assembly, null, out nint library) ||
            !NativeLibrary.TryGetExport(library, "glad_glGetString", out nint variable))
            return false;

        var getString = *(delegate* unmanaged<uint, byte*>*)variable;
        string name = getString == null ? "" : Marshal.PtrToStringUTF8((nint)getString(Renderer)) ?? "";
        return name.Contains("llvmpipe") || name.Contains("softpipe") || name.Contains("SwiftShader");
    }
}
