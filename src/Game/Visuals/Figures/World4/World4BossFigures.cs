/*
 * Builds three bosses as lists of clips handed to BossFigures.Boss, with lagging bones and named
 * spots on the root. AddTo registers the builders. Sprout and Wilt give all three their entrance
 * and death, and Blow is the base for strikes: it sets length, heart, trembling, attack event and
 * warning, and the callers chain their own bones onto it. Toll makes its own clip, since it
 * strikes three times after one warning. Helpers such as Dripping, Veil and Legs take a finished
 * clip, add tracks to it and hand it back, so they can wrap one another's results.
 */
using Engine;

namespace Game.Visuals;

/// <summary>The bosses of Sporemire. They grow out of the ground, and wilt when they die.</summary>
internal static class World4BossFigures
{
    /// <summary>
    /// Blow puts this event half a STRIKE after the warning, and Toll puts it at each swing.
    /// ClockworkClips.Attacks writes out the same text for the machines, so the two must stay
    /// equal.
    /// </summary>
    private const string Attack = "attack_tracking";
    /// <summary>
    /// The legs are the bones limb.1 to limb.6, hence the loops that count from 1. Legs splits them
    /// into halves, so the number should stay even and match the drawing.
    /// </summary>
    private const int WidowLegs = 6;

    public static void AddTo(FigureSet figures)
    {
        figures.Add("Inkbell", Inkbell);
        figures.Add("Veilwidow", Veilwidow);
        figures.Add("OldBolete", OldBolete);
    }

    /// <summary>Swings to fling its drops, wrings out ink, and slides down its stem to slam.</summary>
    private static Skeleton Inkbell() => BossFigures.Boss("Inkbell", "boss-inkbell",
    [
        Sprout(),
        Wilt(drop: 190),
        Dripping(Clip.Cycle("idle", 2).Turn("torso", (0, -3), (1, 3)).Up("torso", (0, 0), (0.5f, -6), (1, 0), (1.5f, -6)).Beat(2).MixedOver(0.2f)),
        Dripping(Clip.Cycle("move", 0.5f)
            .Up("root", (0, 0), (0.25f, 26, Pace.Brake), (0.49f, 0, Pace.Rush))
            .Up("torso", (0, -140), (0.25f, -124))
            .Tall("stem", (0, 0.5f))
            .Squash("torso", (0, 1.26f), (0.25f, 1.18f))
            .Turn("torso", (0, 6), (0.25f, -2))
            .Event(0.47f, "step")
            .MixedOver(0.2f)),
        Toll(),
        Blow("ink", 1)
            .Squash("torso", EnemyClips.Blow(1, 0.86f, 1.14f, rest: 1))
            .Turn("torso", EnemyClips.Blow(1, -12, 14))
            .Tall("drip.front", EnemyClips.Blow(1, 1.6f, 0.4f, rest: 1))
            .Tall("drip.back", EnemyClips.Blow(1, 1.9f, 0.3f, rest: 1)),
        Blow("attack/combo_1", 0.9f)
            .Up("torso", EnemyClips.Blow(0.9f, 70, -186))
            .Tall("stem", EnemyClips.Blow(0.9f, 1.3f, 0.3f, rest: 1))
            .Squash("torso", EnemyClips.Blow(0.9f, 0.94f, 1.16f, rest: 1))
            .Up("heart", EnemyClips.Blow(0.9f, 0, 110))
            .Tall("drip.front", EnemyClips.Blow(0.9f, 1.2f, 0.1f, rest: 1))
            .Tall("drip.back", EnemyClips.Blow(0.9f, 1.2f, 0.1f, rest: 1)),
    ], [new Lag("drip.front", Swings: 3, Damping: 0.3f), new Lag("drip.back", Swings: 3, Damping: 0.3f)],
    EnemyFigures.Spot("rim.front", "root", new(150, 0)), EnemyFigures.Spot("rim.back", "root", new(-150, 0)));

    /// <summary>One warning, then three swings, each flinging a drop.</summary>
    private static Clip Toll()
    {
        const float warning = 0.9f;
        const float pause = 0.55f;
        const int swings = 3;
        // The length leaves one pause after the last swing: 0.9 + 3 * 0.55 = 2.55 s, with swings
        // at 0.9, 1.45 and 2 s.
        Clip toll = Clip.Once("drops", warning + pause * swings).Warned(warning);
        // The torso first leans to 18 at 0.54 s, which has to come before the first key of the
        // loop, at 0.78 s.
        List<PoseKey> bell = [(0, 0), (warning * 0.6f, 18)];

        for (int i = 0; i < swings; i++)
        {
            float swing = warning + i * pause;
            // Three keys make one swing: held back at 22, through to -22 at the strike, and a
            // little further to -24. The first swing has them at 0.78, 0.9 and 1.02 s. They reach
            // 0.12 s to both sides, so a pause under 0.24 s would put the keys of neighbouring
            // swings out of order.
            bell.AddRange([(swing - 0.12f, 22), (swing, -22, Pace.Rush), (swing + 0.12f, -24)]);
            // The event shares its time with the -22 key, so the drop leaves as the bell whips
            // over. The result is dropped here and in the leg loops, which works because the clip
            // itself is changed.
            toll.Event(swing, Attack);
        }

        // The torso gets its keys in one go, after the loop has gathered them, and comes back to 0
        // at the very end. The heart is largest when the warning ends and shrinks through the
        // swings.
        return toll.Turn("torso", [.. bell, (toll.Duration, 0)]).Size("heart", (0, 1), (warning, 1.25f), (toll.Duration, 1));
    }

    /// <summary>
    /// Key times are shares of the cycle, so one helper fits both lengths: the front drip is
    /// longest at 1.4 s of the 2 s idle and at 0.35 s of the 0.5 s move. The back drip peaks at a
    /// fifth of the cycle, which keeps the two from stretching together.
    /// </summary>
    private static Clip Dripping(Clip cycle) => cycle
        .Tall("drip.front", (0, 0.75f), (cycle.Duration * 0.7f, 1.1f))
        .Tall("drip.back", (cycle.Duration * 0.2f, 1.15f), (cycle.Duration * 0.5f, 0.7f));

    /// <summary>Draws her veil before she sinks, lifts it to blow spores, and strikes with her front legs.</summary>
    private static Skeleton Veilwidow() => BossFigures.Boss("Veilwidow", "boss-veilwidow",
    [
        Sprout(),
        Legs(Wilt(drop: 70), side => [(0, 0), (0.3f, -14 * side), (1.2f, -26 * side)]),
        Skitter("idle", 2, 2).Up("torso", (0, 0), (1, -12)).Turn("cap", (0.2f, -2), (1.2f, 2)).Beat(2),
        Skitter("move", 0.4f, 8).Up("torso", (0, -30), (0.2f, -20)),
        Veil(Clip.Once("sink/start", 0.5f).Up("torso", (0, 0), (0.4f, 26)).Turn("cap", (0, 0), (0.4f, 12)).Warned(0.5f), (0, 0), (0.35f, -30)),
        Veil(Clip.Once("sink", 0.3f).Tall("root", (0, 1), (0.28f, 0.02f, Pace.Rush)).Wide("root", (0, 1), (0.28f, 0.5f)), (0, -30)),
        Clip.Once("rise", 0.35f).Tall("root", (0, 0.02f), (0.35f, 1, Pace.Beyond)).Wide("root", (0, 0.5f), (0.3f, 1)).MixedOver(0),
        Blow("attack/combo_1", 0.8f)
            .Turn("limb.6", EnemyClips.Blow(0.8f, -78, 4))
            .Turn("limb.5", EnemyClips.Blow(0.8f, -58, 2))
            .Turn("limb.4", EnemyClips.Blow(0.8f, -70, -30))
            .Forth("limb.4", EnemyClips.Blow(0.8f, 0, 20))
            .Turn("torso", EnemyClips.Blow(0.8f, -14, 16))
            .Turn("cap", EnemyClips.Blow(0.8f, -6, 8)),
        Veil(Blow("spores", 0.8f).Up("cap", EnemyClips.Blow(0.8f, -14, 34)).Squash("cap", EnemyClips.Blow(0.8f, 1.14f, 0.92f, rest: 1)), EnemyClips.Blow(0.8f, 40, 74)),
        Legs(Blow("summon", 1)
            .Up("torso", EnemyClips.Blow(1, 46, -44))
            .Squash("torso", EnemyClips.Blow(1, 1.16f, 0.92f, rest: 1)), side => EnemyClips.Blow(1, 7 * side, -9 * side)),
    ], [new Lag("veil.front", Swings: 2.5f, Damping: 0.25f), new Lag("veil.back", Swings: 2.5f, Damping: 0.25f)],
    EnemyFigures.Spot("claw", "root", new(240, 0)));

    /// <param name="open">Degrees by which the two halves swing outwards.</param>
    private static Clip Veil(Clip clip, params PoseKey[] open) => clip
        .Turn("veil.front", open)
        .Turn("veil.back", [.. open.Select(key => key with { Value = -key.Value })]);

    /// <param name="keys">The turns of a leg on the side behind her (-1) or in front (1).</param>
    private static Clip Legs(Clip clip, Func<int, PoseKey[]> keys)
    {
        // Legs 1 to 3 get -1 and legs 4 to 6 get 1. When she wilts, keys ending in -26 * side
        // therefore turn the first three to 26 and the others to -26, so the two sides move as
        // mirror images.
        for (int leg = 1; leg <= WidowLegs; leg++)
            clip.Turn($"limb.{leg}", keys(leg <= WidowLegs / 2 ? -1 : 1));
        return clip;
    }

    private static Clip Skitter(string name, float seconds, float swing)
    {
        Clip cycle = Clip.Cycle(name, seconds).MixedOver(0.2f);
        for (int leg = 1; leg <= WidowLegs; leg++)
        {
            // Even and odd legs start at opposite ends, so neighbours move against each other.
            float turn = leg % 2 == 0 ? swing : -swing;
            // At half time the leg has crossed over, and the cycle brings it back. In the move
            // clip, leg 2 goes from 8 to -8 at 0.2 s and is at 8 again at 0.4 s.
            cycle.Turn($"limb.{leg}", (0, turn), (seconds / 2, -turn));
        }

        return cycle;
    }

    /// <summary>Tips his cap to open the gate, leaps like the toad he is, and blows up his throat for the rings.</summary>
    private static Skeleton OldBolete() => BossFigures.Boss("OldBolete", "boss-bolete",
    [
        Sprout(),
        Wilt(drop: 10).Up("cap", (0, 0), (0.3f, 30), (0.9f, 10), (1.2f, -150, Pace.Rush)),
        BossClips.Idle(2.4f).Turn("cap", (0.3f, -1.5f), (1.5f, 1.5f)),
        BossClips.Move(),
        .. BossClips.Leap(),
        Blow("gate", 1)
            .Turn("cap", EnemyClips.Blow(1, 9, -24))
            .Up("cap", EnemyClips.Blow(1, -22, 44))
            .Turn("arm.back", EnemyClips.Blow(1, -60, -130))
            .Turn("head", EnemyClips.Blow(1, 6, -10)),
        Croak("attack/combo_1", 1.2f),
        Croak("attack/combo_2", 0.35f),
    ], [new Lag("cap", Swings: 4, Damping: 0.6f)],
    EnemyFigures.Spot("toes.front", "root", new(150, 0)), EnemyFigures.Spot("toes.back", "root", new(-150, 0)));

    /// <summary>
    /// Both croaks share the same poses and differ in time: 1.2 s of warning for combo_1, 0.35 s
    /// for combo_2. Every key depends on the warning, so the short one is the same motion, hurried.
    /// The swell of 1.7 replaces the 1.25 that Blow uses by default, so the heart grows far more
    /// than in the gate clip.
    /// </summary>
    private static Clip Croak(string name, float warning) => Blow(name, warning, swell: 1.7f)
        .Squash("torso", EnemyClips.Blow(warning, 1.14f, 0.92f, rest: 1))
        .Up("cap", EnemyClips.Blow(warning, -26, 60))
        .Up("head", EnemyClips.Blow(warning, 14, 0));

    /// <summary>What all blows share: the sign, the swelling weak spot, the trembling and the event.</summary>
    private static Clip Blow(string name, float warning, float swell = 1.25f) => Clip.Once(name, EnemyClips.EndOf(warning))
        .Size("heart", EnemyClips.Blow(warning, swell, 0.92f, rest: 1))
        .Straining("torso", warning)
        .Event(warning + EnemyClips.STRIKE / 2, Attack)
        .MixedOver(0.12f)
        .Warned(warning);

    /// <summary>
    /// Height and width work against each other once the body shoots up: 1.16 tall with 0.86 wide
    /// at 0.6 s, then 0.94 with 1.06, then 1 and 1. The small dip at 0.35 s comes just before that
    /// push, and the land event at 0.4 s falls at its beginning. Mixing is 0 because the root
    /// starts at size 0, and blending in from another pose would show a body before it has grown.
    /// </summary>
    private static Clip Sprout() => Clip.Once("appear", 1.1f)
        .Tall("root", (0, 0), (0.2f, 0.14f), (0.35f, 0.1f), (0.6f, 1.16f, Pace.Brake), (0.8f, 0.94f), (1, 1))
        .Wide("root", (0, 0), (0.2f, 0.6f), (0.35f, 0.7f), (0.6f, 0.86f), (0.8f, 1.06f), (1, 1))
        .Event(0.4f, "land")
        .MixedOver(0);

    /// <param name="drop">How far the body sinks.</param>
    private static Clip Wilt(float drop) => Clip.Once("die", 2)
        .Straining("root", 1)
        .Turn("torso", (0, 0), (0.25f, -10), (0.9f, 5), (1.3f, 10))
        .Up("torso", (0, 0), (0.9f, -6), (1.2f, -drop, Pace.Rush))
        .Size("root", (0, 1), (1.45f, 1), (1.55f, 1.15f, Pace.Brake), (1.66f, 0, Pace.Rush))
        .Event(1.2f, "land")
        .Event(1.5f, "burst")
        .MixedOver(0.05f);
}
