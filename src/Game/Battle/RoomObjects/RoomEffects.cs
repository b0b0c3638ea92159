using Game.Visuals;

namespace Game.Battle;

/// <summary>The particle effects that only room objects show.</summary>
internal static class RoomEffects
{
    public static Particles Splinters() => BattleEffects.Show(ElementShades.Dust, false,
        EffectLayers.Puffs(4, (1, 2.5f), 0.35f, 0.4f, 90, 360),
        EffectLayers.Pieces(["room-extras/splinter"], 5, (4, 8), life: 0.7f));

    /// <summary>Rings that spread far, because the blast reaches every enemy in the room.</summary>
    public static Particles Shockwave() => BattleEffects.Show(ElementShades.Fire, false,
        EffectLayers.Glow(10, 0.4f),
        EffectLayers.Ring(13, 0.6f, Shade.Light),
        EffectLayers.Ring(8, 0.6f, Shade.Warm) with { Start = 0.1f },
        EffectLayers.Boom(2.2f),
        EffectLayers.Sparks(16, (10, 20), 0.5f, 0.9f));
}
