using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A monotonic clock that keeps counting while the machine sleeps, so that countdowns are right after waking.</summary>
public static partial class SteadyClock
{
    // On these two systems the platform's stopwatch stops during sleep.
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
