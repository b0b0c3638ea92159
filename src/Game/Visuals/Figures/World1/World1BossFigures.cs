/*
 * Builds the skeletons and clips of three bosses and the small Bulbling, and enters their builders
 * by name in BossFigures.All through Register, which must run before a lookup. Most clips come
 * from BossClips and gain tracks for the parts of one drawing; Strum, Whirl, Throw and Offer make
 * the special ones. Clips played in a row share their poses: "summon/start" leaves the front arm
 * at -36 degrees, where "summon" begins, so a changed end value must be changed in its successor
 * too.
 */
using System.Numerics;
using Engine;
using static Game.Visuals.BossFigures;

namespace Game.Visuals;

/// <summary>The bosses of the first world, and the child of one of them.</summary>
internal static class World1BossFigures
{
    public static void Register()
    {
        BossFigures.All.Add("Elderknot", Elderknot);
        BossFigures.All.Add("Tuberosa", Tuberosa);
        BossFigures.All.Add("Pyrelotus", Pyrelotus);
        // The child sits in the boss set too, unlike the tower's minions, which go to
        // EnemyFigures.All.
        BossFigures.All.Add("Bulbling", Bulbling);
    }

    /// <summary>Leaps, strums the strings between his antlers, and fires a beam from his heart.</summary>
    private static Skeleton Elderknot() => Boss("Elderknot", "boss-elderknot",
    [
        BossClips.Idle(),
        BossClips.Move(),
        BossClips.Slam("attack/combo_1", 0.8f),
        BossClips.Throw("attack/combo_2", 0.9f),
        .. BossClips.Leap(),
        Strum(),
        .. BossClips.Channel("laser", Clip.Once("laser/start", 1.8f)
            .Turn("arm.front", (0, 0), (0.5f, 44), (1.8f, 52))
            .Turn("arm.back", (0, 0), (0.5f, -44), (1.8f, -52))
            .Turn("torso", (0, 0), (0.5f, -5), (1.8f, -7))
            .Size("heart", (0, 1), (0.4f, 1.12f), (0.6f, 1.04f), (0.9f, 1.2f), (1.1f, 1.1f), (1.4f, 1.3f), (1.8f, 1.34f))
            .Event(1.7f, "attack_tracking")
            .Warned(1.7f)),
    ], [new Lag("arm.front", Swings: 4, Damping: 0.6f), new Lag("arm.back", Swings: 4, Damping: 0.6f)],
    [EnemyFigures.Spot("fist.front", "arm.front", new(-178, 74)), EnemyFigures.Spot("fist.back", "arm.back", new(176, 74))]);

    /// <summary>One warning, then three strokes over the strings, each sending a ring.</summary>
    private static Clip Strum()
    {
        const float warning = 1;
        // Must stay above 0.5 s: the strings go back to rest 0.5 s after a stroke, and the keys of
        // the next stroke have to come later than that.
        const float pause = 0.8f;
        const int strokes = 3;
        // The arm is up by 0.9 s, shortly before the first stroke. The fixed key at 0.7 s needs a
        // warning longer than 0.8 s to keep the times rising.
        List<PoseKey> hand = [(0, 0), (0.7f, 166), (warning - 0.1f, 172)];
        List<PoseKey> head = [(0, 0), (warning - 0.1f, -8)];
        List<(float, string)> strings = [];
        // Lasts 1 + 0.8 * 3 = 3.4 s. It is created before the loop because the loop puts its
        // events straight on it.
        Clip strum = Clip.Once("strum", warning + pause * strokes);

        for (int i = 0; i < strokes; i++)
        {
            // The strokes fall at 1, 1.8 and 2.6 s.
            float stroke = warning + i * pause;
            // Strikes to 206, settles at 202 and is back at 172 just 0.12 s before the next
            // stroke, so the next strike is again a fast one. The last stroke has no successor and
            // drops to 30 at 3.28 s, on the way to the closing 0.
            hand.AddRange([(stroke, 206, Pace.Rush), (stroke + 0.25f, 202), (stroke + pause - 0.12f, i < strokes - 1 ? 172 : 30)]);
            head.AddRange([(stroke, 7, Pace.Rush), (stroke + 0.3f, 3), (stroke + pause - 0.12f, i < strokes - 1 ? -8 : 0)]);
            strings.AddRange([(stroke, "strings.strum"), (stroke + 0.5f, "strings")]);
            // The result is not used, so this relies on Event changing the clip itself.
            strum.Event(stroke, "attack_tracking");
        }

        // The collected keys go in as whole tracks, each closed by a 0 at the end of the clip so
        // the pose finishes at rest. The back arm's key at 2.8 s is fixed and has to stay below
        // the duration if strokes or pause change.
        return strum
            .Turn("arm.front", [.. hand, (strum.Duration, 0)])
            .Turn("head", [.. head, (strum.Duration, 0)])
            .Turn("arm.back", (0, 0), (0.6f, -24), (2.8f, -18), (strum.Duration, 0))
            .Turn("torso", (0, 0), (0.8f, -4), (warning, 3, Pace.Rush), (strum.Duration, 0))
            .Show("strings", [.. strings])
            .Warned(warning);
    }

    /// <summary>A dancer: stamps, lifts out her child, whirls her fans.</summary>
    private static Skeleton Tuberosa() => Boss("Tuberosa", "boss-tuberosa",
    [
        BossClips.Idle(1.6f)
            .Turn("torso", (0, -3), (0.8f, 3))
            .Turn("arm.front", (0.1f, -6), (0.9f, 8))
            .Turn("arm.back", (0.1f, -8), (0.9f, 6))
            .Turn("crown", (0.15f, 3), (0.95f, -3)),
        BossClips.Move(0.8f),
        BossClips.Appear(raise: 18),
        BossClips.Slam("attack/combo_1", 1, raise: 26, down: -64)
            .Up("leg.front", EnemyClips.Blow(1, 74, 0))
            .Forth("leg.front", EnemyClips.Blow(1, -16, 6))
            .Turn("leg.front", EnemyClips.Blow(1, 16, 0)),
        .. BossClips.Channel("summon", Clip.Once("summon/start", 0.8f)
            .Turn("arm.front", (0, 0), (0.6f, -34), (0.8f, -36))
            .Turn("arm.back", (0, 0), (0.6f, 34), (0.8f, 36))
            .Turn("head", (0, 0), (0.6f, 12))
            .Squash("torso", (0, 1), (0.8f, 1.07f))),
        Clip.Once("summon", 1.2f)
            .Turn("arm.front", (0, -36), (0.3f, 26, Pace.Beyond), (0.8f, 20), (1.2f, 0))
            .Turn("arm.back", (0, 36), (0.3f, -26, Pace.Beyond), (0.8f, -20), (1.2f, 0))
            .Turn("head", (0, 12), (0.25f, -14), (0.8f, -8), (1.2f, 0))
            .Squash("torso", (0, 1.07f), (0.2f, 0.94f, Pace.Rush), (0.5f, 1))
            .Show("heart", (0.2f, "heart.empty"))
            .Event(0.2f, "attack_tracking"),
        Clip.Once("spin/start", 1)
            .Turn("arm.front", (0, 0), (0.8f, -40), (1, -42))
            .Turn("arm.back", (0, 0), (0.8f, 40), (1, 42))
            .Turn("torso", (0, 0), (0.8f, -9), (1, -10))
            .Squash("torso", (0, 1), (0.8f, 1.08f))
            .Warned(1),
        Whirl(),
        Clip.Once("spin/end", 0.6f)
            .Turn("torso", (0, 8), (0.2f, -6), (0.4f, 3), (0.6f, 0))
            .Turn("head", (0, 12), (0.25f, -10), (0.6f, 0)),
    ], [new Lag("crown", Swings: 3, Damping: 0.2f)]);

    /// <summary>Turning about herself, seen from the side: she grows narrow, and wide again the other way round.</summary>
    private static Clip Whirl() => Clip.Cycle("spin", 0.32f)
        .Wide("torso", (0, 1), (0.075f, 0.35f, Pace.Rush), (0.08f, -0.35f, Pace.Jump), (0.16f, -1, Pace.Brake), (0.235f, -0.35f, Pace.Rush), (0.24f, 0.35f, Pace.Jump))
        .Turn("arm.front", (0, 44))
        .Turn("arm.back", (0, -20))
        .Up("torso", (0, 4), (0.16f, 12))
        .Event(0, "attack_tracking")
        .MixedOver(0.05f);

    /// <summary>Throws fireballs from the fire on its head; mines and beams come from its heart.</summary>
    private static Skeleton Pyrelotus() => Boss("Pyrelotus", "boss-pyrelotus",
    [
        Flicker(BossClips.Idle(2)).Turn("lamp.front", (0.2f, -7), (1.2f, 7)).Turn("lamp.back", (0.3f, -7), (1.3f, 7)),
        Flicker(BossClips.Move(0.9f)),
        Flicker(BossClips.Slam("attack/combo_1", 0.9f)),
        Throw("fireball/start", 0.9f).Warned(0.9f),
        Throw("fireball", 0.36f),
        .. BossClips.Channel("lotus", Offer("lotus/start", 0.9f), 0.5f, loop => Flicker(loop)),
        .. BossClips.Channel("laser", Offer("laser/start", 2), 0.3f, loop => Flicker(loop)),
    ], [new Lag("lamp.front", Swings: 2, Damping: 0.12f), new Lag("lamp.back", Swings: 2, Damping: 0.12f)],
    [EnemyFigures.Spot("flame.top", "flame", new(0, 410))]);

    /// <summary>
    /// Winds up until the warning ends, snaps forward within 0.06 s and releases halfway through
    /// the snap. "fireball/start" with 0.9 lasts 1.04 s and releases at 0.93 s; the quick
    /// "fireball" with 0.36 lasts 0.5 s and releases at 0.39 s. Torso and arms end a little off
    /// rest.
    /// </summary>
    private static Clip Throw(string name, float warning) => Flicker(Clip.Once(name, warning + 0.14f)
        .Turn("torso", (0, 0), (warning, -7), (warning + 0.06f, 8, Pace.Rush), (warning + 0.14f, 4))
        .Turn("arm.front", (0, 0), (warning, 30), (warning + 0.06f, -22, Pace.Rush), (warning + 0.14f, -14))
        .Turn("arm.back", (0, 0), (warning, -30), (warning + 0.06f, 22, Pace.Rush), (warning + 0.14f, 14))
        .Size("flame", (0, 1), (warning, 1.35f), (warning + 0.06f, 0.9f, Pace.Rush), (warning + 0.14f, 1))
        .Event(warning + 0.03f, "attack_tracking"));

    /// <summary>
    /// The event falls exactly at the end of the warning, with 0.1 s of clip left after it:
    /// "laser/start" with 2 lasts 2.1 s. The arms are mostly open by 0.6 s and then only creep on,
    /// so the warning must be longer than 0.6 s.
    /// </summary>
    private static Clip Offer(string name, float warning) => Flicker(Clip.Once(name, warning + 0.1f)
        .Turn("arm.front", (0, 0), (0.6f, 48), (warning, 54))
        .Turn("arm.back", (0, 0), (0.6f, -48), (warning, -54))
        .Turn("head", (0, 0), (0.6f, -6))
        .Size("heart", (0, 1), (warning, 1.32f))
        .Size("flame", (0, 1), (warning, 1.2f))
        .Event(warning, "attack_tracking")
        .Warned(warning));

    /// <summary>
    /// A width of -1 mirrors the flame, and alternating it with 1 makes one picture look like
    /// moving fire. Pace.Jump asks for a sudden switch, since a smooth passage would squeeze the
    /// flame through zero width.
    /// </summary>
    private static Clip Flicker(Clip clip)
    {
        // One key for about every 0.09 s, rounded down: a clip of 0.5 s gets 5, one of 2 s gets
        // 22. At least 2 keeps both widths in very short clips and the division below away from
        // zero.
        int count = Math.Max((int)(clip.Duration / 0.09f), 2);
        var keys = new PoseKey[count];

        // Multiplying by the duration first keeps the division in floating point; i / count alone
        // would be 0 throughout. The last key lies one step before the end, leaving the loop's
        // start to the key at 0.
        for (int i = 0; i < count; i++)
            keys[i] = (clip.Duration * i / count, i % 2 == 0 ? 1 : -1, Pace.Jump);

        return clip.Wide("flame", keys);
    }

    /// <summary>Floats under the leaf that turns on its head.</summary>
    private static Skeleton Bulbling()
    {
        const float warning = 0.7f;
        Clip attack = EnemyClips.Attack(warning)
            .Turn("body", EnemyClips.Blow(warning, -9, 6))
            .Squash("body", EnemyClips.Blow(warning, 1.12f, 0.93f, rest: 1))
            .Up("leaf", EnemyClips.Blow(warning, -8, 10));

        // Put together directly rather than through Boss or Lump, so every clip it needs has to be
        // listed here. InPieces takes the same warning as the attack, which tells it where to cut.
        return new Skeleton("Bulbling", Skin.Take("boss-objects", "mini."), clips:
        [
            Propelled("idle", 0),
            Propelled("move", 8),
            .. EnemyClips.InPieces(attack, warning),
            EnemyClips.Die(),
            EnemyClips.Appear(),
        ]);

        // The lean is the middle of the sway: 0 gives -2 to 2 degrees, 8 gives 6 to 10. The leaf's
        // 12 keys, 0.1 s apart, fill the cycle of 1.2 s; their even number makes the last one -1,
        // so the loop goes on alternating when it starts again at 1.
        static Clip Propelled(string name, float lean) => Clip.Cycle(name, 1.2f)
            .Up("root", (0, 0), (0.6f, 10))
            .Turn("body", (0, lean - 2), (0.6f, lean + 2))
            .Turn("foot.front", (0.1f, 8), (0.7f, 18))
            .Turn("foot.back", (0.1f, 4), (0.7f, 14))
            .Wide("leaf", [.. Enumerable.Range(0, 12).Select(i => new PoseKey(i * 0.1f, i % 2 == 0 ? 1 : -1))]);
    }
}
