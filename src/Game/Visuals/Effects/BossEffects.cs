using Engine;

namespace Game.Visuals;

/// <summary>The effects of the first world's bosses.</summary>
internal static class BossEffects
{
    /// <summary>Sound waves from the strings.</summary>
    public static Particles Strum() => BattleEffects.Show(ElementShades.Physical, false,
        EffectLayers.Glow(3.6f, 0.3f),
        EffectLayers.Ring(2.6f, 0.3f),
        EffectLayers.Ring(3.8f, 0.4f, Shade.Base) with { Start = 0.08f },
        EffectLayers.Sparks(8, (4, 7)));

    /// <summary>
    /// A wave that expands to a radius of 1 and is scaled by the explosion. Like the mark before it, it is drawn
    /// behind the terrain, which hides its lower half.
    /// </summary>
    public static Particles Stomp()
    {
        Particles wave = BattleEffects.Show(ElementShades.Enemy, false,
            EffectLayers.Glow(2.6f, 0.3f, 0.7f, Shade.Base),
            EffectLayers.Ring(2.2f, 0.24f, Shade.Base) with { Opacity = Curve.Straight((0, 1), (0.7f, 0.9f), (1, 0)) },
            EffectLayers.Ring(2, 0.34f, Shade.Base) with { Start = 0.07f },
            EffectLayers.Puffs(8, (1, 3.8f), 0.5f, 0.3f, 174, 12, Shade.Light),
            EffectLayers.Puffs(8, (1, 3.8f), 0.5f, 0.3f, 6, 12, Shade.Light),
            EffectLayers.Sparks(18, (2.5f, 4.2f), 0.35f, 0.22f, fan: 170) with { Direction = 90, Gravity = 1 });

        (wave.DrawLayer, wave.Order) = (DrawLayers.Ground, -99);
        return wave;
    }
}
