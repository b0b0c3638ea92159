using Game.Visuals;

namespace Game.Battle;

/// <summary>The particle effects of cards.</summary>
internal static class CardEffects
{
    public const string FireWave = "VFX_Card_FireWave";
    public const string FrostWave = "VFX_Card_FrostWave";
    public const string ExtraJump = "VFX_Card_ExtraJump";

    public static void Register(Templates templates)
    {
        BattleEffects.Add(templates, FireWave, () => Wave(ElementShades.Fire, "status/flame"), "Hit/Burn");
        BattleEffects.Add(templates, FrostWave, () => Wave(ElementShades.Frost, "card-looks/flake"), "Hit/Freeze");
        BattleEffects.Add(templates, ExtraJump, GoldenStep, "Hero/DoubleJump");
    }

    private static Particles Wave(Shades shades, string picture) => BattleEffects.Show(shades, isOurs: false,
        EffectLayers.Glow(5, 0.4f, shade: Shade.Base),
        EffectLayers.Ring(14, 0.6f, Shade.Base),
        new ParticleLayer(picture) { Count = 20, Life = 0.7f, Speed = 16, Drag = 1.5f, Size = 1.1f, IsVital = true });

    private static Particles GoldenStep() => BattleEffects.Show(ElementShades.Physical, isOurs: true,
        EffectLayers.Ring(0.8f, 0.4f, Shade.Base) with { Stretch = 3.2f },
        EffectLayers.Pieces(["status/star"], 5, (3, 5), 0.5f, 0.5f) with { Direction = 270 });
}
