/*
 * Defines the names and looks of the effects that the set passives show. Register stores a builder
 * under each name, and the passives later ask the spawner for an effect by the same constant. The
 * particles are put together when a builder runs, not during Register.
 */
using System.Numerics;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The particle effects of set pieces.</summary>
internal static class SetEffects
{
    public const string Block = "VFX_Set_Block";
    public const string BoneBreak = "VFX_Set_BoneBreak";
    public const string Haste = "VFX_Set_Haste";
    public const string ShieldUp = "VFX_Set_ShieldUp";
    public const string ShieldBreak = "VFX_Set_ShieldBreak";
    public const string Strike = "VFX_Set_Strike";

    public static void Register(Templates templates)
    {
        // The picture pops up from half size to 1.1 at a fifth of its life, settles at 1 and
        // shrinks to 0 at the end.
        BattleEffects.Add(templates, Block, () => Show(ElementShades.Frost,
            EffectLayers.Ring(2.2f, 0.25f),
            EffectLayers.Picture("card-looks/shield", 0.4f, 1.8f, isAttached: true) with { Growth = new Curve((0, 0.5f), (0.2f, 1.1f), (0.7f, 1), (1, 0)) }), "Hit/Armour");
        BattleEffects.Add(templates, BoneBreak, () => Show(ElementShades.Dust,
            EffectLayers.Ring(2.6f, 0.3f),
            EffectLayers.Pieces(["gear-looks/bone"], 5, (5, 8), 0.7f, 0.7f) with { IsVital = true }), "World/Break");
        // Emits at a steady rate instead of in one burst, so AssassinBootPassive keeps a reference
        // to it and stops it when the speed ends.
        BattleEffects.Add(templates, Haste, () => Show(ElementShades.Ally,
            new ParticleLayer("effects/p.spark") { Rate = 40, Life = 0.35f, Size = (0.5f, 0.9f), Area = new Vector2(0.5f, 0.6f), Place = new Vector2(0, -0.6f), Shade = Shade.Base, IsGlow = true }));
        BattleEffects.Add(templates, ShieldUp, () => Show(ElementShades.Physical,
            EffectLayers.Glow(3.4f, 0.4f),
            EffectLayers.Ring(3.2f, 0.4f, Shade.Base)), "Hero/Shield");
        // Shown when the shield is used up and also when its time runs out.
        BattleEffects.Add(templates, ShieldBreak, () => Show(ElementShades.Physical,
            EffectLayers.Ring(3.4f, 0.3f, Shade.Base),
            EffectLayers.Pieces(["effects/p.shard"], 10, (4, 7), 0.5f, 0.6f, fan: 300) with { Shade = Shade.Base }), "World/Break");
        // Placed at the middle of the struck defender, while the other effects here follow the
        // wearer.
        BattleEffects.Add(templates, Strike, () => Show(ElementShades.Physical,
            EffectLayers.Ring(2, 0.3f, Shade.Base),
            EffectLayers.Picture("effects/p.spark", 0.2f, 1.1f) with { Stretch = 4, Turn = (35, 55), Growth = ParticleLayer.Shrinking, Shade = Shade.Light }), "Set/Bell");
    }

    private static Particles Show(Shades shades, params ParticleLayer[] layers) => BattleEffects.Show(shades, isOurs: true, layers);
}
