namespace Game.Visuals;

/// <summary>The individual movement of a hero. Angles are in degrees, distances in art units.</summary>
public sealed record HeroManner
{
    /// <summary>The forward lean while running.</summary>
    public float Lean { get; init; } = 6;

    /// <summary>How high the body rises with every step.</summary>
    public float Bounce { get; init; } = 6;

    /// <summary>The swing of the legs.</summary>
    public float Stride { get; init; } = 45;

    /// <summary>The duration of a breath in seconds.</summary>
    public float Breath { get; init; } = 1.6f;

    /// <summary>How far the gun is lowered without a target.</summary>
    public float Slack { get; init; } = 16;
}
