using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Seconds that nobody can set, and that go on while the machine sleeps: countdowns to a date are right when it wakes.
/// </summary>
public static partial class SteadyClock
{
    // The platform's own stopwatch stands still during sleep on these two.
    private static readonly int? Source = OperatingSystem.IsLinux() ? 7 : OperatingSystem.IsMacOS() ? 6 : null;

    public static double Seconds =>
        Source is { } clock && ReadClock(clock, out Moment now) == 0
            ? now.Seconds + now.Nanoseconds / 1e9
            : Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency;

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int ReadClock(int clock, out Moment now);

    private readonly struct Moment
    {
        public readonly long Seconds;
        public readonly long Nanoseconds;
    }
}
