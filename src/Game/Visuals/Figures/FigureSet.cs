using System.Collections;

namespace Game.Visuals;

/// <summary>
/// The figures of one type by name, in the order in which they were added. Features add theirs once per process,
/// before any host uses them.
/// </summary>
public sealed class FigureSet : IEnumerable<string>
{
    // Replaced as a whole, so that hosts on other threads can read without a lock.
    private volatile OrderedDictionary<string, Func<Skeleton>> figures = [];

    public Func<Skeleton> this[string name]
    {
        init => Add(name, value);
    }

    /// <exception cref="ArgumentException">The name is taken.</exception>
    public void Add(string name, Func<Skeleton> create) => figures = new(figures) { { name, create } };

    public Func<Skeleton>? Find(string name) => figures.GetValueOrDefault(name);

    public IEnumerator<string> GetEnumerator() => figures.Keys.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
