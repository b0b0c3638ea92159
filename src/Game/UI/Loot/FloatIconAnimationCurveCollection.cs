namespace Game.UI;

/// <summary>The ways of flying pictures. Each picks one, so that a handful of them spreads out like thrown coins.</summary>
public sealed record FloatIconAnimationCurveCollection
{
    public static readonly FloatIconAnimationCurveCollection Shared = new();

    /// <summary>How far a picture leaves the straight way, in parts of its length, over its progress from 0 to 1.</summary>
    public IReadOnlyList<Curve> MoveOffsetCurve { get; init; } =
        [Bow(-0.25f), Bow(-0.15f), Bow(-0.06f), Bow(0.06f), Bow(0.15f), Bow(0.25f)];

    private static Curve Bow(float height) =>
        new(new CurveKey(0, 0, 0, 4 * height), new CurveKey(0.5f, height), new CurveKey(1, 0, -4 * height));
}
