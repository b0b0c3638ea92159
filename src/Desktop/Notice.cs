using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Desktop;

/// <summary>Tells the player why the game does not start.</summary>
internal static unsafe partial class Notice
{
    private const int ParentProcess = -1;

    public static void Show(string text)
    {
        // On Windows the game has no console of its own. After a double click nobody would read what it writes.
        if (OperatingSystem.IsWindows() && !Console.IsErrorRedirected && !AttachConsole(ParentProcess))
            SDL_ShowSimpleMessageBox(0, "Gatebreakers", text, null);
        else
            Console.Error.WriteLine(text);
    }

    [LibraryImport("kernel32")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool AttachConsole(int process);
}
