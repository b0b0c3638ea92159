/*
 * Describes three bosses as skeletons and adds their factory methods to BossFigures.All. Strokes
 * builds attacks with one or more evenly timed blows, while Gait, Parted and Mortar each turn a
 * few numbers into related clips. Several moves are split into a start, a repeating middle and an
 * end. Where the later piece is mixed over no time, its first keys must take up the pose the
 * earlier one leaves, or the figure would visibly jump.
 */
using Engine;

namespace Game.Visuals;

/// <summary>The bosses of the third world.</summary>
internal static class World3BossFigures
{
    private const string Attack = "attack_tracking";

    public static void Register()
    {
        // The landing is not blended, so torso and head start at 30 and the hat at 36, close to
        // the gap of 36 held while falling. They then drop one after another, at 0.08, 0.13 and
        // 0.2, and the attack event at 0 makes the blow coincide with touching the ground.
        BossFigures.All.Add("Snowstack", Snowstack);
        // The charge has three pieces that meet at a head turn of 62 and a height of -50. The
        // running and ending pieces are mixed over no time, so those numbers must change in all
        // three together. The attack event at 0 of the ending marks the impact.
        BossFigures.All.Add("Tollhorn", Tollhorn);
        BossFigures.All.Add("Rimejaw", Rimejaw);
    }

    /// <summary>Its balls part in the air and thud together on the ground.</summary>
    private static Skeleton Snowstack() => BossFigures.Boss("Snowstack", "boss-snowstack",
    [
        BossClips.Idle().Turn("base", (0, -2), (1, 2)).Turn("torso", (0.2f, 4), (1.2f, -4)).Turn("scarf", (0, -8), (1, 8)),
        Clip.Cycle("move", 0.9f).Turn("base", (0, -6), (0.45f, 6)).Turn("torso", (0.1f, 6), (0.55f, -6)),
        Clip.Once("jump/start", 0.8f)
            .Squash("root", (0, 1), (0.55f, 1.18f), (0.72f, 1.2f), (0.8f, 0.9f, Pace.Rush))
            .Up("torso", (0, 0), (0.6f, -22), (0.8f, 0))
            .Up("head", (0, 0), (0.6f, -18), (0.8f, 0))
            .Turn("arm.front", (0, 0), (0.6f, -40), (0.8f, 20))
            .Turn("arm.back", (0, 0), (0.6f, 40), (0.8f, -20))
            .Warned(0.75f),
        Parted("jump/highest", gap: 8, arms: -24),
        Parted("jump/down", gap: 36, arms: 44),
        Clip.Once("jump/grounding", 0.26f)
            .Squash("root", (0, 1.16f), (0.1f, 1.24f), (0.26f, 1))
            .Up("torso", (0, 30), (0.08f, -20, Pace.Rush), (0.26f, 0))
            .Up("head", (0, 30), (0.13f, -16, Pace.Rush), (0.26f, 0))
            .Up("hat", (0, 36), (0.2f, 0, Pace.Rush))
            .Event(0, Attack)
            .MixedOver(0),
        Strokes("attack/combo_1", warning: 1, pause: 1, count: 3, ("arm.back", -70, 66), ("arm.front", -30, 30), ("torso", -14, 20), ("head", -8, 10), ("base", -4, 7)),
        FallingApart(),
    ], [new Lag("scarf", Swings: 3, Damping: 0.2f), new Lag("hat", Swings: 4, Damping: 0.4f)]);

    /// <summary>
    /// The gap has one key and so stays constant, while the arms flutter by 8 within each 0.4
    /// cycle. The back arm gets the negated angle. Mixing over 0.2 lets the gap widen gradually
    /// from 8 to 36 when the fall begins.
    /// </summary>
    private static Clip Parted(string name, float gap, float arms) => Clip.Cycle(name, 0.4f)
        .Up("torso", (0, gap))
        .Up("head", (0, gap))
        .Up("hat", (0, gap))
        .Turn("arm.front", (0, arms), (0.2f, arms + 8))
        .Turn("arm.back", (0, -arms), (0.2f, -arms - 8))
        .MixedOver(0.2f);

    /// <summary>Over at once, because the three balls take its place.</summary>
    private static Clip FallingApart() => Clip.Once("die", 0.5f)
        .Up("torso", (0, 0), (0.14f, 50, Pace.Brake))
        .Up("head", (0, 0), (0.14f, 50, Pace.Brake))
        .Up("hat", (0, 0), (0.14f, 80, Pace.Brake))
        .Size("root", (0, 1), (0.12f, 1.1f), (0.22f, 0, Pace.Rush))
        .Event(0.1f, "land")
        .MixedOver(0);

    /// <summary>His forelegs are the "arms" of the clips that all bosses share.</summary>
    private static Skeleton Tollhorn() => BossFigures.Boss("Tollhorn", "boss-tollhorn",
    [
        BossClips.Idle().Turn("bell", (0.2f, -6), (1.2f, 6)).Turn("tail", (0, -8), (1, 8)),
        BossClips.Appear(raise: 20),
        Gait("move", 0.8f, swing: 14),
        Strokes("attack/combo_1", warning: 1, pause: 0.8f, count: 1, ("head", -20, 16), ("bell", 46, -52), ("torso", -5, 3)),
        Strokes("peal", warning: 1.2f, pause: 1.2f, count: 3, ("head", -26, 18), ("bell", 56, -60), ("torso", -13, 3), ("arm.front", -40, 0), ("arm.back", -30, 0)),
        Clip.Once("butt/start", 1)
            .Turn("head", (0, 0), (0.2f, -10), (0.7f, 58), (1, 62))
            .Up("head", (0.2f, 0), (0.7f, -50))
            .Forth("root", (0, 0), (0.9f, -34), (1, -20))
            .Turn("arm.front", (0, 0), (0.2f, -30), (0.35f, 34, Pace.Rush), (0.55f, -30), (0.7f, 34, Pace.Rush), (1, 0))
            .Event(0.35f, "step")
            .Event(0.7f, "step")
            .Warned(1),
        Gait("butt", 0.32f, swing: 40).Turn("head", (0, 62), (0.16f, 58)).Up("head", (0, -50)).Turn("bell", (0, 20), (0.16f, -30)).MixedOver(0),
        Clip.Once("butt/end", 0.9f)
            .Forth("root", (0, 0), (0.2f, -46, Pace.Brake), (0.9f, 0))
            .Turn("head", (0, 62), (0.25f, -14), (0.45f, 12), (0.65f, -7), (0.9f, 0))
            .Up("head", (0, -50), (0.25f, 0))
            .Turn("bell", (0, -60), (0.25f, 50), (0.5f, -30), (0.7f, 16), (0.9f, 0))
            .Event(0, Attack)
            .MixedOver(0),
    ], [new Lag("bell", Swings: 2, Damping: 0.2f), new Lag("tail", Swings: 4, Damping: 0.2f)]);

    /// <summary>
    /// Front limbs take the full swing and back limbs 0.6 to 0.8 of it, so the pairs don't look
    /// copied. A swing of 14 moves the front arm between -14 and 14 and lifts the root by 14 * 0.3
    /// = 4.2. The root is lowest at half the stride, which is where the step sounds.
    /// </summary>
    private static Clip Gait(string name, float stride, float swing)
    {
        float half = stride / 2;
        return Clip.Cycle(name, stride)
            .Turn("arm.front", (0, -swing), (half, swing))
            .Turn("arm.back", (0, -swing * 0.6f), (half, swing * 0.8f))
            .Turn("leg.front", (0, swing), (half, -swing))
            .Turn("leg.back", (0, swing * 0.6f), (half, -swing * 0.8f))
            .Turn("torso", (0, -2), (half, 2))
            .Up("root", (0, swing * 0.3f), (half, 0))
            .Event(half, "step");
    }

    /// <summary>
    /// The mortar rises in ratchet steps, slipping back by 1 after each of the first two: 5, 4, 10,
    /// 9, 14. The firing clips have no keys for its turn or height, so they leave the raised pose
    /// alone.
    /// </summary>
    private static Skeleton Rimejaw() => BossFigures.Boss("Rimejaw", "boss-rimejaw",
    [
        BossClips.Idle(2.4f).Turn("tail", (0, -6), (1.2f, 8)).Turn("mortar", (0.2f, -2), (1.4f, 2)),
        Clip.Cycle("move", 0.7f)
            .Squash("torso", (0, 1.07f), (0.35f, 0.94f))
            .Turn("head", (0.06f, 6), (0.41f, -5))
            .Turn("arm.front", (0, 16), (0.35f, -22))
            .Turn("tail", (0, -10), (0.35f, 18))
            .Event(0.68f, "step"),
        BossClips.Appear(raise: 14),
        Sneeze(),
        Clip.Once("mortar/start", 0.6f)
            .Turn("mortar", (0, 0), (0.15f, 5), (0.2f, 4), (0.35f, 10), (0.4f, 9), (0.55f, 14))
            .Up("mortar", (0, 0), (0.55f, 26))
            .Turn("head", (0, 0), (0.5f, 12))
            .Up("head", (0, 0), (0.5f, -24))
            .Warned(0.6f),
        Mortar("mortar", blow: 0.2f),
        Mortar("mortar/kick", blow: 0.02f),
    ], [new Lag("tail", Swings: 3, Damping: 0.3f)]);

    /// <summary>Rears up for breath, then throws his head to the ground.</summary>
    private static Clip Sneeze()
    {
        // Swings, strain, event and length all use this one value, so the sneeze can be made
        // slower or faster here without losing its timing.
        const float warning = 1.2f;
        return Clip.Once("attack/combo_1", EnemyClips.EndOf(warning))
            .Turn("head", EnemyClips.Blow(warning, -30, 12))
            .Up("head", EnemyClips.Blow(warning, 24, -34))
            .Size("head", EnemyClips.Blow(warning, 1.14f, 1, rest: 1))
            .Turn("torso", EnemyClips.Blow(warning, -7, 3))
            .Squash("torso", EnemyClips.Blow(warning, 0.92f, 1.1f, rest: 1))
            .Turn("tail", EnemyClips.Blow(warning, -16, 30))
            .Turn("arm.front", EnemyClips.Blow(warning, -34, 6))
            .Straining("head", warning)
            .Event(warning + EnemyClips.STRIKE / 2, Attack)
            .Soft(0.1f, 0.15f)
            .Warned(warning);
    }

    /// <summary>
    /// Recoil around a shot at blow, with 0.36 seconds after it to hold the last keys at blow +
    /// 0.34. The resting keys of torso and tail at blow keep them still until the shot; without
    /// them both would start to drift from 0. A blow of 0.2 swells the mortar first, while 0.02
    /// kicks almost at once.
    /// </summary>
    private static Clip Mortar(string name, float blow) => Clip.Once(name, blow + 0.36f)
        .Squash("mortar", (0, 1), (blow, 1.2f), (blow + 0.05f, 0.86f, Pace.Rush), (blow + 0.3f, 1))
        .Squash("torso", (0, 1), (blow, 1), (blow + 0.08f, 1.07f, Pace.Brake), (blow + 0.34f, 1))
        .Turn("tail", (0, 0), (blow, 0), (blow + 0.1f, 20), (blow + 0.34f, 0))
        .Event(blow, Attack)
        .Added()
        .MixedOver(0);

    /// <summary>One warning, then blows on an even beat. Each bone turns slowly back and fast forward.</summary>
    private static Clip Strokes(string name, float warning, float pause, int count, params (string Bone, float Back, float Forward)[] swings)
    {
        // Leaves 0.7 seconds after the last blow for the recovery: three blows with a warning and
        // a pause of 1.2 last 1.2 + 2.4 + 0.7 = 4.3.
        Clip clip = Clip.Once(name, warning + (count - 1) * pause + 0.7f).Warned(warning);
        // Worked out once for both the swings and the events, so that they cannot drift apart. The
        // same example gives blows at 1.2, 2.4 and 3.6.
        float[] blows = [.. Enumerable.Range(0, count).Select(i => warning + i * pause)];

        foreach ((string bone, float back, float forward) in swings)
        {
            List<PoseKey> keys = [(0, 0)];
            // Nearly back 0.3 before the blow, fully back 0.08 before, forward at the blow and
            // easing off 0.2 after. Keys stay in order only if the warning is longer than 0.3 and,
            // with several blows, the pause is longer than 0.5.
            foreach (float blow in blows)
                keys.AddRange([(blow - 0.3f, back * 0.9f), (blow - 0.08f, back), (blow, forward, Pace.Rush), (blow + 0.2f, forward * 0.8f)]);
            // The closing key brings the bone back to rest over the 0.5 seconds left after the
            // last swing.
            clip.Turn(bone, [.. keys, (clip.Duration, 0)]);
        }

        foreach (float blow in blows)
            clip.Event(blow, Attack);
        return clip;
    }
}
