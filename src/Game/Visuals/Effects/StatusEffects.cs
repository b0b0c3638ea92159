/*
 * Builds the particle effects that show a status on a figure and registers them as scene
 * templates. Each entry of All is a recipe run inside its template's factory; its layers start
 * from Rising, which Glow and Crown vary, and Lasting passes them with their shades to
 * BattleEffects.Show. Register pairs the particles with a NormalEffect, which plays them and can
 * tint the figure. The status name links the recipe, its optional tint in Covers and the
 * template's name.
 */
using System.Numerics;
using Engine;

namespace Game.Visuals;

/// <summary>The visual effects of statuses, such as "VFX_Status_Poison". Each covers the rectangle of its figure.</summary>
internal static class StatusEffects
{
    /// <summary>
    /// Opacity over a glow's life: 0 at birth, 0.4 halfway, 0 at the end, so no glow pops in or
    /// out.
    /// </summary>
    private static readonly Curve Faint = Curve.Straight((0, 0), (0.5f, 0.4f), (1, 0));

    /// <summary>Each has its own shape, so that players can tell them apart at a glance.</summary>
    private static readonly Dictionary<string, Func<Particles>> All = new()
    {
        ["Flame"] = () => Lasting(ElementShades.Fire, Glow(1.5f), Rising("status/flame", 13, 0.75f) with { Speed = (0.9f, 1.7f) }),
        ["Poison"] = () => Lasting(ElementShades.Poison, Glow(1.4f), Rising("status/bubble", 9, 0.75f) with { Speed = (0.7f, 1.2f) }),
        ["Freeze"] = () => Lasting(ElementShades.Frost,
            Glow(1.7f),
            new ParticleLayer("status/ice")
            {
                Count = 1,
                Rate = 4,
                Life = 0.3f,
                Size = 0.9f,
                Growth = ParticleLayer.Constant,
                Spot = new Vector2(0, -0.5f),
                Place = new Vector2(0, -0.1f),
                IsAttached = true,
                IsVital = true,
            },
            Rising("effects/p.star", 7, 0.6f) with { Speed = (0, 0.1f), Shade = Shade.Light }),
        ["Shock"] = () => Lasting(ElementShades.Lightning,
            Glow(1.4f),
            Rising("status/bolt", 17, 0.75f) with { Life = 0.14f, Speed = 0, Growth = ParticleLayer.Constant, Turn = (-50, 50), IsAttached = true }),
        ["Bleeding"] = () => Lasting(ElementShades.Berry, Rising("status/drop", 8, 0.5f) with { Speed = (0.2f, 0.6f), Gravity = 6 }),
        ["Seduce"] = () => Lasting(ElementShades.Berry, Rising("status/heart", 6, 0.6f) with { Life = (0.6f, 0.9f), Turn = (-20, 20) }),
        ["Stun"] = () => Lasting(ElementShades.Lightning, Crown("status/star", 7, 0.6f) with { Life = 0.5f, Turn = (-30, 30), Spin = (100, 200), IsAttached = true }),
        ["FreezeControl"] = () => Lasting(ElementShades.Ally, Crown("effects/p.ring", 7, 0.5f) with { Shade = Shade.Base }),
        ["Immune"] = () => Lasting(ElementShades.Ally, Rising("effects/p.spark", 22, 0.6f) with { Speed = (1.4f, 2.4f), Shade = Shade.Light, FollowsWay = true, IsGlow = true }),
        ["KnockBack"] = () => Lasting(ElementShades.Dust, Rising("effects/p.puff", 14, 0.3f) with { Speed = (0.3f, 0.8f), Fan = 360 }),
    };

    /// <summary>
    /// Tints are optional, but a key must match one in All to be found. Keep the colours distinct:
    /// NormalEffect recognises its own tint on a figure by comparing colours before it removes it.
    /// </summary>
    private static readonly Dictionary<string, Color> Covers = new()
    {
        ["Flame"] = ElementShades.Fire.Base.WithAlpha(0.22f),
        ["Poison"] = ElementShades.Poison.Base.WithAlpha(0.4f),
        ["Freeze"] = ElementShades.Frost.Base.WithAlpha(0.55f),
    };

    public static void Register(Templates templates)
    {
        foreach ((string status, Func<Particles> create) in All)
        {
            // Calling create inside the factory gives each object its own Particles, whose area
            // and size NormalEffect changes to fit the figure. A status without a tint gets
            // Color.Clear, and NormalEffect skips covers of zero alpha.
            templates.Add($"VFX_Status_{status}", () => new SceneObject
            {
                Components = [create(), new NormalEffect { LimitSFX = true, Cover = Covers.GetValueOrDefault(status, Color.Clear) }],
            }, isReused: true);
        }
    }

    /// <summary>
    /// Passes isOurs as true for every status, whichever side the figure is on.
    /// </summary>
    private static Particles Lasting(Shades shades, params ParticleLayer[] layers) =>
        BattleEffects.Show(shades, isOurs: true, layers);

    /// <summary>
    /// With 4 births a second and lives of 0.35 to 0.6 seconds, about two glows overlap, which
    /// hides their fading.
    /// </summary>
    private static ParticleLayer Glow(float size) => Rising("effects/p.glow", 4, size) with
    {
        Speed = 0.1f,
        Shade = Shade.Base,
        Opacity = Faint,
        Spot = Vector2.Zero,
        IsAttached = true,
    };

    /// <summary>
    /// The base that callers adjust using "with". Sizes vary from 70% to the full value, so 0.6
    /// gives 0.42 to 0.6, and pieces shrink to nothing instead of vanishing abruptly.
    /// </summary>
    private static ParticleLayer Rising(string picture, float rate, float size) => new(picture)
    {
        Rate = rate,
        Life = (0.35f, 0.6f),
        Speed = (0.8f, 1.6f),
        Direction = 90,
        Fan = 24,
        Size = (size * 0.7f, size),
        Growth = new Curve((0, 0.2f), (0.25f, 1), (1, 0)),
    };

    /// <summary>Pictures in a row above the head.</summary>
    private static ParticleLayer Crown(string picture, float rate, float size) => Rising(picture, rate, size) with
    {
        Speed = (0.1f, 0.3f),
        Spot = new Vector2(float.NaN, 0.5f),
    };
}
