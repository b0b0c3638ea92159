using System.Numerics;

namespace Engine;

/// <summary>Iterates over all colliders of some groups whose bounds overlap an area. The mask has one bit per group.</summary>
internal struct ColliderSearch(ColliderGroup[] groups, ulong mask, Bounds area)
{
    private ColliderGroup? group;
    private int index = -1;

    public ColliderEntry Current { get; private set; } = null!;

    public readonly ColliderSearch GetEnumerator() => this;

    public bool MoveNext()
    {
        while (true)
        {
            if (group != null)
            {
                index = group.Next(index, area);
                if (index >= 0)
                {
                    Current = group[index];
                    return true;
                }
            }

            if (mask == 0)
                return false;

            group = groups[BitOperations.TrailingZeroCount(mask)];
            mask &= mask - 1;
            index = -1;
        }
    }
}
