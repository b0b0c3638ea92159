using System.Numerics;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>
/// The solid colliders or the triggers of one layer. Their bounds lie in arrays, one for each side, so that eight of them are
/// compared at a time: with a few hundred, this is faster than any tree or grid.
/// </summary>
internal sealed class ColliderGroup(int number)
{
    private const int AtOnce = 8;

    /// <summary>The left side of a removed entry, which overlaps nothing.</summary>
    private const float Nowhere = float.PositiveInfinity;

    private ColliderEntry?[] entries = new ColliderEntry?[2 * AtOnce];
    private float[] lefts = new float[2 * AtOnce];
    private float[] rights = new float[2 * AtOnce];
    private float[] bottoms = new float[2 * AtOnce];
    private float[] tops = new float[2 * AtOnce];
    private int holes;

    /// <summary>The layer, plus 32 for triggers.</summary>
    public int Number => number;

    /// <summary>Includes the places of removed entries, which overlap nothing, until the group is tidied.</summary>
    public int Count { get; private set; }

    public ColliderEntry this[int index] => entries[index]!;

    /// <summary>The bounds of an entry's movement in this step.</summary>
    public Bounds BoundsOf(int index) => new(new(lefts[index], bottoms[index]), new(rights[index], tops[index]));

    public void Add(ColliderEntry entry)
    {
        // The last comparison reads beyond the last entry.
        if (Count + AtOnce > entries.Length)
        {
            int size = entries.Length * 2;
            Array.Resize(ref entries, size);
            Array.Resize(ref lefts, size);
            Array.Resize(ref rights, size);
            Array.Resize(ref bottoms, size);
            Array.Resize(ref tops, size);
        }

        entry.Index = Count;
        entries[Count] = entry;
        lefts[Count++] = Nowhere;
    }

    public void Remove(ColliderEntry entry)
    {
        entries[entry.Index] = null;
        lefts[entry.Index] = Nowhere;
        holes++;
    }

    public void Place(ColliderEntry entry, Bounds place)
    {
        int index = entry.Index;
        (lefts[index], rights[index]) = (place.Left, place.Right);
        (bottoms[index], tops[index]) = (place.Bottom, place.Top);
    }

    /// <summary>The index of the next collider after this one whose bounds overlap the area, or -1.</summary>
    public int Next(int index, Bounds area)
    {
        Vector256<float> left = Vector256.Create(area.Left);
        Vector256<float> right = Vector256.Create(area.Right);
        Vector256<float> bottom = Vector256.Create(area.Bottom);
        Vector256<float> top = Vector256.Create(area.Top);

        for (int i = index + 1; i < Count; i += AtOnce)
        {
            Vector256<float> overlapping = Vector256.LessThanOrEqual(Vector256.Create(lefts.AsSpan(i)), right)
                & Vector256.GreaterThanOrEqual(Vector256.Create(rights.AsSpan(i)), left)
                & Vector256.LessThanOrEqual(Vector256.Create(bottoms.AsSpan(i)), top)
                & Vector256.GreaterThanOrEqual(Vector256.Create(tops.AsSpan(i)), bottom);

            if (overlapping.ExtractMostSignificantBits() is not 0 and uint hits)
            {
                int found = i + BitOperations.TrailingZeroCount(hits);
                return found < Count ? found : -1;
            }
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
}
