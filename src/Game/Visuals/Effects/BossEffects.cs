using Engine;

namespace Game.Visuals;

/// <summary>The effects of the first world's bosses.</summary>
internal static class BossEffects
{
    /// <summary>Sound waves that leave the strings.</summary>
    public static Particles Strum() => BattleEffects.Show(ElementShades.Physical, false,
        EffectLayers.Glow(3.6f, 0.3f),
        EffectLayers.Ring(2.6f, 0.3f),
        EffectLayers.Ring(3.8f, 0.4f, Shade.Base) with { Start = 0.08f },
        EffectLayers.Sparks(8, (4, 7)));

    /// <summary>A wave that runs to the rim of a circle with radius 1; the explosion scales it to its own.</summary>
    public static Particles Stomp() => BattleEffects.Show(ElementShades.Enemy, false,
        EffectLayers.Glow(2.2f, 0.25f, 0.5f, Shade.Base),
        EffectLayers.Ring(2.1f, 0.22f, Shade.Base),
        EffectLayers.Ring(2, 0.32f) with { Start = 0.05f },
        EffectLayers.Sparks(16, (2, 4), 0.35f, 0.22f, fan: 170) with { Direction = 90, Gravity = 1 });
}
