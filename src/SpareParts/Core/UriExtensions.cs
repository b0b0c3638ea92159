namespace Game.Core;

public static class UriExtensions
{
    /// <summary>Appends path segments, separated by exactly one "/".</summary>
    public static Uri Append(this Uri uri, params string[] paths) =>
        new(paths.Aggregate(uri.AbsoluteUri, (address, path) => $"{address.TrimEnd('/')}/{path.TrimStart('/')}"));
}
