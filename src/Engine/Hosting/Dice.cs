using System.Numerics;

namespace Engine;

/// <summary>Static access to the host's random numbers. The same seed gives the same sequence.</summary>
public static class Dice
{
    private static RandomSource Source => Host.Current.Dice;

    /// <summary>A random number from 0 to 1.</summary>
    public static float Value => Source.Value;

    /// <summary>A random point in the unit circle.</summary>
    public static Vector2 InDisc => Source.InDisc;

    /// <summary>Both bounds are inclusive.</summary>
    public static float Range(float from, float to) => Source.Range(from, to);

    /// <summary>The upper bound is exclusive.</summary>
    public static int Range(int from, int to) => Source.Range(from, to);

    public static bool Chance(float share) => Source.Chance(share);

    public static T Pick<T>(IReadOnlyList<T> list) => Source.Pick(list);

    public static void Shuffle<T>(IList<T> list) => Source.Shuffle(list);
}
