namespace Engine;

/// <summary>Which layers collide with each other. By default all do.</summary>
internal sealed class CollisionMatrix
{
    private readonly uint[] masks = new uint[32];

    public CollisionMatrix() => Array.Fill(masks, uint.MaxValue);

    public uint this[int layer] => masks[layer];

    /// <summary>Makes a layer collide with exactly the layers of the mask, in both directions.</summary>
    public void Set(int layer, uint mask)
    {
        masks[layer] = mask;

        for (int other = 0; other < masks.Length; other++)
        {
            if ((mask >> other & 1) != 0)
                masks[other] |= 1u << layer;
            else
                masks[other] &= ~(1u << layer);
        }
    }
}
