/*
 * Builds the skeletons of three bosses, whose attacks are mostly sustained: a warning, a blow,
 * then a pose kept while the attack goes on. Burst makes such a clip with its glowing heart, event
 * and warning, and passes it to a pose function that adds the tracks of the figure. Those tracks
 * usually come from Hold, called with the same warning and seconds as Burst, so that every part
 * strikes, stays and relaxes together. Gravelknuckle's punch is apart from this: it moves only his
 * arms and is marked as added, so it can run on top of another clip.
 */
using Engine;

namespace Game.Visuals;

/// <summary>The bosses of Moonlit Barrow.</summary>
internal static class World8BossFigures
{
    /// <summary>
    /// Burst places this event shortly after the warning, at warning + STRIKE * 1.5, and beam/start
    /// at 0.25 s, when the lantern is fully bared.
    /// </summary>
    private const string Attack = "attack_tracking";

    /// <summary>Above the top of every view.</summary>
    private const float OutOfSight = 1600;

    /// <summary>
    /// Keeps the builder methods for later calls; nothing is built yet. Each name is also the one
    /// its builder gives to BossFigures.Boss.
    /// </summary>
    public static void Register()
    {
        BossFigures.All.Add("Thundersexton", Thundersexton);
        BossFigures.All.Add("Gravelknuckle", Gravelknuckle);
        BossFigures.All.Add("Wickwraith", Wickwraith);
    }

    /// <summary>Thundersexton levels both rods to spray, drives one into the ground to dig, and lifts both to the sky for the storm.</summary>
    private static Skeleton Thundersexton() => BossFigures.Boss("Thundersexton", "boss-thundersexton",
    [
        BossClips.Idle(2.4f).Turn("spade", (0.3f, -2), (1.5f, 2)),
        BossClips.Move(0.8f),
        Burst("attack/combo_1", warning: 1, seconds: 1.3f, clip => clip
            .Turn("arm.front", Hold(1, 1.3f, 34, -14))
            .Turn("arm.back", Hold(1, 1.3f, -34, 14))
            .Squash("torso", Hold(1, 1.3f, 0.95f, 1.06f, rest: 1))
            .Up("hat", Hold(1, 1.3f, 0, 30))
            .Straining("torso", 1)),
        Burst("dig", warning: 1, seconds: 0.4f, clip => clip
            .Turn("arm.back", Hold(1, 0.4f, -84, 40))
            .Turn("arm.front", Hold(1, 0.4f, -16, 16))
            .Turn("torso", Hold(1, 0.4f, -9, 12))
            .Turn("spade", Hold(1, 0.4f, -22, 26))
            .Turn("head", Hold(1, 0.4f, -8, 10))),
        Burst("storm", warning: 1.5f, seconds: 0.4f, clip => clip
            .Turn("arm.front", Hold(1.5f, 0.4f, 66, 78))
            .Turn("arm.back", Hold(1.5f, 0.4f, -60, -72))
            .Turn("head", Hold(1.5f, 0.4f, -18, -24))
            .Squash("torso", Hold(1.5f, 0.4f, 1.05f, 0.9f, rest: 1))
            .Up("hat", Hold(1.5f, 0.4f, 8, 56))
            .Straining("torso", 1.5f)),
    ], [new Lag("spade", Swings: 3, Damping: 0.4f), new Lag("hat", Swings: 4, Damping: 0.5f)]);

    /// <summary>Gravelknuckle's lid lifts for the wheels. His fists have a clip of their own, which plays over whatever the urn is doing.</summary>
    private static Skeleton Gravelknuckle() => BossFigures.Boss("Gravelknuckle", "boss-gravelknuckle",
    [
        Floats("idle", 0),
        Floats("move", 7).Up("rubble", (0, 4), (0.5f, 22), (1, 4), (1.5f, 22)),
        Burst("attack/combo_1", warning: 1, seconds: 1.8f, clip => clip
            .Up("lid", (0, 0), (0.3f, 12), (0.4f, 0), (0.6f, 20), (0.7f, 0), (1, 0), (1.1f, 90, Pace.Brake), (1.7f, 40), (1.9f, 90, Pace.Brake), (2.5f, 40), (2.7f, 90, Pace.Brake), (3.1f, 0))
            .Turn("lid", (0, 0), (1, 0), (1.2f, -12), (2, 12), (2.8f, -12), (3.1f, 0))
            .Tall("smoke", Hold(1, 1.8f, 0.8f, 1.7f, rest: 1))
            .Squash("torso", (0, 1), (1, 1.1f), (1.1f, 0.95f, Pace.Rush), (1.8f, 1.07f), (1.9f, 0.95f, Pace.Rush), (2.6f, 1.07f), (2.7f, 0.95f, Pace.Rush), (3.1f, 1))),
        Clip.Once("punch", 4.8f)
            .Up("arm.front", (0, 0), (0.2f, -50), (0.6f, OutOfSight, Pace.Rush), (4.2f, OutOfSight), (4.8f, 0, Pace.Brake))
            .Up("arm.back", (0, 0), (0.3f, -50), (0.7f, OutOfSight, Pace.Rush), (4.3f, OutOfSight), (4.8f, 0, Pace.Brake))
            .Added(),
    ], []);

    /// <summary>
    /// A slow hover for idle (lean 0) and move (lean 7), rocking one degree to either side of the
    /// lean, so 6 to 8 when moving. Each track turns round after 1 s, half the cycle. The parts
    /// start at different times, the back fist 0.4 s after the front one, so they float loosely
    /// instead of as one block.
    /// </summary>
    private static Clip Floats(string name, float lean) => Clip.Cycle(name, 2)
        .Up("torso", (0, 10), (1, 26))
        .Turn("torso", (0, lean - 1), (1, lean + 1))
        .Up("arm.front", (0.3f, -16), (1.3f, 16))
        .Up("arm.back", (0.7f, -16), (1.7f, 16))
        .Turn("arm.front", (0.1f, -5), (1.1f, 5))
        .Turn("arm.back", (0.5f, 5), (1.5f, -5))
        .Turn("lid", (0.2f, -3), (1.2f, 3))
        .Beat(2)
        .MixedOver(0.25f);

    /// <summary>It lifts its shroud and throws it down for the floor fire, points for the flames, and bares its lantern for the beam.</summary>
    private static Skeleton Wickwraith()
    {
        // Arms, head, heart and the event all arrive at 0.25 s. Holding the clip at 0.3 s, its
        // full length, keeps the lantern bared for as long as the beam loops, and only the tail
        // still moves.
        Clip bare = Clip.Once("beam/start", 0.3f)
            .Turn("arm.front", (0, 0), (0.25f, 36))
            .Turn("arm.back", (0, 0), (0.25f, -36))
            .Up("head", (0, 0), (0.25f, 30))
            .Size("heart", (0, 1), (0.25f, 1.4f, Pace.Beyond))
            .Event(0.25f, Attack);

        // Both Burst attacks send their clip through SignBeside before adding poses. In the first
        // the body rises by 24 during the 1.8 s warning and drops to -40 with the blow. On
        // appearing the arms stay crossed at -70 and 70 until 0.5 s, while the root grows from
        // nothing, so it unfolds only when almost full size; with mixing, it would be seen before
        // it had grown. On dying the heart goes out at 1.4 s, just before the root swells and
        // vanishes.
        return BossFigures.Boss("Wickwraith", "boss-wickwraith",
        [
            Billows("idle"),
            Billows("move"),
            Clip.Once("appear", 1.2f)
                .Size("root", (0, 0), (0.7f, 1, Pace.Beyond))
                .Size("heart", (0, 3), (0.9f, 1))
                .Turn("arm.front", (0, -70), (0.5f, -70), (0.8f, 40), (1.2f, 0))
                .Turn("arm.back", (0, 70), (0.5f, 70), (0.8f, -40), (1.2f, 0))
                .MixedOver(0),
            Clip.Once("die", 2)
                .Straining("root", 1.4f)
                .Size("heart", (0, 1), (0.3f, 1.6f), (0.5f, 0.8f), (0.8f, 1.5f), (1.4f, 0))
                .Turn("arm.front", (0, 0), (0.3f, 56), (1.3f, -60))
                .Turn("arm.back", (0, 0), (0.3f, -56), (1.3f, 60))
                .Turn("head", (0, 0), (0.3f, -14), (1.3f, 18))
                .Size("root", (0, 1), (1.45f, 1), (1.55f, 1.15f, Pace.Brake), (1.66f, 0, Pace.Rush))
                .Event(1.5f, "burst"),
            Burst("pour", warning: 1.8f, seconds: 0.1f, clip => SignBeside(clip)
                .Turn("arm.front", Hold(1.8f, 0.1f, 62, -54))
                .Turn("arm.back", Hold(1.8f, 0.1f, -62, 54))
                .Up("torso", Hold(1.8f, 0.1f, 24, -40))
                .Size("crown", Hold(1.8f, 0.1f, 1.25f, 0.9f, rest: 1))
                .Turn("head", Hold(1.8f, 0.1f, -8, 12))
                .Straining("torso", 1.8f)),
            Burst("attack/combo_1", warning: 0.8f, seconds: 1, clip => SignBeside(clip)
                .Turn("arm.back", Hold(0.8f, 1, -70, 6))
                .Turn("arm.front", Hold(0.8f, 1, -20, -44))
                .Turn("torso", Hold(0.8f, 1, -10, 8))),
            bare,
            bare.Held("beam/loop", 0.3f, 0.4f).Turn("tail", (0, -5), (0.2f, 5)),
        ], [new Lag("tail", Swings: 2, Damping: 0.3f)]);
    }

    /// <summary>At its usual place the sign would leave the view at the top of the hover.</summary>
    private static Clip SignBeside(Clip clip) => clip.Up("warn", (0, -150)).Forth("warn", (0, 130));

    /// <summary>
    /// Shared by idle and move. Each track goes over and back within the 2 s cycle, but starts up
    /// to 0.3 s apart from the others, with the tail last, so the cloth seems to drift after the
    /// arms.
    /// </summary>
    private static Clip Billows(string name) => Clip.Cycle(name, 2)
        .Turn("arm.front", (0, -9), (1, 10))
        .Turn("arm.back", (0.15f, 9), (1.15f, -10))
        .Turn("tail", (0.3f, -7), (1.3f, 7))
        .Turn("torso", (0, -2), (1, 2))
        .Turn("crown", (0.2f, 3), (1.2f, -3))
        .Beat(2)
        .MixedOver(0.25f);

    /// <summary>A blow whose pose is held for as long as its burst lasts.</summary>
    private static Clip Burst(string name, float warning, float seconds, Func<Clip, Clip> pose) => pose(Clip.Once(name, warning + seconds + 0.35f)
        .Size("heart", Hold(warning, seconds, 1.3f, 1.1f, rest: 1))
        .Event(warning + EnemyClips.STRIKE * 1.5f, Attack)
        .MixedOver(0.15f)
        .Warned(warning));

    /// <summary>
    /// Takes the first four keys of an ordinary blow and replaces the rest, so the forward pose
    /// lasts until warning + seconds and then eases to rest in 0.35 s. Hold(1, 1.3f, 34, -14) keeps
    /// -14 up to 2.3 s and is at 0 by 2.65 s, the length Burst gives the clip; the 0.35 stands in
    /// both methods and must stay equal. Sizes have to pass rest: 1, as the default of 0 would
    /// shrink the part away. Blow must return at least four keys, or the slice throws.
    /// </summary>
    private static PoseKey[] Hold(float warning, float seconds, float back, float forward, float rest = 0) =>
        [.. EnemyClips.Blow(warning, back, forward, rest)[..4], (warning + seconds, forward), (warning + seconds + 0.35f, rest)];
}
