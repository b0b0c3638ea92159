/*
 * Builds the skeletons of three bosses, two of them with short helper methods that produce clips
 * of a common shape. Register stores the builders by name, and each passes its clips to
 * BossFigures.Boss. Clips that follow one another are matched by hand or with Held: Anvilbrow's
 * pound/start ends with the arms at 112 and -112, exactly where pound/loop begins without mixing,
 * so change both ends together. Chainwyrm's clips are mostly made by EachKettle, which adds the
 * same tracks for every numbered kettle. That relies on the clip methods changing the clip they
 * are called on, as their results are dropped there.
 */
using Engine;

namespace Game.Visuals;

/// <summary>The bosses of Cinder Forge.</summary>
internal static class World7BossFigures
{
    /// <summary>
    /// Marks the moment a blow takes effect: 0.1 s into pound/loop, when both hammers reach the
    /// floor, and 1 s into knock, on the third and hardest ring after those at 0.4 and 0.7 s.
    /// </summary>
    private const string Attack = "attack_tracking";
    /// <summary>
    /// Kettles and links are numbered from 1 to this count, but a new count takes more than this
    /// line. The sag in Overheats and the spin in Falls treat 3 as the middle: 7 * (3 - 3)² - 30
    /// puts link 3 at -30, while links 1 and 5 hang at only -2. The slag clips name kettle.3
    /// outright. In Falls the fifth kettle is gone at 5 * 0.14 + 0.7 = 1.4 s, just before the root
    /// swells at 1.45; a sixth would end at 1.54.
    /// </summary>
    private const int Kettles = 5;

    /// <summary>
    /// Stores the builders unrun, under the names they also give their skeletons. It has to run
    /// before a boss is looked up.
    /// </summary>
    public static void Register()
    {
        BossFigures.All.Add("Anvilbrow", Anvilbrow);
        BossFigures.All.Add("Slagcoil", Slagcoil);
        BossFigures.All.Add("Chainwyrm", Chainwyrm);
    }

    /// <summary>Drums on the floor with both hammers, bats a rock with one, and rings his own head to call a worm.</summary>
    private static Skeleton Anvilbrow() => BossFigures.Boss("Anvilbrow", "boss-anvilbrow",
    [
        BossClips.Idle(),
        BossClips.Move(),
        Clip.Once("pound/start", 1)
            .Turn("arm.front", (0, 0), (0.6f, 104), (1, 112))
            .Turn("arm.back", (0, 0), (0.6f, -104), (1, -112))
            .Turn("head", (0, 0), (0.6f, -12))
            .Size("heart", (0, 1), (1, 1.25f))
            .Straining("torso", 1)
            .Warned(1),
        Clip.Cycle("pound/loop", 1)
            .Turn("arm.front", (0, 112), (0.1f, -2, Pace.Rush), (0.35f, 2), (0.85f, 106))
            .Turn("arm.back", (0, -112), (0.1f, 2, Pace.Rush), (0.35f, -2), (0.85f, -106))
            .Squash("torso", (0, 0.97f), (0.1f, 1.06f, Pace.Rush), (0.4f, 1.02f))
            .Turn("head", (0, -12), (0.14f, 10, Pace.Rush), (0.45f, 4))
            .Event(0.1f, Attack)
            .MixedOver(0),
        Clip.Once("attack/combo_1", EnemyClips.EndOf(1))
            .Turn("arm.back", EnemyClips.Blow(1, -150, -38))
            .Turn("arm.front", EnemyClips.Blow(1, -14, 40))
            .Turn("torso", EnemyClips.Blow(1, -12, 9))
            .Turn("head", EnemyClips.Blow(1, -6, 7))
            .Size("heart", EnemyClips.Blow(1, 1.25f, 0.95f, rest: 1))
            .Straining("torso", 1)
            .Event(1 + EnemyClips.STRIKE, Attack)
            .Warned(1),
        Clip.Once("knock", 1.6f)
            .Turn("arm.front", (0, 0), (0.3f, 96), (0.4f, 146, Pace.Rush), (0.58f, 104), (0.7f, 146, Pace.Rush), (0.88f, 92), (1, 150, Pace.Rush), (1.2f, 130), (1.6f, 0))
            .Turn("head", (0, 0), (0.38f, 0), (0.44f, 9), (0.68f, 0), (0.74f, 10), (0.98f, 0), (1.05f, 16), (1.25f, -6), (1.6f, 0))
            .Event(1, Attack)
            .Warned(1),
    ], [new Lag("head", Swings: 4, Damping: 0.6f)],
    EnemyFigures.Spot("hammer.front", "arm.front", new(-200, 50)),
    EnemyFigures.Spot("hammer.back", "arm.back", new(200, 50)),
    EnemyFigures.Spot("tee", "torso", new(190, 210)));

    /// <summary>Sways over his crucible. His hood flares before he spits; to dive he slips into the crucible, which melts into the floor.</summary>
    private static Skeleton Slagcoil()
    {
        // Starts as a surfacing, so the crucible pops up and lands at 0.2 s while the neck is
        // still leaning back; the neck then drops to 74 degrees. Its last keys fall at 0.6 s, the
        // clip's full length, which is where stunned/loop takes its pose from.
        Clip stunned = Surfacing("stunned/start", 0.6f)
            .Turn("neck", (0, 0), (0.35f, -10), (0.6f, 74, Pace.Rush))
            .Turn("hood", (0, 0), (0.6f, 22))
            .Wide("hood", (0, 1), (0.6f, 0.82f))
            .Show("daze", (0, "daze"));

        // In the attack the neck jerks to 18 degrees at 0.8, 0.95 and 1.1 s, one jerk for each
        // spit, and the event marks the first. The dive runs in two steps: neck and coil shrink
        // into the crucible by 0.8 s, where the warning ends, and only then does the crucible
        // flatten, down to 0 at 1.18 s, while the pool spreads. Overlapping the steps would show
        // the snake outside a melted pot.
        return BossFigures.Boss("Slagcoil", "boss-slagcoil",
        [
            Sways("idle"),
            Sways("move"),
            Surfacing("appear", 1).Size("neck", (0, 0.1f), (0.35f, 0.1f), (0.75f, 1, Pace.Beyond)).Wide("hood", (0, 0.5f), (0.7f, 0.5f), (1, 1, Pace.Beyond)),
            Clip.Once("die", 2)
                .Turn("neck", (0, 0), (0.25f, -26), (0.5f, 22), (0.75f, -30), (1.2f, 78, Pace.Rush))
                .Wide("hood", (0, 1), (0.3f, 1.25f), (1.2f, 0.7f))
                .Show("daze", (1, "daze"))
                .Straining("root", 1.2f)
                .Size("root", (0, 1), (1.45f, 1), (1.55f, 1.15f, Pace.Brake), (1.66f, 0, Pace.Rush))
                .Event(1.2f, "land")
                .Event(1.5f, "burst"),
            Clip.Once("attack/combo_1", 1.6f)
                .Turn("neck", (0, 0), (0.7f, -20), (0.8f, 18, Pace.Rush), (0.88f, 8), (0.95f, 18, Pace.Rush), (1.03f, 8), (1.1f, 18, Pace.Rush), (1.6f, 0))
                .Turn("hood", (0, 0), (0.7f, 12), (0.8f, -8), (1.2f, -8), (1.6f, 0))
                .Wide("hood", (0, 1), (0.6f, 1.22f), (1.2f, 1.15f), (1.6f, 1))
                .Size("heart", (0, 1), (0.75f, 1.4f), (0.9f, 1))
                .Event(0.8f, Attack)
                .Warned(0.8f),
            Clip.Once("dive", 1.2f)
                .Turn("neck", (0, 0), (0.15f, -12), (0.3f, 12), (0.45f, -12), (0.6f, 0))
                .Wide("hood", (0, 1), (0.5f, 0.55f))
                .Size("neck", (0, 1), (0.5f, 1.12f), (0.8f, 0.05f, Pace.Rush))
                .Size("coil", (0, 1), (0.5f, 1.2f), (0.8f, 0))
                .Tall("torso", (0, 1), (0.8f, 1), (1.18f, 0))
                .Wide("pool", (0, 1), (0.8f, 1), (1.1f, 1.3f), (1.2f, 0.8f))
                .Warned(0.8f),
            stunned,
            stunned.Held("stunned/loop", 0.6f, 1)
                .Show("stars", (0, "stars"))
                .Turn("stars", (0, -60), (0.5f, -30))
                .Turn("head", (0, -5), (0.5f, 5))
                .Size("tongue", (0, 1.3f)),
            Clip.Once("stunned/end", 0.6f).Turn("head", (0, 0), (0.3f, -14), (0.4f, 12), (0.5f, -8), (0.6f, 0)).MixedOver(0.3f),
        ], [new Lag("hood", Swings: 3, Damping: 0.5f)]);

        // Idle and move share this sway. Hood and neck turn in opposite directions, the hood 0.15
        // s late, so the face stays roughly level. The tongue stays at 0.2 for most of the 2 s and
        // flicks out twice, at 1.3 and 1.5 s.
        static Clip Sways(string name) => Clip.Cycle(name, 2)
            .Turn("neck", (0, -6), (1, 6))
            .Turn("hood", (0.15f, 6), (1.15f, -6))
            .Tall("coil", (0.4f, 0.85f), (1.4f, 1.1f))
            .Size("tongue", (0, 0.2f), (1.2f, 0.2f), (1.3f, 1), (1.4f, 0.6f), (1.5f, 1), (1.65f, 0.2f))
            .Beat(2)
            .MixedOver(0.2f);

        // The crucible grows from no height to 1.1 at 0.25 s and settles at 1 by 0.4 s, so length
        // must be greater than that. There is no mixing, because a blend from the previous pose
        // would show it already standing before it comes up.
        static Clip Surfacing(string name, float length) => Clip.Once(name, length)
            .Tall("torso", (0, 0), (0.25f, 1.1f, Pace.Brake), (0.4f, 1))
            .Event(0.2f, "land")
            .MixedOver(0);
    }

    /// <summary>A wave runs down his chain all the time. Each kettle has its own clips, so that any of them can tip at once.</summary>
    private static Skeleton Chainwyrm()
    {
        // Length and warning are both 0.8 s, so the kettle is fully swollen and tipped to -24
        // degrees just as the warning ends. The hold clip starts from that moment, and slag/pour
        // opens at the same size of 1.3; change these together.
        Clip boil = Signed(Clip.Once("slag/start", 0.8f), 0.8f)
            .Size("kettle.3", (0, 1), (0.8f, 1.3f))
            .Turn("kettle.3", (0, 0), (0.8f, -24))
            .Size("heart", (0, 1), (0.8f, 1.25f));

        // The range and SelectMany yield ten clips, a warning and a pour for each of the five
        // kettles. In the attack the head starts at 44 degrees, already thrown forward from the
        // -18 of sparks/start; the 0.04 s mix makes that jump the snap of the blow, and the event
        // at 0 goes with it.
        return BossFigures.Boss("Chainwyrm", "boss-chainwyrm",
        [
            Flies(Clip.Cycle("idle", 1.6f)),
            Flies(Clip.Cycle("move", 1.6f)),
            Clip.Once("appear", 1.1f).Up("root", (0, 600), (0.7f, 0, Pace.Beyond)).Turn("jaw", (0, 0), (0.6f, 34), (1.1f, 0)).MixedOver(0),
            Falls(),
            EachKettle(Signed(Clip.Once("rattle", 0.4f), 0.4f), (clip, kettle, _) => clip.Turn(kettle, (0, 0), (0.1f, 9), (0.2f, -9), (0.3f, 9), (0.4f, 0))),
            .. Enumerable.Range(1, Kettles).SelectMany(Tipping),
            Signed(Clip.Once("sparks/start", 0.3f), 0.3f).Turn("head", (0, 0), (0.3f, -18)).Turn("jaw", (0, 0), (0.3f, 32)).Size("head", (0, 1), (0.3f, 1.12f)),
            Clip.Once("attack/combo_1", 0.3f).Turn("head", (0, 44), (0.3f, 30)).Turn("jaw", (0, 40), (0.3f, 16)).Event(0, Attack).MixedOver(0.04f),
            boil,
            boil.Held("slag/hold", 0.8f, 0.16f).Forth("kettle.3", (0, -4), (0.08f, 4)),
            Clip.Once("slag/pour", 0.6f).Turn("kettle.3", (0, 70), (0.3f, 60), (0.6f, 0)).Size("kettle.3", (0, 1.3f), (0.6f, 1)).MixedOver(0.05f),
            Overheats(),
        ], []);
    }

    /// <summary>
    /// Used for idle and move. The swing from 12 to -12 takes 0.8 s, half of the 1.6 s cycle that
    /// both callers pass in; another length would make the wave uneven.
    /// </summary>
    private static Clip Flies(Clip clip) => EachKettle(clip, (wave, kettle, number) =>
        {
            // The wave leaves the head at 0 and passes down the chain in steps of 0.13 s: kettle 5
            // starts at 0.13, kettle 1 at 0.65, and the tail at 0.78. The tail's last key is thus
            // at 1.58 s, barely inside the cycle, so a longer delay needs a longer clip.
            float late = (Kettles - number + 1) * 0.13f;
            wave.Up($"link.{number}", (late, 12), (late + 0.8f, -12)).Turn(kettle, (late, 9), (late + 0.8f, -3));
        })
        .Up("head", (0, 12), (0.8f, -12))
        .Turn("jaw", (0, 0), (0.8f, 8))
        .Up("tail", (0.78f, 12), (1.58f, -12))
        .Turn("tail", (0.2f, -10), (1, 10))
        .MixedOver(0.25f);

    /// <summary>
    /// Makes the pair of clips for one kettle; number 2 gives combo/warn_1_2 and combo/combo_1_2.
    /// The warning ends at -34 degrees and the pour starts there with no mixing, so both values
    /// have to change together. The kettle is then flung to 66 degrees within 0.08 s.
    /// </summary>
    private static Clip[] Tipping(int number) =>
    [
        Clip.Once($"combo/warn_1_{number}", 0.5f)
            .Turn($"kettle.{number}", (0, 0), (0.15f, -22), (0.25f, -12), (0.35f, -30), (0.5f, -34))
            .Size($"kettle.{number}", (0, 1), (0.5f, 1.22f)),
        Clip.Once($"combo/combo_1_{number}", 0.7f).Turn($"kettle.{number}", (0, -34), (0.08f, 66, Pace.Rush), (0.35f, 56), (0.7f, 0)).MixedOver(0),
    ];

    /// <summary>The chain sags, the head hangs, and steam stands over the kettles.</summary>
    private static Clip Overheats() => EachKettle(Clip.Cycle("overheat", 0.5f), (clip, kettle, number) => clip
            .Up($"link.{number}", (0, -30 + 7 * (number - 3) * (number - 3)))
            .Forth(kettle, (0, -3), (0.12f, 3), (0.25f, -3), (0.37f, 3)))
        .Turn("head", (0, 36), (0.25f, 42))
        .Turn("jaw", (0, 26), (0.25f, 36))
        .Turn("tail", (0, -44))
        .Size("heart", (0, 1.4f), (0.25f, 1.7f))
        .Show("steam", (0, "steam"))
        .Tall("steam", (0, 0.8f), (0.25f, 1.2f))
        .MixedOver(0.3f);

    /// <summary>Chainwyrm crashes to the floor, and the kettles burst off his chain one after another.</summary>
    private static Clip Falls() => EachKettle(Clip.Once("die", 2), (clip, kettle, number) => clip
            .Up(kettle, (0, 0), (number * 0.14f + 0.3f, 0), (number * 0.14f + 0.7f, 260, Pace.Brake))
            .Turn(kettle, (0, 0), (number * 0.14f + 0.3f, 0), (number * 0.14f + 0.7f, (number - 3) * 60 + 20))
            .Size(kettle, (0, 1), (number * 0.14f + 0.6f, 1), (number * 0.14f + 0.7f, 0)))
        .Turn("head", (0, 0), (0.3f, -34), (0.8f, 20), (1.3f, -40))
        .Turn("jaw", (0, 0), (0.3f, 44))
        .Straining("root", 1.4f)
        .Size("root", (0, 1), (1.45f, 1), (1.55f, 1.1f, Pace.Brake), (1.66f, 0, Pace.Rush))
        .Event(0.45f, "land")
        .Event(1.5f, "burst");

    /// <summary>The warning sign's usual place would be above the view, so it hangs below his head.</summary>
    private static Clip Signed(Clip clip, float warning) => clip.Warned(warning).Up("warn", (0, -520)).Forth("warn", (0, 250));

    /// <summary>
    /// Calls add once for each kettle with the clip, the part's name and its number, then returns
    /// the same clip so that the caller can go on chaining. What add does must change that clip, as
    /// a new one made inside it would be lost.
    /// </summary>
    private static Clip EachKettle(Clip clip, Action<Clip, string, int> add)
    {
        // Runs from 1 up to and including Kettles, because the part names count from 1.
        for (int number = 1; number <= Kettles; number++)
            add(clip, $"kettle.{number}", number);
        return clip;
    }
}
