namespace Engine;

/// <summary>Colliders that pass through each other for a while.</summary>
internal sealed class IgnoredPairs
{
    private readonly List<Pair> pairs = [];

    public void Add(Collider one, Collider other, float seconds) =>
        pairs.Add(new Pair(one.Entry.Id, other.Entry.Id, seconds));

    public bool Contains(Collider one, Collider other)
    {
        foreach (Pair pair in pairs)
            if (pair.Joins(one.Entry.Id, other.Entry.Id))
                return true;

        return false;
    }

    public void Advance(float step)
    {
        for (int i = pairs.Count - 1; i >= 0; i--)
        {
            pairs[i] = pairs[i] with { Left = pairs[i].Left - step };
            // Half a step of allowance, so that rounding adds none.
            if (pairs[i].Left < step / 2)
                pairs.RemoveAt(i);
        }
    }

    private readonly record struct Pair(int One, int Other, float Left)
    {
        public bool Joins(int one, int other) => (One == one && Other == other) || (One == other && Other == one);
    }
}
