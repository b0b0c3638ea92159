/*
 * Builds the particle effects of statuses and registers them as templates. Register goes through
 * the table All and gives Templates one factory for each entry. When a factory runs, it calls the
 * entry's function, which takes layers from Rising or Crown, adjusts them and joins them through
 * Lasting into a new Particles. A further entry in All is therefore enough to register another
 * effect.
 */
using System.Numerics;
using Engine;

namespace Game.Core;

/// <summary>
/// What is seen on somebody for as long as a status lasts, by the name of the status: "VFX_Status_Poison". Each fills the
/// rectangle of the figure on which it is switched on.
/// </summary>
internal static class StatusEffects
{
    private static readonly Shades Blood = new(Color.Hex("D9566B"), Color.Hex("A8324E"), Color.Hex("5B1F38"));
    private static readonly Shades Rose = new(Color.Hex("FFD9EC"), Color.Hex("F47CB0"), Color.Hex("A83A78"));

    /// <summary>
    /// The opacity of the glow layers: from 0 up to 0.4 halfway and back to 0, so that they come
    /// and go without a jump.
    /// </summary>
    private static readonly Curve Faint = Curve.Straight((0, 0), (0.5f, 0.4f), (1, 0));

    /// <summary>
    /// The values are functions, not finished particles, so each call yields its own Particles. In
    /// an entry, "with" copies the layer and replaces only the settings it lists: the puff of
    /// Freeze gets Direction 270 in place of 90 but keeps the Life of 0.35 to 0.6 from Rising.
    /// </summary>
    private static readonly Dictionary<string, Func<Particles>> All = new()
    {
        ["Flame"] = () => Lasting(ElementShades.Fire,
            Rising("effects/p.glow", 4, 1.1f) with { Speed = 0.2f, Shade = Shade.Base, Opacity = Faint },
            Rising("effects/p.puff", 20, 0.5f) with { Speed = (1.2f, 2.2f), Shade = Shade.Base },
            Rising("effects/p.puff", 13, 0.28f) with { Speed = (1.2f, 2.2f), Shade = Shade.Light },
            Rising("effects/p.spark", 5, 0.25f) with { Shade = Shade.Light, FollowsWay = true, IsGlow = true }),
        ["Poison"] = () => Lasting(ElementShades.Poison,
            Rising("effects/p.glow", 4, 1.1f) with { Speed = 0.2f, Shade = Shade.Base, Opacity = Faint },
            Rising("effects/p.puff", 10, 0.3f) with { Speed = (0.5f, 0.9f), Shade = Shade.Base },
            Rising("effects/p.ring", 10, 0.3f) with { Speed = (0.6f, 1.1f), Shade = Shade.Light }),
        ["Freeze"] = () => Lasting(ElementShades.Frost,
            Rising("effects/p.glow", 6, 1.3f) with { Speed = 0, Shade = Shade.Base, Opacity = Faint },
            Rising("effects/p.star", 14, 0.6f) with { Speed = (0, 0.1f), Shade = Shade.Light },
            Rising("effects/p.puff", 7, 0.3f) with { Speed = (0.2f, 0.5f), Direction = 270, Shade = Shade.Base }),
        ["Shock"] = () => Lasting(ElementShades.Lightning,
            Rising("effects/p.spark", 50, 0.9f) with { Life = (0.08f, 0.14f), Speed = (2, 5), Fan = 360, Shade = Shade.Base, FollowsWay = true },
            Rising("effects/p.star", 16, 0.7f) with { Life = 0.12f, Speed = 0, Shade = Shade.Light, IsGlow = true }),
        ["Bleeding"] = () => Lasting(Blood,
            Rising("effects/p.spark", 18, 0.5f) with { Speed = (0.2f, 0.6f), Gravity = 9, Shade = Shade.Base, FollowsWay = true }),
        ["Seduce"] = () => Lasting(Rose, Rising("effects/p.star", 12, 0.6f) with { Shade = Shade.Base, Spin = (-90, 90) }),
        ["Stun"] = () => Lasting(ElementShades.Lightning, Crown("effects/p.star", 10, 0.55f) with { Spin = 200, Shade = Shade.Base }),
        ["FreezeControl"] = () => Lasting(ElementShades.Ally, Crown("effects/p.ring", 7, 0.4f) with { Shade = Shade.Base }),
        ["Immune"] = () => Lasting(ElementShades.Ally, Rising("effects/p.spark", 22, 0.6f) with { Speed = (1.4f, 2.4f), Shade = Shade.Light, FollowsWay = true, IsGlow = true }),
        ["KnockBack"] = () => Lasting(ElementShades.Dust, Rising("effects/p.puff", 14, 0.3f) with { Speed = (0.3f, 0.8f), Fan = 360 }),
    };

    public static void Register(Templates templates)
    {
        foreach ((string status, Func<Particles> create) in All)
        {
            // The loop variables are new in each round, so each lambda keeps the function of its
            // own status. That function is called inside the lambda, so that two objects with the
            // same status don't share one Particles.
            templates.Add($"VFX_Status_{status}", () => new SceneObject
            {
                Components = [create(), new NormalEffect { LimitsSound = true }],
            }, isReused: true);
        }
    }

    private static Particles Lasting(Shades shades, params ParticleLayer[] layers) =>
        new(layers) { Shades = shades, DrawLayer = DrawLayers.Effects, IsOurs = true };

    /// <summary>
    /// The defaults from which entries and Crown start. The given size is the upper bound and 0.7
    /// of it the lower: 0.5 for the larger puff of Flame gives 0.35 to 0.5. Growth climbs from 0.2
    /// to 1 in the first quarter and then falls to 0, so particles swell quickly and shrink away.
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

    /// <summary>In a row over the head.</summary>
    private static ParticleLayer Crown(string picture, float rate, float size) => Rising(picture, rate, size) with
    {
        Speed = (0.1f, 0.3f),
        IsAbove = true,
    };
}
