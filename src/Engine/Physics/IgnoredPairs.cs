namespace Engine;

/// <summary>Pairs of colliders that temporarily ignore each other.</summary>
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
            // A tolerance of half a step, so that rounding errors do not add one.
            if (pairs[i].Left < step / 2)
                pairs.RemoveAt(i);
        }
    }

    private readonly record struct Pair(int One, int Other, float Left)
    {
        public bool Joins(int one, int other) => (One == one && Other == other) || (One == other && Other == one);
    }
}
