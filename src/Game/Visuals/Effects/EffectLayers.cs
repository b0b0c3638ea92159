using System.Numerics;
using Engine;

namespace Game.Visuals;

/// <summary>
/// The basic particle layers from which all effects are built. Times are in seconds, distances in world units and
/// angles in degrees.
/// </summary>
internal static class EffectLayers
{
    private static readonly Curve Growing = Curve.Straight((0, 0.2f), (0.25f, 0.75f), (1, 1));
    private static readonly Curve Fading = Curve.Straight((0, 0.7f), (0.4f, 0.4f), (1, 0));
    private static readonly Curve Popping = new((0, 0.3f), (0.25f, 1.1f), (0.6f, 1), (1, 0));

    /// <summary>A single picture that is shown for a moment.</summary>
    public static ParticleLayer Picture(string name, float life, float size = 1, bool isGlow = false, bool isAttached = false) => new(name)
    {
        Count = 1,
        Life = life,
        Size = size,
        Growth = ParticleLayer.Constant,
        IsGlow = isGlow,
        IsAttached = isAttached,
        IsVital = true,
    };

    /// <summary>
    /// The two frames of a muzzle flash. They are not additive, as their gold would be too pale on bright
    /// backgrounds.
    /// </summary>
    public static ParticleLayer Flash(string first, string second) => new(first, second)
    {
        Count = 1,
        Life = 0.08f,
        PictureTimes = [0.55f],
        Growth = ParticleLayer.Constant,
        IsAttached = true,
        IsVital = true,
    };

    /// <summary>A soft light that fades out.</summary>
    public static ParticleLayer Glow(float size, float life, float opacity = 0.7f, Shade shade = Shade.Warm) => new("effects/p.glow")
    {
        Count = 1,
        Life = life,
        Size = size,
        Growth = Curve.Straight((0, 0.7f), (0.2f, 1), (1, 0.8f)),
        Opacity = Curve.Straight((0, opacity), (0.3f, opacity), (1, 0)),
        Shade = shade,
    };

    /// <summary>Sparks that fly out and shrink.</summary>
    public static ParticleLayer Sparks(int count, Spread speed, float life = 0.3f, float size = 0.5f, float fan = 360, Shade shade = Shade.Light) =>
        new("effects/p.spark")
        {
            Count = count,
            Life = (life * 0.7f, life),
            Speed = speed,
            Size = (size * 0.7f, size),
            Drag = 4,
            Gravity = 5,
            Fan = fan,
            Shade = shade,
            FollowsWay = true,
            IsGlow = true,
        };

    /// <summary>An expanding ring.</summary>
    public static ParticleLayer Ring(float size, float life = 0.24f, Shade shade = Shade.Light) => new("effects/p.ring")
    {
        Count = 1,
        Life = life,
        Size = size,
        Growth = Growing,
        Opacity = Fading,
        Shade = shade,
    };

    /// <summary>Soft balls that spread and shrink, for dust and smoke.</summary>
    public static ParticleLayer Puffs(int count, Spread speed, float life = 0.4f, float size = 0.4f, float direction = 90, float fan = 180, Shade shade = Shade.Base) =>
        new("effects/p.puff")
        {
            Count = count,
            Life = (life * 0.7f, life),
            Speed = speed,
            Size = (size * 0.6f, size),
            Growth = Popping,
            Direction = direction,
            Fan = fan,
            Drag = 4,
            Gravity = -0.5f,
            Spin = (-60, 60),
            Shade = shade,
        };

    /// <summary>Small stars that rise until the effect is stopped.</summary>
    public static ParticleLayer Rising(string picture, float rate, float duration, Vector2 area, float size = 0.35f, Shade shade = Shade.Light) => new(picture)
    {
        Rate = rate,
        Duration = duration,
        Life = (0.5f, 0.8f),
        Speed = (1, 1.8f),
        Direction = 90,
        Fan = 10,
        Size = (size * 0.6f, size),
        Growth = Popping,
        Area = area,
        Shade = shade,
        IsGlow = true,
    };

    /// <summary>The six frames of an explosion. The last two are shown longer.</summary>
    public static ParticleLayer Boom(float size) => new("effects/boom.1", "effects/boom.2", "effects/boom.3", "effects/boom.4", "effects/boom.5", "effects/boom.6")
    {
        Count = 1,
        Life = 0.36f,
        PictureTimes = [0.05f / 0.36f, 0.1f / 0.36f, 0.15f / 0.36f, 0.2f / 0.36f, 0.28f / 0.36f],
        Size = size,
        Growth = ParticleLayer.Constant,
        Turn = (-20, 20),
        IsVital = true,
    };

    /// <summary>Pieces that are thrown up, spin and fall.</summary>
    public static ParticleLayer Pieces(string[] pictures, int count, Spread speed, float size = 1, float life = 0.9f, float fan = 120) => new(pictures)
    {
        IsMixed = pictures.Length > 1,
        Count = count,
        Life = (life * 0.8f, life),
        Speed = speed,
        Direction = 90,
        Fan = fan,
        Gravity = 16,
        Size = (size * 0.8f, size),
        Growth = Curve.Straight((0, 1), (0.75f, 1), (1, 0)),
        Spin = (-720, 720),
    };
}
