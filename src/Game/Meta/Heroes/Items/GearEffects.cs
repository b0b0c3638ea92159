using System.Numerics;
using Game.Data;
using Game.Visuals;

namespace Game.Meta;

/// <summary>The particles of the equipment screens. They wait on their widget until they are played in a rarity's colour.</summary>
internal static class GearEffects
{
    public static Particles Equipped() => Burst(
        EffectLayers.Glow(3, 0.3f),
        EffectLayers.Ring(2.4f, 0.35f),
        EffectLayers.Sparks(10, (5, 8), 0.45f, 0.6f));

    public static Particles Enhanced() => Burst(
        EffectLayers.Glow(5, 0.3f, 0.9f, Shade.Light),
        EffectLayers.Ring(4, 0.4f),
        EffectLayers.Sparks(14, (7, 12), 0.5f, 0.8f),
        EffectLayers.Rising("effects/p.star", 30, 0.3f, new Vector2(2.6f, 2), 0.8f) with { Speed = (2, 4) });

    /// <summary>One blow of the hammer.</summary>
    public static Particles Struck() => Burst(
        EffectLayers.Glow(5, 0.22f, 0.9f),
        EffectLayers.Sparks(20, (9, 18), 0.7f, 1, fan: 200, Shade.Base) with { Direction = 90, Gravity = 18, Drag = 2 },
        EffectLayers.Sparks(10, (7, 15), 0.5f, 0.8f, fan: 200) with { Direction = 90, Gravity = 18, Drag = 2 });

    public static Particles Merged() => Burst(
        EffectLayers.Glow(12, 0.6f, 0.95f),
        EffectLayers.Ring(9, 0.55f),
        EffectLayers.Ring(6, 0.55f, Shade.Base) with { Start = 0.08f },
        EffectLayers.Sparks(28, (10, 22), 0.9f, 1.3f, shade: Shade.Base),
        EffectLayers.Rising("effects/p.star", 40, 0.4f, new Vector2(5, 3), 1.1f));

    /// <summary>Loops above the forge.</summary>
    public static Particles Embers() => new(EffectLayers.Rising("effects/p.glow", 7, float.PositiveInfinity, new Vector2(9, 1), 0.22f, Shade.Base) with { Life = (2.5f, 4.5f), Fan = 40 })
    {
        Shades = ElementShades.Fire,
    };

    public static void Play(this Particles particles, ERarity rarity)
    {
        particles.Shades = new Shades(rarity.GetColor());
        particles.Play();
    }

    private static Particles Burst(params ParticleLayer[] layers) => new(layers) { IsQuietAtFirst = true };
}
