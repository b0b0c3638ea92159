namespace Play;

internal static class Medians
{
    /// <summary>NaN for no items.</summary>
    public static double Median<T>(this IEnumerable<T> items, Func<T, double> value)
    {
        double[] sorted = [.. items.Select(value).Order()];
        return sorted.Length == 0 ? double.NaN : (sorted[(sorted.Length - 1) / 2] + sorted[sorted.Length / 2]) / 2;
    }

    /// <summary>Where the median of far more items would lie with a certainty of 95 %, whatever their distribution.</summary>
    public static (double Least, double Most) MedianRange<T>(this IReadOnlyCollection<T> items, Func<T, double> value)
    {
        double[] sorted = [.. items.Select(value).Order()];
        int outside = Math.Max((int)((sorted.Length - 1.96 * Math.Sqrt(sorted.Length)) / 2), 0);
        return (sorted[outside], sorted[^(outside + 1)]);
    }
}
