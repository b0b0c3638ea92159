using System.Numerics;

namespace Engine;

/// <summary>Random numbers from a seed, identical on every machine and .NET version.</summary>
public sealed class RandomSource(ulong seed)
{
    private const int Fineness = 24;

    private ulong state = seed;

    /// <summary>A random number from 0 to 1, both inclusive.</summary>
    public float Value => (Next() >> (64 - Fineness)) / (float)((1 << Fineness) - 1);

    public Vector2 InDisc
    {
        get
        {
            (float sin, float cos) = MathF.SinCos(Value * MathF.Tau);
            return new Vector2(cos, sin) * MathF.Sqrt(Value);
        }
    }

    /// <summary>Both bounds are inclusive.</summary>
    public float Range(float from, float to) => from + (to - from) * Value;

    /// <summary>The upper bound is exclusive. An empty range returns its lower bound.</summary>
    public int Range(int from, int to) => to <= from ? from : from + (int)((Next() >> 32) * (ulong)((long)to - from) >> 32);

    /// <summary>True with the given probability, from 0 (never) to 1 (always).</summary>
    public bool Chance(float share) => (Next() >> (64 - Fineness)) / (float)(1 << Fineness) < share;

    public T Pick<T>(IReadOnlyList<T> list) => list[Range(0, list.Count)];

    public void Shuffle<T>(IList<T> list)
    {
        for (int i = list.Count - 1; i > 0; i--)
        {
            int other = Range(0, i + 1);
            (list[i], list[other]) = (list[other], list[i]);
        }
    }

    // SplitMix64, which has a 64-bit state and passes the common statistical tests.
    private ulong Next()
    {
        ulong z = state += 0x9E3779B97F4A7C15;
        z = (z ^ (z >> 30)) * 0xBF58476D1CE4E5B9;
        z = (z ^ (z >> 27)) * 0x94D049BB133111EB;
        return z ^ (z >> 31);
    }
}
