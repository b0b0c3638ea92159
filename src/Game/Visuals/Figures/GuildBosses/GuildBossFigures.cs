/*
 * Builds the skeletons of three bosses and hands their builder methods to BossFigures.All, where
 * Figures finds one when its name is first asked for. Each builder ends in Boss, which adds what
 * the three share: the looks, the light of the heart, the hidden warning sign and the clips for
 * dying and rising. Most attacks are a pair of clips: WindUp with To brings the body into a tense
 * pose, and Blow with Snap strikes out of that pose. The end values of the one and the start
 * values of the other therefore have to be changed together.
 */
using System.Numerics;
using static Game.Visuals.ClockworkClips;

namespace Game.Visuals;

/// <summary>
/// The bosses of the guild events. Each has the skins "lv1" to "lv5": a part that its drawing names "lv3/tail" is added from the
/// third look on, or takes the place of the earlier "tail". Clips named ".../start" are stretched to the warning of their attack.
/// </summary>
internal static class GuildBossFigures
{
    /// <summary>
    /// PartsOf reads the look from the single character after "lv", so this cannot exceed 9 without
    /// a change there. A part under "lv3/" is left out of looks 1 and 2, since 3 is greater, and is
    /// present from look 3 on.
    /// </summary>
    private const int Looks = 5;
    /// <summary>
    /// Seconds from the start of a blow to its hit. Blow, Snap and the "land" of the dive share it,
    /// so that movement and hit coincide. It must stay below the shortest end passed to Snap, 0.3,
    /// or the keys would be out of order.
    /// </summary>
    private const float Strike = 0.08f;

    /// <summary>
    /// Has to run once, because Add throws for a name that is taken, and before the first lookup,
    /// because Figures keeps the placeholder that it creates for an unknown name. Only the methods
    /// are stored here; a skeleton is built when it is first needed.
    /// </summary>
    public static void Register()
    {
        BossFigures.All.Add("Koilossus", Koilossus);
        BossFigures.All.Add("Bamboom", Bamboom);
        BossFigures.All.Add("Lodehulk", Lodehulk);
    }

    /// <summary>Koilossus sways on his fountain, puffs up before he spits, and leaps off it to call the pillar.</summary>
    private static Skeleton Koilossus()
    {
        // The body ends at -16 and the head at 1.12, which is where "attack/combo_1" starts.
        Clip gulp = WindUp("spit/start").Turn("torso", To(-16)).Size("head", To(1.12f, 1)).Wide("torso", To(1.12f, 1)).Turn("arm.front", To(36)).Turn("arm.back", To(-30));
        // Ends 110 up with a lean of -28, where "dive" starts. From there the body drops to -36 at
        // the moment of "land".
        Clip leap = WindUp("dive/start").Up("torso", To(110)).Turn("torso", To(-28)).Tall("fountain", To(1.55f, 1)).Turn("tail", To(34)).Turn("arm.back", To(-50));
        // The width keys of "dance" lie at quarters of its 0.9 seconds and must follow if that
        // period changes. The body is narrowest at 0.225 and 0.675, just when Swaying lifts it
        // highest.
        return Boss("Koilossus", "boss-koilossus", warnAt: new Vector2(210, 520),
        [
            Swaying("idle", 2, 4),
            Swaying("move", 2, 4),
            Swaying("dance", 0.9f, 13).Wide("torso", (0, 1), (0.225f, 0.86f), (0.45f, 1), (0.675f, 0.86f)).Attacks([Strike]),
            gulp,
            Blow("attack/combo_1", 0.5f).Turn("torso", Snap(-16, 14, 0.5f)).Size("head", Snap(1.12f, 0.95f, 0.5f, 1)).Turn("tail", Snap(0, -24, 0.5f)),
            leap,
            Blow("dive", 0.6f).Up("torso", Snap(110, -36, 0.6f)).Turn("torso", Snap(-28, 18, 0.6f)).Squash("fountain", Snap(0.7f, 1.3f, 0.6f, 1)).Event(Strike, "land"),
            WindUp("dance/start").Turn("arm.front", To(80)).Turn("arm.back", To(-64)).Turn("torso", To(-8)).Turn("tail", Rattle(0, 1, 0.2f, -14, 14)),
            Clip.Once("appear", 1.1f)
                .Size("fountain", (0, 0), (0.35f, 1, Pace.Beyond))
                .Size("torso", (0, 0), (0.2f, 0), (0.55f, 1, Pace.Brake))
                .Up("torso", (0.2f, -150), (0.6f, 120, Pace.Brake), (0.85f, -20, Pace.Rush), (1.1f, 0))
                .Event(0.85f, "land")
                .MixedOver(0),
            Roar().Turn("tail", Rattle(0, 0.79f, 0.2f, -16, 16)).Up("torso", (0, 30), (0.4f, 46)).Tall("fountain", (0, 1.15f), (0.4f, 1.25f)),
        ], new Lag("whisker", Swings: 2.5f, Damping: 0.25f), new Lag("tail", Swings: 3, Damping: 0.4f), new Lag("fin.top", Swings: 3, Damping: 0.5f));

        // The body leans over once per period but rises twice, at a quarter and at three quarters,
        // while it passes the middle. Tail and arms run 0.1 and 0.15 seconds late so that they
        // seem to be dragged along; a period of 0.3 or less would push their second keys past the
        // end.
        static Clip Swaying(string name, float period, float lean) => Clip.Cycle(name, period)
            .Turn("torso", (0, -lean), (period / 2, lean))
            .Up("torso", (0, 0), (period / 4, 14), (period / 2, 0), (period * 0.75f, 14))
            .Squash("fountain", (0, 1.04f), (period / 4, 0.95f), (period / 2, 1.04f), (period * 0.75f, 0.95f))
            .Size("spray", (0, 0.85f), (period / 4, 1.12f), (period / 2, 0.85f), (period * 0.75f, 1.12f))
            .Turn("tail", (0.1f, lean * 2), (period / 2 + 0.1f, -lean * 2))
            .Turn("arm.front", (0.15f, -lean * 3), (period / 2 + 0.15f, lean * 3))
            .Turn("arm.back", (0.15f, lean * 2), (period / 2 + 0.15f, -lean * 3))
            .Turn("halo", (0, lean), (period / 2, -lean))
            .Beat(period)
            .MixedOver(0.2f);
    }

    /// <summary>Bamboom's pipes pump in turn; before each attack the part that fires it moves.</summary>
    private static Skeleton Bamboom()
    {
        // The order matters, since the index sets the angle of each gun: 0, 9 and 18 degrees.
        string[] guns = ["gun.low", "gun.middle", "gun.high"];
        Clip aim = WindUp("aim/start").Turn("torso", To(-5));
        Clip fire = Blow("aim", 0.3f).Forth("torso", Snap(0, -18, 0.3f));
        // The clip methods change the clip they are called on, so their results can be dropped
        // here.
        foreach ((int index, string gun) in guns.Index())
        {
            aim.Wide(gun, To(1.3f, 1)).Turn(gun, To(index * 9));
            // A gun keeps its angle through the hit and only then returns: "gun.high" is at 18 at
            // 0 and 0.08 seconds, and at 0 at 0.3.
            fire.Wide(gun, Snap(1.3f, 0.7f, 0.3f, 1)).Turn(gun, Snap(index * 9, index * 9, 0.3f));
        }

        return Boss("Bamboom", "boss-bamboom", warnAt: new Vector2(190, 440),
        [
            Piping(BossClips.Idle(), 0.05f),
            Piping(BossClips.Move(), 0.05f),
            .. BossClips.Leap(),
            WindUp("blow/start").Squash("torso", To(1.12f, 1)).Size("head", To(1.18f, 1)).Turn("torso", To(-7)),
            Blow("attack/combo_1", 0.8f).Squash("torso", Snap(1.12f, 0.93f, 0.8f, 1)).Size("head", Snap(1.18f, 1.06f, 0.8f, 1)).Turn("torso", Snap(-7, 7, 0.8f)),
            aim,
            fire,
            WindUp("tune/start").Squash("torso", To(1.1f, 1)).Tall("cane.main", To(0.72f, 1)).Tall("cane.front", To(0.72f, 1)).Tall("cane.back", To(0.72f, 1))
                .Turn("arm.front", To(70)).Turn("gourd.back", Rattle(0, 1, 0.2f, -22, 22)),
            Piping(Clip.Cycle("tune", 0.6f), 0.24f).Squash("torso", (0, 1.05f), (0.3f, 0.96f)).Turn("arm.front", (0, 40), (0.3f, 110)).Turn("yoke", (0, -6), (0.3f, 8)).Attacks([0.1f]),
            BossClips.Appear(),
            Piping(Roar(), 0.2f),
        ], new Lag("gourd.back", Swings: 1.8f, Damping: 0.15f), new Lag("gourd.more", Swings: 2.2f, Damping: 0.15f), new Lag("arm.front", Swings: 3, Damping: 0.4f));

        static Clip Piping(Clip clip, float stroke)
        {
            string[] canes = ["cane.back", "cane.main", "cane.front", "canes.middle", "canes.outer", "canes.fan"];
            foreach ((int index, string cane) in canes.Index())
            {
                // Spreads the starts over the first half of the clip, so that the second key, half
                // a clip later, still lies inside it. With 0.6 seconds and six canes the starts
                // are 0, 0.05 and so on to 0.25, and the last second key is at 0.55.
                float start = clip.Duration / 2 * index / canes.Length;
                // The stroke is split around the normal length: 0.24 gives 1.12 and then 0.88.
                clip.Tall(cane, (start, 1 + stroke / 2), (start + clip.Duration / 2, 1 - stroke / 2));
            }

            return clip;
        }
    }

    /// <summary>Lodehulk's hands recoil each on a track of its own, and his poles spread when he pulls at the scrap.</summary>
    private static Skeleton Lodehulk()
    {
        Clip raise = WindUp("hands/start").Turn("arm.front", To(-24)).Turn("hand.front", To(24)).Turn("arm.back", To(-14)).Turn("hand.back", To(18)).Turn("torso", To(-4));
        Clip charge = WindUp("pull/start").Wide("torso", To(1.1f, 1)).Up("torso", To(26)).Turn("arm.front", To(96)).Turn("hand.front", To(-170)).Turn("arm.back", To(-44)).Turn("hand.back", To(-36));
        // The clips "hands" and "pull" are derived from raise and charge, so a change to those
        // wind-ups shows in them too. In "attack/combo_1" the hit at 0.28 falls into the quick
        // collapse of the heart between 0.24 and 0.3.
        return Boss("Lodehulk", "boss-lodehulk", warnAt: new Vector2(240, 460),
        [
            Humming(BossClips.Idle(1.6f)),
            Humming(Clip.Cycle("move", 0.6f)).Spin("wheel.front", 180).Spin("wheel.middle", 180).Spin("wheel.back", 180),
            Clip.Once("attack/combo_1", 0.5f).Size("heart", (0, 1), (0.24f, 1.7f), (0.3f, 0.8f, Pace.Rush), (0.5f, 1)).Attacks([0.28f]),
            raise,
            Humming(raise.Held("hands", 0.6f, 0.8f).Show("warn", (0, ""))),
            Recoil("hand/left", "hand.front"),
            Recoil("hand/right", "hand.back"),
            charge,
            Humming(charge.Held("pull", 0.6f, 0.4f).Show("warn", (0, ""))).Forth("torso", Rattle(0, 0.39f, 0.1f, -4, 4)).Size("heart", (0, 1.3f), (0.2f, 1.6f)),
            BossClips.Appear(),
            Humming(Roar()).Spin("wheel.front", 360).Spin("wheel.middle", 360).Spin("wheel.back", 360),
        ], new Lag("stacks", Swings: 5, Damping: 0.5f), new Lag("scrap.cloud", Swings: 1.5f, Damping: 0.4f));

        // Reads the duration of the clip to place its keys. The rattle stops 0.01 seconds before
        // the end to stay inside the clip, and rests at 1 because it is a scale.
        static Clip Humming(Clip clip) => clip
            .Spin("saw.back", 120)
            .Up("scrap.cloud", (0, -8), (clip.Duration / 2, 10))
            .Tall("heart", Rattle(0, clip.Duration - 0.01f, 0.16f, 0.88f, 1.1f, rest: 1));

        // Moves a single hand and is added to the running pose, so both hands can recoil
        // independently. The hit at 0.14 lies between the short draw at 0.12 and the full recoil
        // at 0.17.
        static Clip Recoil(string name, string hand) =>
            Clip.Once(name, 0.45f).Forth(hand, (0, 0), (0.12f, 14), (0.17f, -34, Pace.Rush), (0.45f, 0)).Attacks([0.14f]).Added();
    }

    /// <summary>
    /// The base parts are those of look 1, so the figure is complete without a skin. Figures.Create
    /// only applies a skin that is named like the figure, which none of these is, so a higher look
    /// has to be chosen by the caller.
    /// </summary>
    private static Skeleton Boss(string name, string drawing, Vector2 warnAt, IEnumerable<Clip> clips, params Lag[] lags)
    {
        // Hangs on the root rather than the body, so that it does not sway or lean with the boss.
        SkinPart warning = new(Sprites.Get("effects/warn")) { Bone = "warn", Parent = Skeleton.ROOT, IsHidden = true, Place = warnAt };
        IEnumerable<Skin> looks = Enumerable.Range(1, Looks).Select(look => new Skin($"lv{look}", 0, PartsOf(drawing, look)));
        return new Skeleton(name, [.. PartsOf(drawing, look: 1), BossFigures.HeartLight(drawing), warning], looks, [Fall(), Rise(), .. clips])
        {
            Habit = Clip.Cycle("habit", 1).Size("heart.light", (0, 2.2f), (0.12f, 2.7f), (0.5f, 2.3f)),
            Lags = lags,
        };
    }

    /// <summary>The parts of a look from back to front. Of two with one name, the later one stands after the earlier in the drawing.</summary>
    private static IEnumerable<SkinPart> PartsOf(string drawing, int look) =>
        from sprite in Sprites.PartsOf(drawing)
        let prefix = sprite.Name.Split('/') is [_, var first, _] ? $"{first}/" : ""
        where prefix == "" || prefix[2] - '0' <= look
        group new SkinPart(sprite, prefix) by sprite.Name.Split('/')[^1] into versions
        select versions.Last();

    /// <summary>Shorter than the death of other bosses, since the clock runs meanwhile.</summary>
    private static Clip Fall() => Clip.Once("die", 1.1f)
        .Forth("root", Rattle(0, 0.6f, 0.1f, -9, 9))
        .Turn("torso", (0, 0), (0.15f, -10), (0.75f, 22, Pace.Rush))
        .Up("torso", (0, 0), (0.3f, 6), (0.75f, -46, Pace.Rush))
        .Size("root", (0, 1), (0.78f, 1), (0.88f, 1.14f, Pace.Brake), (1, 0, Pace.Rush))
        .Event(0.85f, "burst")
        .MixedOver(0.05f);

    /// <summary>
    /// Starts with no height at all, hence no mixing with the clip before. "land" comes just before
    /// the body is flattest, at 0.72.
    /// </summary>
    private static Clip Rise() => Clip.Once("rise", 0.9f)
        .Tall("root", (0, 0), (0.55f, 1.16f, Pace.Brake), (0.72f, 0.93f), (0.9f, 1))
        .Wide("root", (0, 0.5f), (0.55f, 0.9f), (0.72f, 1.08f), (0.9f, 1))
        .Event(0.7f, "land")
        .MixedOver(0);

    /// <summary>
    /// Creates a new clip for each boss, because the callers add movements of their own to it.
    /// </summary>
    private static Clip Roar() => Clip.Cycle("roar", 0.8f)
        .Turn("torso", (0, -11), (0.4f, -7))
        .Size("head", (0, 1.08f), (0.4f, 1.16f))
        .Forth("head", Rattle(0, 0.79f, 0.08f, -3, 3))
        .Turn("arm.front", (0, 62), (0.4f, 78))
        .Turn("arm.back", (0, -48), (0.4f, -62))
        .Size("heart", (0, 1.1f), (0.4f, 1.3f))
        .Event(0.1f, "step")
        .MixedOver(0.2f);

    /// <summary>
    /// One second long, so that the key times of To are shares of the warning, whatever its real
    /// length.
    /// </summary>
    private static Clip WindUp(string name) => Clip.Once(name, 1).Size("heart", To(1.25f, 1)).Straining("torso", 1).Warned(1).MixedOver(0.12f);

    /// <summary>
    /// Starts without mixing, since the first keys of Snap already hold the wound-up pose.
    /// </summary>
    private static Clip Blow(string name, float seconds) => Clip.Once(name, seconds).Attacks([Strike]).MixedOver(0);

    /// <summary>
    /// Covers nine tenths of the way in the first 0.6 and creeps through the rest, which looks like
    /// growing tension. To(-16) gives 0, -14.4 and -16. A scale needs a rest of 1: To(1.12f, 1)
    /// gives 1, 1.108 and 1.12.
    /// </summary>
    private static PoseKey[] To(float value, float rest = 0) => [(0, rest), (0.6f, rest + (value - rest) * 0.9f), (1, value)];

    /// <summary>From the end of a wind-up through the blow back to rest.</summary>
    private static PoseKey[] Snap(float back, float forward, float end, float rest = 0) => [(0, back), (Strike, forward, Pace.Rush), (end, rest)];
}
