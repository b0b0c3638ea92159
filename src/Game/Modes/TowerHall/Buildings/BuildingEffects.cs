/*
 * Builds the particle effects of buildings from two shared recipes, Rising and Cloud. Register
 * stores the finishing and collapse bursts under their names together with a sound, and
 * BuildingBase later asks the spawner for them by those names, so registration has to come first.
 * Work and Smoke bypass the spawner: BuildingView and BuildingBase attach them directly to a
 * building.
 */
using System.Numerics;
using Game.Visuals;

namespace Game.Modes;

/// <summary>The dust, smoke and sparks of buildings, placed at a building's foot.</summary>
internal static class BuildingEffects
{
    /// <summary>
    /// Serves both as the key in Register and as the key BuildingBase asks for, so the two sides
    /// cannot drift apart.
    /// </summary>
    public const string Finished = "VFX_Building_Finished";
    public const string Collapse = "VFX_Building_Collapse";

    private static readonly Color Dust = Color.Hex("F0DDBC");

    public static void Register(Templates templates)
    {
        BattleEffects.Add(templates, Finished, static () => Show(DrawLayers.Effects,
            Cloud(22, Dust),
            new ParticleLayer("status/star") { Count = 18, Life = (0.8f, 1.2f), Speed = (6, 11), Drag = 3, Spin = (-300, 300), Place = new Vector2(0, 2.2f), IsVital = true }),
            "Hall/Finished");
        BattleEffects.Add(templates, Collapse, static () => Show(DrawLayers.Effects,
            Cloud(26, Color.Hex("B9A8A8")),
            EffectLayers.Boom(2.4f) with { Place = new Vector2(0, 1.8f) },
            EffectLayers.Pieces(["hall-parts/stone", "hall-parts/plank"], 18, (7, 13), life: 1.3f) with { Place = new Vector2(0, 2), Area = new Vector2(3, 2) }),
            "Hall/Collapse");
    }

    /// <summary>The dust of a running construction or upgrade.</summary>
    public static Particles Work() => Show(DrawLayers.Pickups, Rising(5, Dust.WithAlpha(0.8f), 0.5f) with { Area = new Vector2(4, 0.4f), Place = new Vector2(0, 0.3f) });

    /// <summary>The smoke of a building that has lost half its health.</summary>
    public static Particles Smoke() => Show(DrawLayers.Pickups,
        Rising(9, Color.Hex("4A4060").WithAlpha(0.85f), 1.3f) with { Area = new Vector2(2.4f, 1), Place = new Vector2(0, 2), Speed = (1.4f, 2.4f) });

    private static Particles Show(int layer, params ParticleLayer[] layers) => new(layers) { DrawLayer = layer };

    /// <summary>
    /// Emits at a rate instead of a fixed count, so it goes on until it is stopped or destroyed.
    /// Sizes start at 70 percent of the given one: 1.3 yields 0.91 to 1.3.
    /// </summary>
    private static ParticleLayer Rising(float rate, Color color, float size) =>
        new("effects/p.puff") { Rate = rate, Life = (1, 1.6f), Speed = (0.5f, 1.1f), Direction = 90, Fan = 40, Size = (0.7f * size, size), Color = color, IsVital = true };

    /// <summary>
    /// Emits a fixed count, which suits a single burst. Callers choose just the count and colour,
    /// so a change here alters both finishing and collapse.
    /// </summary>
    private static ParticleLayer Cloud(int count, Color color) => new("effects/p.puff")
    {
        Count = count,
        Life = (0.6f, 1.1f),
        Speed = (1, 4),
        Drag = 2,
        Size = (1.3f, 2.2f),
        Area = new Vector2(4, 3),
        Place = new Vector2(0, 1.6f),
        Color = color,
        IsVital = true,
    };
}
