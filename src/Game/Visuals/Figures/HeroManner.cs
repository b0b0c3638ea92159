namespace Game.Visuals;

/// <summary>What makes one hero move unlike the others. Angles in degrees, ways in art units.</summary>
public sealed record HeroManner
{
    /// <summary>How far he bends forward when he runs.</summary>
    public float Lean { get; init; } = 6;

    /// <summary>How high the body goes with every step.</summary>
    public float Bounce { get; init; } = 6;

    /// <summary>How far the legs reach out.</summary>
    public float Stride { get; init; } = 45;

    /// <summary>Seconds for a breath.</summary>
    public float Breath { get; init; } = 1.6f;

    /// <summary>How far the gun hangs down while there is nothing to shoot at.</summary>
    public float Slack { get; init; } = 16;
}
