using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>
/// The solid colliders or the triggers of one layer. Their bounds are stored next to each other in memory:
/// iterating over a few hundred of them is faster than any tree or grid.
/// </summary>
internal sealed class ColliderGroup(int number)
{
    /// <summary>The bounds of a removed entry, which overlap nothing.</summary>
    private static readonly Vector128<float> RemovedBounds = Vector128.Create(float.PositiveInfinity);

    private ColliderEntry?[] entries = new ColliderEntry?[16];
    private Vector128<float>[] bounds = new Vector128<float>[16];
    private int holes;

    /// <summary>The layer, plus 32 for triggers.</summary>
    public int Number => number;

    /// <summary>Includes the places of removed entries, which overlap nothing, until the group is tidied.</summary>
    public int Count { get; private set; }

    public ColliderEntry this[int index] => entries[index]!;

    /// <summary>Converts a search area to the internal format: right, top, -left, -bottom.</summary>
    public static Vector128<float> Area(Bounds area) => Vector128.Create(area.Right, area.Top, -area.Left, -area.Bottom);

    /// <summary>The bounds of an entry's movement in this step, as a search area.</summary>
    public Vector128<float> AreaOf(int index) => -Vector128.Shuffle(bounds[index], Vector128.Create(2, 3, 0, 1));

    public void Add(ColliderEntry entry)
    {
        if (Count == entries.Length)
        {
            Array.Resize(ref entries, Count * 2);
            Array.Resize(ref bounds, Count * 2);
        }

        entry.Index = Count;
        entries[Count] = entry;
        bounds[Count++] = RemovedBounds;
    }

    public void Remove(ColliderEntry entry)
    {
        entries[entry.Index] = null;
        bounds[entry.Index] = RemovedBounds;
        holes++;
    }

    public void Place(ColliderEntry entry, Bounds place) =>
        bounds[entry.Index] = Vector128.Create(place.Left, place.Bottom, -place.Right, -place.Top);

    /// <summary>The index of the next collider after this one whose bounds overlap the area, or -1.</summary>
    public int Next(int index, Vector128<float> area)
    {
        ReadOnlySpan<Vector128<float>> all = bounds.AsSpan(0, Count);

        for (int i = index + 1; i < all.Length; i++)
            if (Vector128.LessThanOrEqualAll(all[i], area))
                return i;

        return -1;
    }

    /// <summary>Compacts the list after removals and keeps the order.</summary>
    public void Tidy()
    {
        if (holes == 0)
            return;

        int kept = 0;
        for (int i = 0; i < Count; i++)
        {
            if (entries[i] is not { } entry)
                continue;

            entry.Index = kept;
            bounds[kept] = bounds[i];
            entries[kept++] = entry;
        }

        Array.Clear(entries, kept, Count - kept);
        Count = kept;
        holes = 0;
    }
}
