using System.Numerics;

namespace Engine;

/// <summary>
/// One kind of particle: what it looks like, how many come, how they fly and how they end. A few layers make an effect.
/// Ways are units of the world, angles degrees counter-clockwise from straight ahead, times seconds.
/// </summary>
public sealed record ParticleLayer
{
    /// <summary>Shrinking to nothing is how a particle ends unless said otherwise.</summary>
    public static readonly Curve Shrinking = new((0, 1), (0.3f, 0.95f), (1, 0));

    public static readonly Curve Constant = new((0, 1));

    private Sprite[]? sprites;

    public ParticleLayer(params string[] pictures) => Pictures = pictures;

    /// <summary>Several are shown one after another while the particle lives, or drawn by chance if it is mixed.</summary>
    public string[] Pictures { get; }

    public bool IsMixed { get; init; }

    /// <summary>Share of its life at which each picture after the first comes; even unless given.</summary>
    public float[]? PictureTimes { get; init; }

    /// <summary>How many come at once.</summary>
    public int Count { get; init; }

    /// <summary>How many come each second, for as long as <see cref="Duration"/> says or the effect is not stopped.</summary>
    public float Rate { get; init; }

    public float Duration { get; init; } = float.PositiveInfinity;

    /// <summary>When the layer begins.</summary>
    public float Start { get; init; }

    public Spread Life { get; init; } = 0.4f;

    public Spread Speed { get; init; }

    /// <summary>The middle of their directions and the angle over which these are spread; with 360 they fly evenly around.</summary>
    public float Direction { get; init; }
    public float Fan { get; init; } = 360;

    /// <summary>Downwards; negative lets them rise.</summary>
    public float Gravity { get; init; }

    /// <summary>The share of its speed that a particle loses in a second, many times over: 5 stops it soon.</summary>
    public float Drag { get; init; }

    /// <summary>1 is the size in which it was drawn.</summary>
    public Spread Size { get; init; } = 1;

    /// <summary>How wide it is against its height.</summary>
    public float Stretch { get; init; } = 1;

    /// <summary>Factor of the size over its life, from 0 to 1.</summary>
    public Curve Growth { get; init; } = Shrinking;

    public Curve Opacity { get; init; } = Constant;

    public Spread Turn { get; init; }

    /// <summary>Degrees a second.</summary>
    public Spread Spin { get; init; }

    /// <summary>Points along its way, as sparks do.</summary>
    public bool FollowsWay { get; init; }

    /// <summary>Where they come from: a box of this size around a place beside the effect.</summary>
    public Vector2 Area { get; init; }
    public Vector2 Place { get; init; }

    /// <summary>Where in the effect's whole area they come from: (0, 0.5) is the middle of its upper edge. By chance where it is not a number.</summary>
    public Vector2 Spot { get; init; } = new(float.NaN);

    public Color Color { get; init; } = Color.White;

    public Shade Shade { get; init; }

    /// <summary>Adds light to what lies behind in place of covering it.</summary>
    public bool IsGlow { get; init; }

    /// <summary>Moves along with the effect; others stay behind.</summary>
    public bool IsAttached { get; init; }

    /// <summary>Carries the effect's meaning, so it comes however crowded the screen is.</summary>
    public bool IsVital { get; init; }

    /// <summary>When the last particle is gone.</summary>
    internal float End => Start + (Rate > 0 ? Duration : 0) + Life.To;

    /// <summary>How far from the effect a particle can be seen, roughly.</summary>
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
