using System.Diagnostics;
using System.Runtime;

namespace Bench;

/// <summary>Ways to measure that can be trusted: warmed up, repeated, the median taken.</summary>
public static class Measure
{
    /// <summary>The median time of one call in milliseconds.</summary>
    public static double Milliseconds(Action action, int runs = 200, int warmUp = 50)
    {
        Repeat(action, warmUp);
        return Median(runs, () => Time(action));
    }

    /// <summary>
    /// Repeats the action until the compiler, which improves hot code beside the run, has had nothing to do for a while. Short
    /// calls are measured after that.
    /// </summary>
    public static void Settle(Action action)
    {
        const int enoughQuietRounds = 6;
        const int mostRounds = 100;
        for (int round = 0, quietRounds = 0; round < mostRounds && quietRounds < enoughQuietRounds; round++)
        {
            long compiled = JitInfo.GetCompiledMethodCount();
            Repeat(action, 40);
            Thread.Sleep(50);
            quietRounds = JitInfo.GetCompiledMethodCount() == compiled ? quietRounds + 1 : 0;
        }
    }

    /// <summary>How often as long the first takes as the second, pair by pair, so that a machine that slows down spoils nothing.</summary>
    public static double Ratio(Action action, Action other, int runs = 200, int warmUp = 50)
    {
        Repeat(action, warmUp);
        Repeat(other, warmUp);
        return Median(runs, () => Time(action) / Time(other));
    }

    /// <summary>Bytes that one call leaves to the collector, on average.</summary>
    public static double Garbage(Action action, int runs = 200, int warmUp = 50)
    {
        Repeat(action, warmUp);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Repeat(action, runs);
        return (double)(GC.GetAllocatedBytesForCurrentThread() - before) / runs;
    }

    /// <summary>
    /// The same for a frame, in the median of stretches of two seconds. What is due only once in five seconds or more, such as a
    /// look at the network or a request to a server, falls into few of them and must not be spread over all frames.
    /// </summary>
    public static double GarbageOfFrames(Action frame)
    {
        Repeat(frame, 50);
        return Median(9, () => Garbage(frame, runs: 100, warmUp: 0));
    }

    /// <summary>Full collections during the action.</summary>
    public static int FullCollections(Action action)
    {
        int before = GC.CollectionCount(2);
        action();
        return GC.CollectionCount(2) - before;
    }

    private static double Median(int runs, Func<double> measure)
    {
        double[] values = new double[runs];
        for (int i = 0; i < runs; i++)
            values[i] = measure();

        Array.Sort(values);
        return values[runs / 2];
    }

    private static double Time(Action action)
    {
        long start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    private static void Repeat(Action action, int times)
    {
        for (int i = 0; i < times; i++)
            action();
    }
}
