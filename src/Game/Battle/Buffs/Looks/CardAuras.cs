/*
 * Builds the auras of buffs as BuffAura objects, each wrapped round a particle emitter and given
 * its sound, rim, pulse and order. Two private helpers make the emitters, one for rising particles
 * and one for sweat. Both go through CardEffects.OnDemand, so the particles stay quiet until they
 * are played. A call makes new objects; only the colour sets are shared.
 */
using System.Numerics;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The auras of the buffs that act only at times. Wider rims lie behind narrower ones, so that all show at once.</summary>
internal static class CardAuras
{
    private static readonly Shades Rage = new(Color.Hex("FFB08A"), Color.Hex("F0352B"), Color.Hex("8A1220"));
    private static readonly Shades Panic = new(Color.Hex("FFE0D0"), Color.Hex("FF7A5C"), Color.Hex("C23B2E"));
    private static readonly Shades Calm = new(Color.White, Color.Hex("DDFBFF"), Color.Hex("8EE6FF"));
    private static readonly Shades Stone = new(Color.Hex("EEF3F2"), Color.Hex("A9B4C8"), Color.Hex("5C6788"));

    /// <summary>
    /// Order falls as the rim widens: 0.1 here has -5, 0.12 in Statue has -6 and 0.14 in TimeCrit
    /// has -7. A new wide rim needs an order that fits into this row.
    /// </summary>
    public static BuffAura Berserk() => new(Rising(Rage, "effects/p.spark", 22, 0.9f, 3)) { Sound = "Card/Rage", RimWidth = 0.1f, Pulse = 8, Order = -5 };

    public static BuffAura Stress() => new(Sweat()) { Sound = "Card/Panic", RimWidth = 0.06f, Pulse = 18 };

    public static BuffAura MentalPower() => new(Rising(Calm, "effects/p.star", 4, 0.45f, 0.8f)) { Sound = "Card/Calm", RimWidth = 0.05f, Pulse = 2 };

    public static BuffAura TimeCrit() =>
        new(Rising(ElementShades.Physical, "effects/p.star", 24, 0.8f, 2.4f)) { Sound = "Card/Golden", RimWidth = 0.14f, Pulse = 10, Order = -7 };

    public static BuffAura Statue() => new(Rising(Stone, "effects/p.shard", 7, 0.35f, 0.9f)) { Sound = "Card/Stone", RimWidth = 0.12f, Pulse = 0, Order = -6 };

    /// <summary>
    /// Intensity is asked of the caster's MoveHandler and is 0 when there is none. The negative
    /// speed becomes the range (-0.48, -0.8), so the puffs run against the layer's direction.
    /// </summary>
    public static BuffAura WallClimb() => new(Rising(ElementShades.Moss, "effects/p.puff", 12, 0.3f, -0.8f))
    {
        Sound = "Card/Stick",
        RimWidth = 0,
        Intensity = static buff => buff.Caster.MoveHandler is { IsClimbing: true } ? 1 : 0,
    };

    public static BuffAura SecondWind() => new(Rising(ElementShades.Physical, "effects/p.star", 4, 0.4f, 0.7f)) { RimWidth = 0 };

    /// <summary>
    /// Particles start at 60 to 100 % of the given speed: 3 gives 1.8 to 3.
    /// </summary>
    private static Particles Rising(Shades shades, string picture, float rate, float size, float speed) => CardEffects.OnDemand(
        shades,
        EffectLayers.Rising(picture, rate, float.PositiveInfinity, new Vector2(1.7f, 1.4f), size, Shade.Base) with
        {
            Speed = (speed * 0.6f, speed),
            FollowsWay = true,
            IsGlow = false,
        });

    /// <summary>
    /// At 7 drops a second that live 0.5 s, three or four are in the air at once.
    /// </summary>
    private static Particles Sweat() => CardEffects.OnDemand(
        Panic,
        new ParticleLayer("card-effects/sweat")
        {
            Rate = 7,
            Life = 0.5f,
            Speed = (3, 4.5f),
            Direction = 110,
            Fan = 110,
            Gravity = 12,
            Place = new Vector2(0, 0.9f),
            FollowsWay = true,
        });
}
