using System.Numerics;

namespace Engine;

/// <summary>
/// One type of particle: its appearance, number, movement and end. An effect has a few layers. Distances are in
/// world units, angles in degrees counter-clockwise from straight ahead, times in seconds.
/// </summary>
public sealed record ParticleLayer
{
    /// <summary>By default, particles shrink until they disappear.</summary>
    public static readonly Curve Shrinking = new((0, 1), (0.3f, 0.95f), (1, 0));

    public static readonly Curve Constant = new((0, 1));

    private Sprite[]? sprites;

    public ParticleLayer(params string[] pictures) => Pictures = pictures;

    /// <summary>
    /// Several pictures are shown one after another during the particle's life, or picked at random if
    /// <see cref="IsMixed"/> is set.
    /// </summary>
    public string[] Pictures { get; }

    public bool IsMixed { get; init; }

    /// <summary>When each picture after the first appears, as a share of the life. Evenly distributed by default.</summary>
    public float[]? PictureTimes { get; init; }

    /// <summary>The number of particles emitted at once.</summary>
    public int Count { get; init; }

    /// <summary>
    /// The number of particles per second, for the length of <see cref="Duration"/> or until the effect is stopped.
    /// </summary>
    public float Rate { get; init; }

    public float Duration { get; init; } = float.PositiveInfinity;

    /// <summary>The delay of the layer.</summary>
    public float Start { get; init; }

    public Spread Life { get; init; } = 0.4f;

    public Spread Speed { get; init; }

    /// <summary>
    /// The average direction, and the angle of the spread. At 360, particles are distributed evenly in all
    /// directions.
    /// </summary>
    public float Direction { get; init; }
    public float Fan { get; init; } = 360;

    /// <summary>Downward acceleration. Negative values make particles rise.</summary>
    public float Gravity { get; init; }

    /// <summary>Air resistance: the rate at which particles lose speed. At 5 they stop quickly.</summary>
    public float Drag { get; init; }

    /// <summary>Relative to the size of the drawing.</summary>
    public Spread Size { get; init; } = 1;

    /// <summary>The width relative to the height.</summary>
    public float Stretch { get; init; } = 1;

    /// <summary>A factor for the size over the life, from 0 to 1.</summary>
    public Curve Growth { get; init; } = Shrinking;

    public Curve Opacity { get; init; } = Constant;

    public Spread Turn { get; init; }

    /// <summary>Degrees per second.</summary>
    public Spread Spin { get; init; }

    /// <summary>Whether particles point in their direction of movement, like sparks.</summary>
    public bool FollowsWay { get; init; }

    /// <summary>The size of the box in which particles appear, around a position relative to the effect.</summary>
    public Vector2 Area { get; init; }
    public Vector2 Place { get; init; }

    /// <summary>
    /// A position in the effect's whole area where particles appear: (0, 0.5) is the centre of the upper edge. NaN
    /// is random.
    /// </summary>
    public Vector2 Spot { get; init; } = new(float.NaN);

    public Color Color { get; init; } = Color.White;

    public Shade Shade { get; init; }

    /// <summary>Whether to use additive blending.</summary>
    public bool IsGlow { get; init; }

    /// <summary>Whether existing particles move with the effect.</summary>
    public bool IsAttached { get; init; }

    /// <summary>Whether the layer is always shown in full, since it carries the effect's meaning.</summary>
    public bool IsVital { get; init; }

    /// <summary>When the last particle appears.</summary>
    internal float LastStart => Start + (Rate > 0 ? Duration : 0);

    /// <summary>When the last particle disappears.</summary>
    internal float End => LastStart + Life.To;

    /// <summary>The approximate maximum distance of a particle from the effect.</summary>
    internal float Reach => Place.Length() + Area.Length() / 2 + Speed.To * Life.To + Size.To;

    internal Sprite PictureAt(float age, int chosen)
    {
        sprites ??= [.. Pictures.Select(Sprites.Get)];

        if (IsMixed || sprites.Length == 1)
            return sprites[chosen];

        if (PictureTimes == null)
            return sprites[Math.Min((int)(age * sprites.Length), sprites.Length - 1)];

        int index = 0;

        while (index < PictureTimes.Length && age >= PictureTimes[index])
            index++;

        return sprites[index];
    }
}
