/*
 * Names the particle effects of cards and registers a factory and a sound for each name with
 * BattleEffects. Register adds the waves and the extra jump itself and leaves the rest to
 * AddAttacks and AddSigns. The private builders below put each effect together from EffectLayers,
 * mostly through BattleEffects.Show, and take the colours as Shades. OnDemand, Trail, FlameJet and
 * JetSmoke stand apart: they have no name and hand their emitter straight to the caller.
 */
using System.Numerics;
using Game.Visuals;

namespace Game.Battle;

/// <summary>The particle effects of cards.</summary>
internal static class CardEffects
{
    /// <summary>
    /// These names are the keys under which Register adds the effects, and CardCues passes some of
    /// them on. A new name needs its own Add call in Register or in one of its two helpers.
    /// </summary>
    public const string FireWave = "VFX_Card_FireWave";
    public const string FrostWave = "VFX_Card_FrostWave";
    public const string ExtraJump = "VFX_Card_ExtraJump";
    public const string PoisonWave = "VFX_Card_PoisonWave";
    public const string BubbleBurst = "VFX_Card_BubbleBurst";
    public const string RocketBlast = "VFX_Card_RocketBlast";
    public const string DeathBlast = "VFX_Card_DeathBlast";
    public const string Shatter = "VFX_Card_Shatter";
    public const string HailShatter = "VFX_Card_HailShatter";
    public const string Shove = "VFX_Card_Shove";
    public const string Zap = "VFX_Card_Zap";
    public const string Thunderbolt = "VFX_Card_Thunderbolt";
    public const string ShadowAppear = "VFX_Card_ShadowAppear";
    public const string Quills = "VFX_Card_Quills";
    public const string Rally = "VFX_Card_Rally";
    public const string TimeSkip = "VFX_Card_TimeSkip";
    public const string Dodge = "VFX_Card_Dodge";
    public const string HeavyCritical = "VFX_Card_HeavyCritical";
    public const string HeadShot = "VFX_Card_HeadShot";
    public const string Backstab = "VFX_Card_Backstab";
    public const string Gold = "VFX_Card_Gold";
    public const string Spring = "VFX_Card_Spring";
    public const string Medic = "VFX_Card_Medic";
    public const string AllIn = "VFX_Card_AllIn";
    public const string VeilBreak = "VFX_Card_VeilBreak";

    /// <summary>
    /// Must run before an effect is asked for by name. The builders are handed over as functions,
    /// not as finished particles.
    /// </summary>
    public static void Register(Templates templates)
    {
        BattleEffects.Add(templates, FireWave, () => Wave(ElementShades.Fire, "status/flame"), "Hit/Burn");
        BattleEffects.Add(templates, FrostWave, () => Wave(ElementShades.Frost, "card-looks/flake"), "Hit/Freeze");
        BattleEffects.Add(templates, ExtraJump, GoldenStep, "Hero/DoubleJump");
        BattleEffects.Add(templates, PoisonWave, () => Wave(ElementShades.Poison, "status/bubble"), "Hit/Poison");
        AddAttacks(templates);
        AddSigns(templates);
    }

    /// <summary>Particles that wait for <see cref="Particles.Play"/>.</summary>
    public static Particles OnDemand(Shades shades, params ParticleLayer[] layers) =>
        new(layers) { Shades = shades, IsQuietAtFirst = true, DrawLayer = DrawLayers.Effects };

    /// <summary>The trail of a bullet, which lasts as long as its flight.</summary>
    public static Particles Trail(Shades shades, string picture, float size) => new(new ParticleLayer(picture)
    {
        Rate = 40,
        Life = (0.2f, 0.35f),
        Speed = (0.2f, 1),
        Size = (size * 0.6f, size),
        Turn = (0, 360),
        Shade = Shade.Light,
    })
    {
        Shades = shades,
        DrawLayer = DrawLayers.Shots,
    };

    /// <summary>
    /// The speed is the length divided by the longest life, so that the farthest flames just reach
    /// the length. A length of 3 gives a speed of 10: a flame that lives 0.3 s gets 3 units far,
    /// one that lives 0.24 s gets 2.4. Since the result comes from OnDemand, the jet is quiet until
    /// it is played.
    /// </summary>
    public static Particles FlameJet(float length)
    {
        // The lives of the three layers and the speed all derive from this value, so changing it
        // alters the density of the jet but not its reach.
        const float Life = 0.3f;
        // The middle one of three layers, and the pattern from which the other two are copied. A
        // flame starts at a quarter of its size, is full at 70 % of its life and shrinks to 0.3 at
        // the end.
        ParticleLayer outer = new("card-effects/flame")
        {
            Rate = 70,
            Life = (Life * 0.8f, Life),
            Speed = length / Life,
            Fan = 11,
            Size = (0.9f, 1.2f),
            Growth = Curve.Straight((0, 0.25f), (0.7f, 1), (1, 0.3f)),
            FollowsWay = true,
            IsAttached = true,
            IsVital = true,
            Shade = Shade.Base,
        };

        // The dark copy is larger and fans out wider than the pattern, 15 against 11, and so shows
        // as an edge around it. The light core keeps the speed but lives only half to three
        // quarters as long: with a length of 3 it ends between 1.5 and 2.25 units. OnDemand has
        // put the emitter on the Effects layer, so layer and order can only be set after this
        // call.
        Particles jet = OnDemand(
            ElementShades.Fire,
            outer with { Rate = 30, Size = (1.1f, 1.35f), Fan = 15, Shade = Shade.Dark },
            outer,
            outer with { Life = (Life * 0.5f, Life * 0.75f), Size = (0.5f, 0.7f), Fan = 6, Shade = Shade.Light });
        (jet.DrawLayer, jet.Order) = (DrawLayers.Shots, -4);
        // By now the jet lies among the shots, at order -4.
        return jet;
    }

    /// <summary>
    /// Both layers get a count of 0 and a Rate instead, so they stream for as long as the emitter
    /// plays and do not burst once. The sparks set their own fire colour, because the shades of the
    /// emitter are those of dust.
    /// </summary>
    public static Particles JetSmoke() => OnDemand(
        ElementShades.Dust,
        EffectLayers.Puffs(0, (2, 4), 0.55f, 0.6f, 270, 36) with { Rate = 26 },
        EffectLayers.Sparks(0, (4, 7), fan: 40) with { Rate = 16, Direction = 270, Color = ElementShades.Fire.Base });

    /// <summary>
    /// Adds the effects of blows and blasts. Builders without parameters are passed by name, the
    /// others are wrapped in a lambda that fixes their colours and sizes.
    /// </summary>
    private static void AddAttacks(Templates templates)
    {
        // Explosions are shown with their radius as their size.
        BattleEffects.Add(templates, RocketBlast, () => BattleEffects.Explosion(0.75f, ElementShades.Fire), "Hit/Explosion");
        // SporeBlast has fixed sizes and takes no radius, so its reach comes from the size at
        // which it is shown.
        BattleEffects.Add(templates, DeathBlast, SporeBlast, "Card/Blast");
        BattleEffects.Add(templates, Shatter, () => Splinters(ElementShades.Frost, "card-effects/splinter", 5, 1), "Hit/Freeze");
        // Twice the pieces of Shatter at 1.6 times its size. The size also raises the top speed of
        // the pieces, from 5 to 8.
        BattleEffects.Add(templates, HailShatter, () => Splinters(ElementShades.Frost, "card-effects/splinter", 10, 1.6f), "Card/Shatter");
        BattleEffects.Add(templates, Shove, () => Sign(ElementShades.Ally, "card-effects/pow", rises: false), "Card/Shove");
        BattleEffects.Add(templates, Zap, () => BattleEffects.Splash(ElementShades.Lightning), "Hit/Lightning");
        BattleEffects.Add(templates, Thunderbolt, Bolt, "Card/Thunder");
        BattleEffects.Add(templates, ShadowAppear, () => BattleEffects.Pillar(ElementShades.Frost), "Card/Shadow");
        BattleEffects.Add(templates, Quills, QuillBurst, "Card/Quills");
    }

    /// <summary>
    /// Adds the effects that tell of an event, mostly with one picture or a spray of small ones.
    /// </summary>
    private static void AddSigns(Templates templates)
    {
        BattleEffects.Add(templates, BubbleBurst, () => Splinters(ElementShades.Ally, "card-effects/droplet", 12, 1.8f), "Card/BubblePop");
        BattleEffects.Add(templates, VeilBreak, () => Splinters(ElementShades.Berry, "card-effects/feather", 10, 1.8f), "Card/VeilBreak");
        BattleEffects.Add(templates, Gold, () => Splinters(ElementShades.Physical, "status/star", 5, 0.9f), "Item/Gem");
        BattleEffects.Add(templates, Rally, () => BattleEffects.Pillar(ElementShades.Fire), "Card/Horn");
        // The rises flag sets two values in Sign at once. True gives the picture 0.8 and an upward
        // start at speed 4, which the drag slows; false gives it 0.24 and leaves it in place, as
        // suits a short stroke such as Backstab.
        BattleEffects.Add(templates, TimeSkip, () => Sign(ElementShades.Berry, "card-effects/skip", rises: true), "Card/Skip");
        BattleEffects.Add(templates, HeadShot, () => Sign(ElementShades.Physical, "card-effects/skull", rises: true), "Card/HeadShot");
        BattleEffects.Add(templates, Medic, () => Sign(ElementShades.Healing, "card-effects/cross", rises: true), "Item/Heal");
        BattleEffects.Add(templates, AllIn, () => Sign(ElementShades.Berry, "card-effects/die", rises: true), "Card/Dice");
        BattleEffects.Add(templates, Backstab, () => Sign(ElementShades.Berry, "card-effects/slash", rises: false), "Gun/Knife");
        BattleEffects.Add(templates, HeavyCritical, () => Sign(ElementShades.Physical, "card-effects/crit", rises: false), "Hit/Critical");
        BattleEffects.Add(templates, Dodge, () => BattleEffects.Burst(ElementShades.Dust, 1.4f), "Hero/Dash");
        // Takes the DoubleJump look from BattleEffects, while ExtraJump has its own in GoldenStep.
        BattleEffects.Add(templates, Spring, () => BattleEffects.DoubleJump(), "World/Spring");
    }

    /// <summary>One picture that pops up inside a ring.</summary>
    private static Particles Sign(Shades shades, string picture, bool rises) => BattleEffects.Show(shades, isOurs: false,
        EffectLayers.Ring(2.2f, 0.3f, Shade.Base),
        EffectLayers.Picture(picture, rises ? 0.8f : 0.24f, 1.3f) with
        {
            Growth = new Curve((0, 0.3f), (0.2f, 1.1f), (0.75f, 1), (1, 0)),
            Speed = rises ? 4 : 0,
            Drag = 2.5f,
            Direction = 90,
            Fan = 0,
        });

    /// <summary>
    /// The size scales glow, ring and top speed, but not the number of pieces or their life. The
    /// speed range is 4 to 5 times the size: Gold with 0.9 gets 4 to 4.5. Below a size of 0.8 the
    /// upper end would fall under the lower one.
    /// </summary>
    private static Particles Splinters(Shades shades, string picture, int count, float size) => BattleEffects.Show(shades, isOurs: false,
        EffectLayers.Glow(2 * size, 0.2f, shade: Shade.Base),
        EffectLayers.Ring(1.8f * size, 0.26f),
        EffectLayers.Pieces([picture], count, (4, 5 * size), life: 0.6f, fan: 300) with { Gravity = 10 });

    /// <summary>
    /// Two layers of puffs lie in one cloud: ten in the default shade, and six slower ones in the
    /// light shade.
    /// </summary>
    private static Particles SporeBlast() => BattleEffects.Show(ElementShades.Berry, isOurs: false,
        EffectLayers.Glow(2.6f, 0.35f, shade: Shade.Base),
        EffectLayers.Ring(2.1f, 0.3f) with { IsVital = true },
        EffectLayers.Puffs(10, (2, 4), 0.5f, 0.5f, 90, 200),
        EffectLayers.Puffs(6, (1, 3), 0.45f, 0.35f, 90, 200, Shade.Light),
        EffectLayers.Sparks(8, (4, 7), size: 0.35f));

    /// <summary>
    /// Without drag a quill would fly 11 * 0.35 = 3.85 units; the drag of 4 keeps it well short of
    /// that.
    /// </summary>
    private static Particles QuillBurst() => BattleEffects.Show(ElementShades.Physical, isOurs: false,
        new ParticleLayer("card-effects/quill") { Count = 14, Life = 0.35f, Speed = 11, Drag = 4, FollowsWay = true, IsVital = true });

    /// <summary>
    /// The life and size given here replace those that Flash sets, and the place moves the picture
    /// 0.6 down.
    /// </summary>
    private static Particles Bolt() => BattleEffects.Show(ElementShades.Lightning, isOurs: false,
        EffectLayers.Glow(5, 0.35f, shade: Shade.Base),
        EffectLayers.Flash("card-effects/bolt.1", "card-effects/bolt.2") with { Life = 0.26f, Size = 2.2f, Place = new Vector2(0, -0.6f) },
        EffectLayers.Ring(3.4f, 0.3f),
        EffectLayers.Sparks(10, (5, 9), 0.4f, 0.7f));

    /// <summary>
    /// The shared look of the fire, frost and poison waves, which differ only in colours, picture
    /// and sound. Without drag the 20 pictures would fly 16 * 0.7 = 11.2 units. Speed, drag and
    /// life together set how far they get, so a change to the ring's 14 calls for a look at all
    /// three.
    /// </summary>
    private static Particles Wave(Shades shades, string picture) => BattleEffects.Show(shades, isOurs: false,
        EffectLayers.Glow(5, 0.4f, shade: Shade.Base),
        EffectLayers.Ring(14, 0.6f, Shade.Base),
        new ParticleLayer(picture) { Count = 20, Life = 0.7f, Speed = 16, Drag = 1.5f, Size = 1.1f, IsVital = true });

    /// <summary>
    /// The one effect here that is shown with isOurs set. The ring is stretched to lie flat like a
    /// step, and the stars fly down from it.
    /// </summary>
    private static Particles GoldenStep() => BattleEffects.Show(ElementShades.Physical, isOurs: true,
        EffectLayers.Ring(0.8f, 0.4f, Shade.Base) with { Stretch = 3.2f },
        EffectLayers.Pieces(["status/star"], 5, (3, 5), 0.5f, 0.5f) with { Direction = 270 });
}
