/*
 * Builds three bosses from clips that combine bone tracks with the wheel, rattle and kick helpers
 * of ClockworkClips. Register files the builders in BossFigures.All. Chime, Spout and Spiral
 * derive their shots, kicks and length from a few times, so picture and attack events can't drift
 * apart. Clips that follow one another must agree where they meet: Orrerix ends vanish with his
 * torso at size 0, and fan starts from 0 without mixing. Wheels that end a clip on whole turns are
 * set back to 0, which can't be seen.
 */
using Engine;
using static Game.Visuals.ClockworkClips;

namespace Game.Visuals;

/// <summary>The bosses of the Cogwork Vaults: a clock, a boiler and an orrery.</summary>
internal static class World5BossFigures
{
    public static void Register()
    {
        BossFigures.All.Add("Pendulord", Pendulord);
        BossFigures.All.Add("BaronBoiler", BaronBoiler);
        BossFigures.All.Add("Orrerix", Orrerix);
    }

    /// <summary>His pendulum swings on the beat of the vaults, and stops while he aims.</summary>
    private static Skeleton Pendulord()
    {
        // Kept in a variable because the loop clip is made from it too. The hands arrive at 0.4 s,
        // and the event follows at 0.45 s, when he already points.
        Clip aim = Clip.Once("laser/start", 0.5f)
            .Turn("hand.long", (0, 0), (0.4f, -90, Pace.Beyond))
            .Turn("hand.short", (0, 0), (0.4f, 90, Pace.Beyond))
            .Turn("arm.front", (0, 0), (0.4f, 30))
            .Turn("arm.back", (0, 0), (0.4f, -30))
            .Size("head", (0, 1), (0.4f, 1.08f))
            .Event(0.45f, "attack_tracking");

        // The laser loop holds the pose that aim has at its end and adds a heart that throbs every
        // 0.2 s. In the column clip the hammer's rattle stops at 0.49 s, just short of the 0.5 s
        // cycle, so it is at rest when the cycle starts again.
        return BossFigures.Boss("Pendulord", "boss-pendulord",
        [
            Ticking("idle"),
            Ticking("move"),
            aim,
            aim.Held("laser/loop", aim.Duration, 0.2f).Size("heart", (0, 1.15f), (0.1f, 1.3f)),
            Chime(),
            Clip.Cycle("column", 0.5f)
                .Turn("pendulum", (0, -48), (0.25f, 48))
                .Turn("arm.front", (0, 104), (0.25f, 116))
                .Turn("arm.back", (0, -116), (0.25f, -104))
                .Turn("hammer", Rattle(0, 0.49f, 0.1f, -30, 30))
                .MixedOver(0.3f),
            .. BossClips.Leap(),
        ], [new Lag("arm.front", Swings: 2.5f, Damping: 0.3f), new Lag("arm.back", Swings: 2.5f, Damping: 0.3f)]);

        // One tick per second. The hands stand still until 0.9 s, jump 10 degrees by 1 s, stand
        // until 1.9 s and jump back as the cycle closes. The pendulum turns round at 0 and 1 s,
        // together with the jumps.
        static Clip Ticking(string name) => Clip.Cycle(name, 2)
            .Turn("pendulum", (0, -26), (1, 26))
            .Turn("torso", (0, 1.5f), (1, -1.5f))
            .Turn("head", (0.1f, -3), (1.1f, 3))
            .Turn("hand.long", (0, 0), (0.9f, 0), (1, -10, Pace.Beyond), (1.9f, -10))
            .Turn("hand.short", (0, 0), (0.9f, 0), (1, 10, Pace.Beyond), (1.9f, 10))
            .Beat(2)
            .MixedOver(0.2f);
    }

    /// <summary>His alarm rings, then the long hand goes once round the dial with a shot at each hour.</summary>
    private static Clip Chime()
    {
        const float warning = 1;
        const float hour = 0.1f;
        // Twelve shots have eleven gaps between them, so the last one falls at 1 + 11 * 0.1 = 2.1
        // s.
        const float midnight = warning + 11 * hour;
        // The long hand covers 360 degrees from 0.9 to 2.1 s, which is 30 for each 0.1 s. The
        // shots therefore find it at -60, -30 and so on up to 270. It runs on to 360 and is set to
        // 0 a thousandth of a second later: the same picture, but the next clip doesn't have to
        // wind it back a full turn.
        return Clip.Once("attack/combo_1", midnight + 0.3f)
            .Turn("hammer", Rattle(0, midnight, 0.1f, -40, 40))
            .Turn("bell.front", Rattle(0, midnight, 0.1f, 6, -8))
            .Turn("bell.back", Rattle(0, midnight, 0.1f, 8, -6))
            .Turn("hand.long", (0, 0), (warning - hour, -90), (midnight, 270, Pace.Even), (midnight + 0.25f, 360), (midnight + 0.251f, 0, Pace.Even))
            .Size("head", (0, 1), (warning, 1.12f), (midnight, 1.12f), (midnight + 0.3f, 1))
            .Turn("pendulum", Rattle(0, midnight, 0.5f, -36, 36))
            .Straining("torso", warning)
            .Attacks(Enumerable.Range(0, 12).Select(index => warning + index * hour))
            .Warned(warning);
    }

    /// <summary>Baron Boiler swells and whistles before he spouts; before a run he pulls in his hat and spins his wheels.</summary>
    private static Skeleton BaronBoiler() => BossFigures.Boss("BaronBoiler", "boss-boiler",
    [
        BossClips.Idle(1).Up("hat", (0, 0), (0.15f, 7), (0.4f, 0)).Turn("whistle", (0, -2), (0.5f, 2)),
        Ducked(Clip.Cycle("move", 0.4f), from: 0)
            .Spin("wheel.big", 240)
            .Spin("wheel.small", 480)
            .Up("root", (0, 0), (0.1f, 4), (0.2f, 0), (0.3f, 4))
            .Turn("arm.front", (0, 30), (0.2f, 60))
            .Show("steam", (0, "steam"))
            .Size("steam", (0, 0.7f), (0.2f, 1.2f))
            .Event(0.1f, "step"),
        Ducked(Clip.Once("stoke", 1.2f), from: 0.6f)
            .Turn("wheel.big", (0, 0), (1.2f, 720, Pace.Rush))
            .Turn("wheel.small", (0, 0), (1.2f, 1080, Pace.Rush))
            .Forth("root", (0, 0), (0.9f, -26), (1.2f, 0, Pace.Rush))
            .Size("heart", (0, 1), (1, 1.3f))
            .Straining("torso", 1.2f)
            .Event(0.6f, "step")
            .Event(0.9f, "step")
            .Warned(1.2f),
        Spout([1, 1.6f, 2.2f]),
        Clip.Once("spout/running", 3).Wide("hat", Kicks([0.4f, 2.6f], 3, 1.3f, 0.8f, rest: 1)).Attacks([0.4f, 2.6f]),
    ], [new Lag("hat", Swings: 4, Damping: 0.5f), new Lag("arm.front", Swings: 4, Damping: 0.6f)]);

    /// <param name="from">The second from which he is at his lowest.</param>
    private static Clip Ducked(Clip clip, float from)
    {
        // With from at 0 there is a single key, which holds the pose through the whole move cycle.
        // Otherwise he sinks from rest to the value, as in stoke, where he is down at 0.6 s.
        // Without the split, two keys would share time 0.
        PoseKey[] To(float value, float rest = 0) => from == 0 ? [(0, value)] : [(0, rest), (from, value)];
        // Scales pass a rest of 1, while shifts and turns keep the default of 0. In stoke the
        // torso sinks from 0 to -30 while the hat shrinks from 1 to 0.4 of its height.
        return clip.Up("torso", To(-30)).Squash("torso", To(1.16f, 1)).Tall("hat", To(0.4f, 1)).Turn("whistle", To(-40)).Turn("arm.back", To(24));
    }

    /// <summary>
    /// The times must be rising and not empty, since the first and last are read. The first must
    /// lie after 0.1 s, where the steam's keys begin, and the gaps must exceed the 0.08 s that
    /// Kicks needs to tense.
    /// </summary>
    private static Clip Spout(float[] fountains)
    {
        // Leaves 0.4 s to settle: the last fountain at 2.2 s gives an end at 2.6 s.
        float end = fountains[^1] + 0.4f;
        // Whistle, steam and trembling build up to the first fountain and stop there, so there is
        // one warning for all three. Torso, hat and arm kick at every fountain, for example from
        // 1.12 at 0.92 s to 0.92 at 1 s for the torso.
        return Clip.Once("attack/combo_1", end)
            .Squash("torso", Kicks(fountains, end, 1.12f, 0.92f, rest: 1))
            .Squash("hat", Kicks(fountains, end, 1.25f, 0.82f, rest: 1))
            .Turn("whistle", Rattle(0, fountains[0], 0.1f, -7, 7))
            .Show("steam", (0.1f, "steam"), (fountains[0], ""))
            .Size("steam", (0.1f, 0.3f), (fountains[0], 1.4f))
            .Turn("arm.back", Kicks(fountains, end, 10, -36))
            .Straining("torso", fountains[0])
            .Attacks(fountains)
            .Warned(fountains[0]);
    }

    /// <summary>His rings wind up before they let the planets go, and fold him away when he vanishes.</summary>
    private static Skeleton Orrerix() => BossFigures.Boss("Orrerix", "boss-orrerix",
    [
        Hovering("idle"),
        Hovering("move"),
        Clip.Once("appear", 1.1f)
            .Size("torso", (0, 0), (0.6f, 1, Pace.Beyond))
            .Turn("ring.1", (0, -360), (1, 0, Pace.Brake))
            .Turn("ring.2", (0, 360), (1, 0, Pace.Brake))
            .MixedOver(0),
        Clip.Once("die", 2)
            .Forth("torso", Rattle(0, 1.4f, 0.16f, -8, 8))
            .Turn("ring.1", (0, 0), (1.5f, 700, Pace.Rush))
            .Turn("ring.2", (0, 0), (1.5f, -700, Pace.Rush))
            .Size("ring.outer", (0, 1), (1.5f, 1.4f, Pace.Rush))
            .Size("torso", (0, 1), (1.45f, 0.85f), (1.55f, 1.15f, Pace.Brake), (1.66f, 0, Pace.Rush))
            .Event(1.5f, "burst")
            .MixedOver(0.05f),
        Spiral("attack/combo_1", [1]),
        Spiral("spiral/three", [1.2f, 2.2f, 3.2f]),
        Clip.Once("vanish", 0.5f)
            .Size("torso", (0, 1), (0.15f, 1.1f), (0.5f, 0, Pace.Rush))
            .Turn("torso", (0, 0), (0.5f, 160, Pace.Rush)),
        Clip.Once("fan", 1.7f)
            .Size("torso", (0, 0), (0.35f, 1, Pace.Beyond))
            .Turn("torso", (0, -160), (0.35f, 0, Pace.Brake), (1.12f, -12), (1.2f, 10, Pace.Rush), (1.7f, 0))
            .Size("heart", (0.35f, 1), (1.12f, 1.6f), (1.2f, 0.9f, Pace.Rush), (1.7f, 1))
            .Turn("ring.1", (0.35f, 0), (1.1f, -20), (1.7f, 0))
            .Turn("ring.2", (0.35f, 0), (1.1f, 24), (1.7f, 0))
            .Attacks([1.2f])
            .Warned(1.2f)
            .MixedOver(0),
    ], []);

    /// <summary>
    /// The second ring swings a quarter of the cycle apart from the first, so the two don't turn
    /// round together. The torso bobs twice in the 4 s. The outer ring turns by 120 degrees, so its
    /// drawing has to look the same after a third of a turn.
    /// </summary>
    private static Clip Hovering(string name) => Clip.Cycle(name, 4)
        .Up("torso", (0, -10), (1, 10), (2, -10), (3, 10))
        .Turn("ring.1", (0, -12), (2, 12))
        .Turn("ring.2", (1, 12), (3, -12))
        .Spin("ring.outer", 120)
        .Beat(4)
        .MixedOver(0.3f);

    /// <summary>
    /// Needs at least one volley, in rising order and with the first later than 0.1 s, because the
    /// rings wind back until 0.1 s before it.
    /// </summary>
    private static Clip Spiral(string name, float[] volleys)
    {
        float end = volleys[^1] + 0.6f;
        // One full turn per volley: 360 for one, 1080 for three. Whole turns are what let Wound
        // set the rings back to 0 unseen.
        float turns = 360 * volleys.Length;
        // With one volley at 1 s, the ring winds back to -50 at 0.9 s, runs to 360 at 1.59 s and
        // is set to 0 at 1.591 s. A direction of -1 mirrors all of it for the second ring.
        PoseKey[] Wound(float direction) => [(0, 0), (volleys[0] - 0.1f, -50 * direction), (end - 0.01f, turns * direction, Pace.Brake), (end - 0.009f, 0, Pace.Even)];

        return Clip.Once(name, end)
            .Turn("ring.1", Wound(1))
            .Turn("ring.2", Wound(-1))
            .Size("ring.outer", Kicks(volleys, end, 0.84f, 1.18f, rest: 1))
            .Size("heart", Kicks(volleys, end, 1.25f, 0.95f, rest: 1))
            .Straining("torso", volleys[0])
            .Attacks(volleys)
            .Warned(volleys[0])
            .MixedOver(0.2f);
    }
}
