namespace Game.UI;

/// <summary>The paths of flying icons. Each icon picks one at random, so that they spread out.</summary>
public sealed record FloatIconAnimationCurveCollection
{
    public static readonly FloatIconAnimationCurveCollection Shared = new();

    /// <summary>The sideways distance from the straight path, as a fraction of its length, over the progress from 0 to 1.</summary>
    public IReadOnlyList<Curve> MoveOffsetCurve { get; init; } =
        [Bow(-0.25f), Bow(-0.15f), Bow(-0.06f), Bow(0.06f), Bow(0.15f), Bow(0.25f)];

    private static Curve Bow(float height) =>
        new(new CurveKey(0, 0, 0, 4 * height), new CurveKey(0.5f, height), new CurveKey(1, 0, -4 * height));
}
