namespace Engine;

/// <summary>
/// Windows refuses to open, replace or delete a file that another program holds. Virus scanners and backups do so for a moment,
/// above all with files that have just been written.
/// </summary>
public static class HeldFile
{
    private const int MostTries = 20;
    private const int Pause = 25;

    /// <summary>Windows has codes for a file that is in use, partly locked, being deleted, or mapped into memory.</summary>
    public static bool IsHeld(Exception error) => (uint)error.HResult is 0x80070020 or 0x80070021 or 0x8007012F or 0x800704C8;

    /// <summary>Repeats an access until the file is free, for half a second at most.</summary>
    public static T WaitFor<T>(Func<T> access)
    {
        for (int tries = 1; ; tries++)
        {
            try
            {
                return access();
            }
            catch (Exception error) when (tries < MostTries && MayPass(error))
            {
                Thread.Sleep(Pause);
            }
        }
    }

    /// <inheritdoc cref="WaitFor{T}"/>
    public static void WaitFor(Action access) => WaitFor(() =>
    {
        access();
        return true;
    });

    /// <summary>Windows also denies access to a file that is replaced, or was deleted, while another program still reads it.</summary>
    private static bool MayPass(Exception error) => IsHeld(error) || (OperatingSystem.IsWindows() && error is UnauthorizedAccessException);
}
