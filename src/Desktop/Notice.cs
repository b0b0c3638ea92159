using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Desktop;

/// <summary>Tells the player why the game does not start.</summary>
internal static unsafe partial class Notice
{
    private const int ParentProcess = -1;
    private const int ErrorOutput = -12;

    public static void Show(string text)
    {
        // On Windows the game has no console of its own. After a double click nobody would read what it writes.
        if (OperatingSystem.IsWindows() && !AttachConsole(ParentProcess) && GetStdHandle(ErrorOutput) is (0 or -1))
            SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_INFORMATION, "Gatebreakers", text, null);
        else
            Console.Error.WriteLine(text);
    }

    [LibraryImport("kernel32")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool AttachConsole(int process);

    [LibraryImport("kernel32")]
    private static partial nint GetStdHandle(int output);
}
