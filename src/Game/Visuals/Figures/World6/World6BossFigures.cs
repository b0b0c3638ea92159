/*
 * Builds the skeletons of three bosses out of keyed clips, in which a key pairs a time in seconds
 * with a value for a named part. Register stores the builder methods by name, and a builder runs
 * when it is called through that table. Each hands its clips and lagging parts to
 * BossFigures.Boss. Where a move has several stages, the later clip is cut with Held from the end
 * of the earlier one, as in the slide and the gates, so a change to the first clip's last keys
 * carries into the next. Turns and shifts rest at 0, while sizes and stretches rest at 1 and so
 * pass rest: 1 to Blow.
 */
using Engine;

namespace Game.Visuals;

/// <summary>The bosses of Pearl Reef.</summary>
internal static class World6BossFigures
{
    /// <summary>
    /// Name of the event that marks a blow landing: at 0 s in jump/grounding, since the clam has
    /// just touched down, and at 0.6 s in gates/open, where the warning ends. The World7 and World8
    /// boss classes hold their own copies of the same text, so a new name has to be set in all
    /// three.
    /// </summary>
    private const string Attack = "attack_tracking";

    /// <summary>Degrees from how the clam's lid is drawn to where it is shut.</summary>
    private const float LidShut = 44;

    /// <summary>
    /// Hands over the methods themselves, not their results, so no clip is built here. The key
    /// repeats the name that the builder passes to BossFigures.Boss; keep the two equal. Call this
    /// before a boss is looked up by name.
    /// </summary>
    public static void Register()
    {
        BossFigures.All.Add("CommodoreWaddle", CommodoreWaddle);
        BossFigures.All.Add("Pearlmaw", Pearlmaw);
        BossFigures.All.Add("QueenCoralia", QueenCoralia);
    }

    /// <summary>The ship on his head hoists its sail for the squadron, furls it for the slide, and pitches when he calls the crew.</summary>
    private static Skeleton CommodoreWaddle() => BossFigures.Boss("CommodoreWaddle", "boss-waddle",
    [
        BossClips.Idle().Turn("ship", (0.3f, -4), (1.3f, 4)).Wide("sail", (0, 0.95f), (1, 1.06f)),
        BossClips.Move(0.7f).Turn("ship", (0.1f, 6), (0.45f, -6)),
        BossClips.Blow("attack/combo_1", 0.7f)
            .Size("sail", EnemyClips.Blow(0.7f, 0.7f, 1.4f, rest: 1))
            .Turn("arm.front", EnemyClips.Blow(0.7f, -10, 110))
            .Turn("arm.back", EnemyClips.Blow(0.7f, 10, -110))
            .Turn("head", EnemyClips.Blow(0.7f, 8, -14))
            .Squash("torso", EnemyClips.Blow(0.7f, 1.07f, 0.95f, rest: 1)),
        .. Slide(),
        BossClips.Blow("crew", 1)
            .Turn("ship", (0, 0), (0.2f, -16), (0.4f, 16), (0.6f, -18), (0.8f, 18), (1, -10), (1.4f, 0))
            .Turn("arm.back", EnemyClips.Blow(1, -150, -60))
            .Turn("torso", EnemyClips.Blow(1, -8, 4))
            .Up("leg.back", EnemyClips.Blow(1, 56, 0))
            .Turn("leg.back", EnemyClips.Blow(1, -28, 0)),
    ], [new Lag("ship", Swings: 3, Damping: 0.45f)]);

    /// <summary>The boss leans far back, flaps, and falls on his belly with his head up.</summary>
    private static IEnumerable<Clip> Slide()
    {
        // The moment he tips over, and also the end of the warning. Root, head and both arms have
        // a key here, so they turn from flapping to falling together. It has to stay between the
        // neighbouring fixed keys, 0.65 for the arms and 0.92 for the root's height.
        const float fall = 0.82f;
        // Up to the fall the root hardly moves: it leans to -16 degrees and rises by 10. In the
        // last 0.18 s it swings to 80 degrees, shifts by -150 and lifts to 134, while the head
        // turns to -66 against the body's roll, which keeps the face up.
        Clip start = Clip.Once("slide/start", 1)
            .Turn("root", (0, 0), (0.6f, -14), (fall, -16), (1, 80, Pace.Rush))
            .Forth("root", (0, 0), (fall, 0), (1, -150))
            .Up("root", (0, 0), (fall, 10), (0.92f, 100), (1, 134))
            .Turn("head", (0, 0), (fall, 12), (1, -66))
            .Tall("sail", (0, 1), (0.6f, 0.2f))
            .Turn("arm.front", (0, 0), (0.2f, 70), (0.35f, 20), (0.5f, 80), (0.65f, 20), (fall, 90), (1, 14))
            .Turn("arm.back", (0, 0), (0.2f, -70), (0.35f, -20), (0.5f, -80), (0.65f, -20), (fall, -90), (1, 30))
            .Warned(fall);
        // Taken at 1 s, the full length of the start clip, so he stays on his belly with the sail
        // furled. Only the legs get new keys: they swap between 20 and 50 degrees every 0.12 s,
        // half of the 0.24 s cycle, which makes them paddle in turn.
        Clip loop = start.Held("slide/loop", 1, 0.24f)
            .Turn("leg.front", (0, 20), (0.12f, 50))
            .Turn("leg.back", (0, 50), (0.12f, 20))
            .Event(0.1f, "step");

        // The end clip has no keys of its own. Getting back up rests on its 0.4 s mix, which fits
        // inside the clip's 0.45 s.
        return [start, loop, Clip.Once("slide/end", 0.45f).MixedOver(0.4f)];
    }

    /// <summary>Gapes before a pearl, and chatters before it hops.</summary>
    private static Skeleton Pearlmaw() => BossFigures.Boss("Pearlmaw", "boss-pearlmaw",
    [
        Breathes("idle"),
        Breathes("move"),
        Shut("appear", 1.1f, opensAt: 0.6f)
            .Up("root", (0, 900), (0.4f, 0, Pace.Rush))
            .Squash("root", (0, 0.92f), (0.4f, 0.92f), (0.46f, 1.16f, Pace.Brake), (0.8f, 1))
            .Event(0.4f, "land"),
        Clip.Once("die", 2)
            .Turn("lid", (0, 0), (0.2f, -30), (0.4f, 10), (0.6f, -36), (0.8f, 6), (1.2f, -60, Pace.Rush))
            .Turn("head", (0, 0), (0.3f, -16), (0.7f, 14), (1.2f, 48))
            .Straining("root", 1.2f)
            .Size("root", (0, 1), (1.45f, 1), (1.55f, 1.15f, Pace.Brake), (1.66f, 0, Pace.Rush))
            .Event(1.2f, "land")
            .Event(1.5f, "burst"),
        Spit("attack/combo_1", 1.2f, gape: -24),
        Spit("spit/pair", 1.2f, gape: -38).Straining("torso", 1.2f),
        Spit("spit/again", 0.8f, gape: -38),
        Clip.Once("jump/start", 0.9f)
            .Turn("lid", (0, 0), (0.15f, 26), (0.27f, 2), (0.39f, 26), (0.51f, 2), (0.63f, 26), (0.9f, -20))
            .Size("head", (0, 1), (0.15f, 0.72f), (0.63f, 0.72f), (0.9f, 1))
            .Squash("root", (0, 1), (0.75f, 1.16f), (0.88f, 0.9f, Pace.Rush))
            .Warned(0.8f),
        Clip.Cycle("jump/highest", 0.4f).Turn("lid", (0, -22)).Turn("root", (0, -12)),
        Clip.Cycle("jump/down", 0.4f).Turn("lid", (0, -36)).Turn("root", (0, 16)).MixedOver(0.25f),
        Shut("jump/grounding", 0.9f, opensAt: 0.5f)
            .Squash("root", (0, 1.16f), (0.1f, 1.18f), (0.3f, 0.97f), (0.5f, 1))
            .Event(0, Attack),
    ], [new Lag("head", Swings: 3, Damping: 0.5f)], EnemyFigures.Spot("lip", "torso", new(150, 135)));

    /// <summary>Starts with the shell closed over the tongue.</summary>
    private static Clip Shut(string name, float length, float opensAt) => Clip.Once(name, length)
        .Turn("lid", (0, LidShut), (opensAt, LidShut), (length, 0, Pace.Beyond))
        .Size("head", (0, 0.3f), (opensAt + 0.05f, 0.3f), (length, 1))
        .Tall("mantle", (0, 0.2f), (opensAt, 0.2f), (length, 1))
        .MixedOver(0.05f);

    /// <summary>
    /// Serves both idle and move, so the clam breathes alike in either state. Opposite keys lie 1 s
    /// apart, half of the 2 s cycle, which gives an even swing; the head runs 0.2 s behind the lid.
    /// </summary>
    private static Clip Breathes(string name) => Clip.Cycle(name, 2)
        .Turn("lid", (0, 3), (1, -4))
        .Turn("head", (0.2f, -4), (1.2f, 4))
        .Squash("torso", (0, 1), (1, 1.02f))
        .Beat(2)
        .MixedOver(0.2f);

    /// <summary>
    /// The shape shared by the three spits, which differ in warning and gape. A negative gape opens
    /// the lid, as LidShut is a positive angle: -38 opens wider than -24, and the blow then snaps
    /// it to 8. The tongue, drawn back by 14, shoots forward by 30 in the same blow.
    /// </summary>
    private static Clip Spit(string name, float warning, float gape) => BossClips.Blow(name, warning)
        .Turn("lid", EnemyClips.Blow(warning, gape, 8))
        .Size("mantle", EnemyClips.Blow(warning, 1.16f, 0.94f, rest: 1))
        .Turn("head", EnemyClips.Blow(warning, -20, 20))
        .Forth("head", EnemyClips.Blow(warning, -14, 30))
        .Turn("torso", EnemyClips.Blow(warning, -5, 3))
        .Soft(0.1f, 0.15f);

    /// <summary>Her arms raise polyps, her fan folds before it fires, and her crown lifts to open the gates.</summary>
    private static Skeleton QueenCoralia()
    {
        // Arms, crown and fan reach their last keys at 0.6 s, together with the event and the end
        // of the warning. The remaining 0.1 s only stands in that pose, which is what the two
        // clips held from 0.7 s start from.
        Clip open = Clip.Once("gates/open", 0.7f)
            .Turn("arm.front", (0, 0), (0.6f, 46))
            .Turn("arm.back", (0, 0), (0.6f, -46))
            .Up("crown", (0, 0), (0.6f, 46, Pace.Beyond))
            .Size("fan", (0, 1), (0.6f, 0.6f))
            .Event(0.6f, Attack)
            .Warned(0.6f);

        // Both gate clips keep the raised arms, lifted crown and folded fan from the open clip and
        // add only what moves. In gates/fire the heart jumps to 1.4 and is back at 1 by 0.25 s,
        // just inside the 0.3 s cycle, so each repeat reads as a new pulse.
        return BossFigures.Boss("QueenCoralia", "boss-coralia",
        [
            BossClips.Idle(3).Turn("fan", (0.3f, -3), (1.8f, 3)).Turn("torso", (0, -1.5f), (1.5f, 1.5f)),
            Clip.Cycle("move", 1.2f).Turn("torso", (0, -4), (0.6f, 4)).Turn("fan", (0.2f, 5), (0.8f, -5)),
            BossClips.Blow("raise", 1.2f)
                .Turn("arm.front", EnemyClips.Blow(1.2f, -70, 44))
                .Turn("arm.back", EnemyClips.Blow(1.2f, 70, -44))
                .Squash("torso", EnemyClips.Blow(1.2f, 1.12f, 0.92f, rest: 1))
                .Turn("head", EnemyClips.Blow(1.2f, 14, -8)),
            BossClips.Blow("attack/combo_1", 0.8f)
                .Wide("fan", EnemyClips.Blow(0.8f, 0.4f, 1.18f, rest: 1))
                .Turn("torso", EnemyClips.Blow(0.8f, -7, 7))
                .Turn("arm.back", EnemyClips.Blow(0.8f, -40, 44))
                .Soft(0.1f, 0.15f),
            open,
            open.Held("gates/hold", 0.7f, 1).Turn("crown", (0, -7), (0.5f, 7)),
            open.Held("gates/fire", 0.7f, 0.3f).Size("heart", (0, 1.4f), (0.25f, 1)).Squash("torso", (0, 1.07f), (0.25f, 1)),
        ], [new Lag("fan", Swings: 2.5f, Damping: 0.5f)]);
    }
}
