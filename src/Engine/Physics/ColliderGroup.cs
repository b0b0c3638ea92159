using System.Numerics;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>
/// The solid colliders or the triggers of one layer. Their bounds lie together in memory so that eight are compared at a time: with
/// a few hundred colliders, this is faster than any tree or grid.
/// </summary>
internal sealed class ColliderGroup(int number)
{
    private const int AtOnce = 8;
    private const int Left = 0;
    private const int Right = 1;
    private const int Bottom = 2;
    private const int Top = 3;
    private const int Sides = 4;

    private ColliderEntry?[] entries = new ColliderEntry?[2 * AtOnce];

    /// <summary>The left sides of eight entries, then their right, bottom and top sides, then those of the next eight.</summary>
    private float[] bounds = new float[2 * AtOnce * Sides];
    private int holes;

    /// <summary>The layer, plus 32 for triggers.</summary>
    public int Number => number;

    /// <summary>Includes the places of removed entries, which overlap nothing, until the group is tidied.</summary>
    public int Count { get; private set; }

    public ColliderEntry this[int index] => entries[index]!;

    public void Add(ColliderEntry entry)
    {
        if (Count == entries.Length)
        {
            Array.Resize(ref entries, entries.Length * 2);
            Array.Resize(ref bounds, bounds.Length * 2);
        }

        entry.Index = Count;
        entries[Count++] = entry;
        Hide(entry);
    }

    public void Remove(ColliderEntry entry)
    {
        entries[entry.Index] = null;
        Hide(entry);
        holes++;
    }

    public void Place(ColliderEntry entry, Bounds place)
    {
        Side(entry.Index, Left) = place.Left;
        Side(entry.Index, Right) = place.Right;
        Side(entry.Index, Bottom) = place.Bottom;
        Side(entry.Index, Top) = place.Top;
    }

    /// <summary>The bounds of an entry's movement in this step.</summary>
    public Bounds BoundsOf(int index) => new(new(Side(index, Left), Side(index, Bottom)), new(Side(index, Right), Side(index, Top)));

    /// <summary>The index of the next collider after this one whose bounds overlap the area, or -1.</summary>
    public int Next(int index, Bounds area)
    {
        Vector256<float> left = Vector256.Create(area.Left);
        Vector256<float> right = Vector256.Create(area.Right);
        Vector256<float> bottom = Vector256.Create(area.Bottom);
        Vector256<float> top = Vector256.Create(area.Top);

        int first = index + 1;
        uint wanted = uint.MaxValue << first % AtOnce;
        ReadOnlySpan<Vector256<float>> all = MemoryMarshal.Cast<float, Vector256<float>>(bounds);

        for (int i = first / AtOnce; i * AtOnce < Count; i++)
        {
            ReadOnlySpan<Vector256<float>> eight = all.Slice(i * Sides, Sides);
            Vector256<float> overlapping = Vector256.LessThanOrEqual(eight[Left], right)
                & Vector256.GreaterThanOrEqual(eight[Right], left)
                & Vector256.LessThanOrEqual(eight[Bottom], top)
                & Vector256.GreaterThanOrEqual(eight[Top], bottom);

            uint hits = overlapping.ExtractMostSignificantBits() & wanted;
            if (hits != 0)
            {
                int found = i * AtOnce + BitOperations.TrailingZeroCount(hits);
                return found < Count ? found : -1;
            }

            wanted = uint.MaxValue;
        }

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

            entries[kept] = entry;
            entry.Index = kept++;
            Place(entry, BoundsOf(i));
        }

        Array.Clear(entries, kept, Count - kept);
        Count = kept;
        holes = 0;
    }

    /// <summary>Lets an entry overlap nothing.</summary>
    private void Hide(ColliderEntry entry) => Side(entry.Index, Left) = float.PositiveInfinity;

    private ref float Side(int index, int side) => ref bounds[index / AtOnce * AtOnce * Sides + side * AtOnce + index % AtOnce];
}
