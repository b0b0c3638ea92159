using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>Checks whether a window can be opened, since a failed attempt would end the process.</summary>
internal static partial class Display
{
    public static bool IsThere()
    {
        if (!OperatingSystem.IsLinux())
            return true;

        try
        {
            nint display = XOpenDisplay(null);

            if (display == 0)
                return false;

            _ = XCloseDisplay(display);
            return true;
        }
        catch (DllNotFoundException)
        {
            return false;
        }
    }

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string? name);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);
}
