using System.Collections.Concurrent;

namespace Content;

/// <summary>Works on many items at the same time, and reports the problems of all of them together, in their order.</summary>
internal static class ParallelWork
{
    /// <param name="items">Are begun in this order.</param>
    /// <param name="make">May work in parallel itself.</param>
    /// <param name="atOnce">A small number for items that take much memory, so that the sum does not grow with the cores.</param>
    public static TResult[] Run<T, TResult>(IReadOnlyList<T> items, Func<T, TResult> make, int atOnce = -1)
    {
        var results = new TResult[items.Count];
        var problems = new IReadOnlyCollection<Problem>[items.Count];

        // Without a buffer, no core takes several long items while others wait.
        Parallel.ForEach(Partitioner.Create(items.Index(), EnumerablePartitionerOptions.NoBuffering), new ParallelOptions { MaxDegreeOfParallelism = atOnce }, one =>
        {
            problems[one.Index] = [];

            try
            {
                results[one.Index] = make(one.Item);
            }
            catch (BrokenContentException broken)
            {
                problems[one.Index] = broken.Problems;
            }
        });

        // Drawings that are made from others repeat their problems.
        Problem[] all = [.. problems.SelectMany(static some => some).Distinct()];
        return all.Length == 0 ? results : throw new BrokenContentException(all);
    }

    public static void Run<T>(IReadOnlyList<T> items, Action<T> act, int atOnce = -1) => Run(items, item =>
    {
        act(item);
        return true;
    }, atOnce);
}
