using System.Numerics;

namespace Game.Visuals;

/// <summary>Particles around hero previews and trial points. Their origin is the hero's foot; the caller sets the colours.</summary>
public static class HeroEffects
{
    private static readonly Vector2 Chest = new(0, 1);
    private static readonly string[] ConfettiColors = ["FF5D5D", "2FC6B4", "FFB627", "B893F7", "7BDC5A"];

    /// <summary>A ring over the ground and a few sparks, for a figure that has just been replaced.</summary>
    public static Particles Appear() => OnDemand(
        EffectLayers.Ring(0.55f, 0.4f) with { Stretch = 4.5f },
        EffectLayers.Rising("effects/p.star", 40, 0.25f, new Vector2(1.5f, 1.2f), 0.3f) with { Place = Chest / 2 });

    public static Particles LevelUp() => OnDemand(
        EffectLayers.Glow(3.4f, 0.4f, 0.5f) with { Place = Chest, IsGlow = true },
        EffectLayers.Ring(0.6f, 0.4f) with { Stretch = 4.5f },
        EffectLayers.Rising("effects/p.spark", 70, 0.3f, new Vector2(1.6f, 0.2f), 0.6f) with { Speed = (3, 5.5f), FollowsWay = true });

    public static Particles StarUp() => OnDemand(
        EffectLayers.Glow(4.6f, 0.6f, 0.8f) with { Place = Chest, IsGlow = true },
        EffectLayers.Ring(4, 0.5f) with { Place = Chest },
        EffectLayers.Pieces(["ui-kit-6/star_on"], 12, (4, 7), 0.42f, 1, fan: 170) with { Place = Chest });

    /// <summary>A flash with two rings and flying stars around a gun that has just been swapped. Its origin is the gun.</summary>
    public static Particles ChangeWeapon() => new(
        EffectLayers.Glow(4, 0.45f, 0.8f),
        EffectLayers.Picture("effects/p.star", 0.16f, 3) with { Shade = Shade.Light, Spin = 240 },
        EffectLayers.Ring(2.4f, 0.3f),
        EffectLayers.Ring(3.6f, 0.4f, Shade.Base) with { Start = 0.1f },
        EffectLayers.Sparks(12, (5, 10), 0.45f, 0.7f),
        EffectLayers.Pieces(["effects/p.star"], 8, (3, 6), 0.5f, 0.7f, fan: 200) with { Shade = Shade.Light })
    {
        Shades = ElementShades.Ally,
        DrawLayer = DrawLayers.Effects,
    };

    /// <summary>Specks that rise in a shaft of light until they are stopped.</summary>
    public static Particles Motes(float width = 3.6f, float size = 0.34f) => new(new ParticleLayer("effects/p.star")
    {
        Rate = 7,
        Life = (1.8f, 3),
        Speed = (0.7f, 1.6f),
        Direction = 90,
        Fan = 14,
        Size = (size / 2, size),
        Area = new Vector2(width, 0.3f),
        Growth = new Curve((0, 0), (0.2f, 1), (1, 0)),
        Shade = Shade.Light,
        IsGlow = true,
        IsAttached = true,
    });

    public static Particles Confetti() => OnDemand([.. ConfettiColors.Select(static color => new ParticleLayer("heroes/confetti")
    {
        Count = 18,
        Life = (1.8f, 2.8f),
        Speed = (9, 26),
        Direction = 90,
        Fan = 150,
        Gravity = 7,
        Drag = 2.2f,
        Size = (0.7f, 1.2f),
        Turn = (0, 360),
        Spin = (-500, 500),
        Color = Color.Hex(color),
        IsVital = true,
    })]);

    /// <summary>Attached, because a preview may still be moved by the layout after its effect has begun.</summary>
    private static Particles OnDemand(params ParticleLayer[] layers) =>
        new([.. layers.Select(static layer => layer with { IsAttached = true })]) { IsQuietAtFirst = true, DrawLayer = DrawLayers.Effects };
}
