/*
 * Makes the pictures that cards add, in two kinds: ShotMarks are drawn on bullets, and a
 * WornSprite hangs on a named bone of the hero. The offsets, orders and phases are chosen against
 * each other, so a new picture has to be placed with the others in mind. Scale and Angle are
 * functions that are asked again at each drawing with the buff and the running seconds. The
 * animations therefore keep no state here, and a scale of 0 hides a picture.
 */
using System.Numerics;

namespace Game.Battle;

/// <summary>The additions of cards to the hero's figure and to bullets. Each has its own place, so that all are visible.</summary>
internal static class CardLooks
{
    /// <summary>
    /// Order 1 replaces the -1 that ShotMarks sets in its constructor. The tip lies at 0.7 and the
    /// rubber ring at 0.35, so both fit on one bullet.
    /// </summary>
    public static ShotMarks PiercingTip() => new("card-looks/tip") { Ahead = 0.7f, Order = 1 };

    public static ShotMarks RubberRing() => new("card-looks/ring") { Ahead = 0.35f, Order = 1 };

    /// <summary>
    /// The four tails have the phases 0.85 here, 0 for flames, 0.33 for poison and 0.6 for frost; a
    /// fifth needs a gap between them.
    /// </summary>
    public static ShotMarks RicochetStars() => new("status/star") { Tail = 1.1f, Size = 0.42f, Phase = 0.85f };

    public static ShotMarks HomingFins() => new("card-looks/fins") { Ahead = 0.05f };

    /// <summary>
    /// SizePerLevel is multiplied by the level and added to Size: level 2 gives 0.6 + 2 * 0.1 =
    /// 0.8.
    /// </summary>
    public static ShotMarks FlameTail() => new("status/flame") { Tail = 1.2f, Size = 0.6f, SizePerLevel = 0.1f, Angle = 90 };

    public static ShotMarks PoisonTail() => new("status/bubble") { Tail = 1.5f, Size = 0.62f, SizePerLevel = 0.1f, Phase = 0.33f };

    public static ShotMarks FrostTail() => new("card-looks/flake") { Tail = 1.4f, Size = 0.9f, SizePerLevel = 0.15f, Phase = 0.6f };

    public static ShotMarks PowerGlow() =>
        new("effects/p.glow") { Ahead = 0.35f, Size = 1.2f, SizePerLevel = 0.3f, Tint = Color.Hex("FF9A2E"), Order = -2 };

    public static ShotMarks SpeedLines() => new("card-looks/lines") { Ahead = 0.1f, Size = 0.8f, SizePerLevel = 0.15f, Order = -2 };

    public static WornSprite EyeGlint() => new("card-looks/monocle", "head", new Vector2(0.37f, 0.3f));

    public static WornSprite Plaster() => new("card-looks/plaster", "head", new Vector2(-0.27f, 0.5f));

    /// <summary>
    /// Vanishes once the buff is spent; until then it rocks between 1 and 11 degrees.
    /// </summary>
    public static WornSprite Halo() => new("card-looks/halo", "head", new Vector2(0.04f, 1.12f))
    {
        Scale = static (buff, _) => buff.IsSpent ? 0 : 1,
        Angle = static (_, seconds) => 6 + 5 * MathF.Sin(seconds * 2.5f),
    };

    /// <summary>
    /// Max cuts off the lower half of the sine, so the heart beats and then rests, about once in
    /// 0.9 s. At level 0 the scale runs from 0.85 to 0.99.
    /// </summary>
    public static WornSprite BigHeart() => new("card-looks/heart", "torso", new Vector2(-0.92f, 1.3f))
    {
        Scale = static (buff, seconds) => 0.85f + 0.15f * buff.BuffData.Level + 0.14f * MathF.Max(MathF.Sin(seconds * 7), 0),
    };

    public static WornSprite IceHeart() => new("card-looks/heart.ice", "torso", new Vector2(0.95f, 1.35f))
    {
        Scale = static (buff, _) => buff.IsSpent ? 0 : 0.9f,
        Angle = static (_, seconds) => 10 * MathF.Sin(seconds * 2),
    };

    /// <summary>
    /// Trembles by 2 % while the buff protects and is hidden otherwise. The cast ties this picture
    /// to FreezeBloodBuff; another buff would throw.
    /// </summary>
    public static WornSprite IceShell() => new("card-looks/shell", "torso", new Vector2(0, 0.55f))
    {
        Scale = static (buff, seconds) => ((FreezeBloodBuff)buff).IsProtecting ? 1 + 0.02f * MathF.Sin(seconds * 20) : 0,
    };

    public static ShotMarks TunedShots() => new("card-effects/chevron") { Ahead = -0.15f, Size = 0.8f, SizePerLevel = 0.15f };

    public static WornSprite Scope() => new("card-effects/scope", "muzzle", new Vector2(-0.42f, 0.2f));

    public static WornSprite Purse() => new("card-effects/purse", "torso", new Vector2(-0.3f, 0.1f))
    {
        Angle = static (_, seconds) => 8 * MathF.Sin(seconds * 4),
    };

    public static WornSprite MedicCap() => new("card-effects/cap", "head", new Vector2(0.12f, 0.82f));

    public static WornSprite Sprout() => new("card-effects/sprout", "head", new Vector2(-0.1f, 0.9f), isBehind: true)
    {
        Scale = static (buff, _) => 0.9f + 0.7f * buff.Intensity,
        Angle = static (_, seconds) => 14 + 7 * MathF.Sin(seconds * 3),
    };

    /// <summary>
    /// Hidden at intensity 0, but it appears at 0.75 at once and does not grow from nothing;
    /// intensity 1 gives 1.2.
    /// </summary>
    public static WornSprite Banner() => new("card-effects/banner", "torso", new Vector2(-0.3f, 0.2f), isBehind: true)
    {
        Scale = static (buff, _) => buff.Intensity > 0 ? 0.75f + 0.45f * buff.Intensity : 0,
        Angle = static (_, seconds) => 16 + 3 * MathF.Sin(seconds * 5),
    };

    public static WornSprite Quills() => new("card-effects/quills", "torso", new Vector2(-0.2f, 0.25f), isBehind: true)
    {
        Scale = static (buff, _) => 0.9f + 0.1f * buff.BuffData.Level,
    };

    /// <summary>
    /// Turns steadily, once in six seconds.
    /// </summary>
    public static WornSprite Die() => new("card-effects/die", "torso", new Vector2(-1.05f, 0.55f))
    {
        Angle = static (_, seconds) => seconds * 60,
    };

    /// <summary>
    /// One spring for each leg. The one on the back leg is drawn behind the figure, the other in
    /// front of it.
    /// </summary>
    public static WornSprite[] Springs() => [Spring("leg.back", isBehind: true), Spring("leg.front", isBehind: false)];

    public static WornSprite[] WingedBoots() => [BootWing("leg.back", isBehind: true), BootWing("leg.front", isBehind: false)];

    /// <summary>
    /// Both wings hang behind the torso at the same point; the angle of -22 degrees and the darker
    /// tint set the first apart from the second.
    /// </summary>
    public static WornSprite[] Wings() => [Wing(-22, Color.Hex("C9C2EE")), Wing(0, Color.White)];

    /// <summary>
    /// The wing grows by 0.06 with each level, from 0.36 at level 0 to 0.48 at level 2.
    /// </summary>
    private static WornSprite BootWing(string leg, bool isBehind) => new("card-looks/wing", leg, new Vector2(-0.12f, -0.26f), isBehind)
    {
        Scale = static (buff, _) => 0.36f + 0.06f * buff.BuffData.Level,
        Angle = static (_, seconds) => 10 * MathF.Sin(seconds * 14),
    };

    /// <summary>On the ground a spring is pressed flat.</summary>
    private static WornSprite Spring(string leg, bool isBehind) => new("card-effects/spring", leg, new Vector2(0, -0.4f), isBehind)
    {
        Scale = static (buff, _) => buff.Caster.MoveHandler is { IsGrounded: false } ? 1 : 0,
    };

    /// <summary>
    /// Serves only an AngelWingsBuff, since the casts throw for others. While gliding the wing is
    /// larger and beats 16 degrees to either side of its angle; otherwise it sways slowly between 4
    /// and 12 degrees above it.
    /// </summary>
    private static WornSprite Wing(float angle, Color tint) => new("card-looks/wing", "torso", new Vector2(-0.24f, 0.36f), isBehind: true)
    {
        Tint = tint,
        Scale = static (buff, _) => ((AngelWingsBuff)buff).IsGliding ? 1.55f : 1,
        Angle = (buff, seconds) => angle + (((AngelWingsBuff)buff).IsGliding ? 16 * MathF.Sin(seconds * 16) : 8 + 4 * MathF.Sin(seconds * 3)),
    };
}
