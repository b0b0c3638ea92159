/*
 * Builds the skeletons of three flying or long-legged bosses from named parts and keyframed clips.
 * Register stores one build method per boss in BossFigures.All, and each of them passes a list of
 * clips and a Lag to BossFigures.Boss. Galeheron's crouches and dash share their pose through
 * Duck, while Marshal Cumulus and Stormeye share the entrance in Gathers and the moved sign in
 * SignBeside. Clip methods are chained, and keys are written in rising order of time, which the
 * helpers that compute keys keep too.
 */
using Engine;

namespace Game.Visuals;

/// <summary>The bosses of Stormcrown.</summary>
internal static class World9BossFigures
{
    /// <summary>
    /// The name of an event, not of a clip. Salvos raises it once per shot, and three of Stormeye's
    /// clips raise it at the end of their warning.
    /// </summary>
    private const string Attack = "attack_tracking";

    public static void Register()
    {
        // Galeheron's dash gives Duck a single key per part, so the lowered pose stays fixed while
        // the legs swap places every 0.12 s, half of the 0.24 s cycle. His crouch ends close to
        // that pose, with the arms at -8 and -168 degrees against -8 and -172 in the dash, so one
        // can follow the other without a visible jump.
        BossFigures.All.Add("Galeheron", Galeheron);
        BossFigures.All.Add("MarshalCumulus", MarshalCumulus);
        BossFigures.All.Add("Stormeye", Stormeye);
    }

    /// <summary>Galeheron spreads his blades for the knives, and folds himself into a lance for the dash.</summary>
    private static Skeleton Galeheron() => BossFigures.Boss("Galeheron", "boss-galeheron",
    [
        BossClips.Idle(2.2f).Turn("neck", (0, -3), (1.1f, 3)),
        BossClips.Move(0.8f).Turn("neck", (0, -8), (0.2f, 10), (0.4f, -8), (0.6f, 10)),
        Duck(Clip.Cycle("dash", 0.24f), static pose => [(0, pose)])
            .Turn("arm.front", (0, -8), (0.12f, 0))
            .Turn("arm.back", (0, -172), (0.12f, -166))
            .Turn("leg.front", (0, 50), (0.12f, -40))
            .Turn("leg.back", (0, -40), (0.12f, 50))
            .Event(0.1f, "step")
            .MixedOver(0.05f),
        BossClips.Blow("attack/combo_1", 0.9f)
            .Turn("arm.front", EnemyClips.Blow(0.9f, 72, -24))
            .Turn("arm.back", EnemyClips.Blow(0.9f, -72, 24))
            .Up("torso", EnemyClips.Blow(0.9f, 6, -26))
            .Turn("neck", EnemyClips.Blow(0.9f, -14, 16))
            .Straining("torso", 0.9f),
        Crouch("crouch").Turn("arm.front", (0, 0), (0.6f, -8)).Turn("arm.back", (0, 0), (0.6f, -168)),
        Crouch("crouch/gale")
            .Turn("arm.front", (0, 0), (0.3f, 60), (0.45f, 0), (0.6f, 60), (0.75f, 0), (0.9f, 60), (1.05f, 0), (1.2f, 40))
            .Turn("arm.back", (0, 0), (0.3f, -100), (0.45f, -160), (0.6f, -100), (0.75f, -160), (0.9f, -100), (1.05f, -160), (1.2f, -130))
            .Size("heart", (0, 1), (1.2f, 1.6f)),
        Clip.Once("skid", 0.6f)
            .Turn("torso", (0, -16), (0.3f, -10), (0.6f, 0))
            .Turn("neck", (0, 30), (0.25f, -16), (0.6f, 0))
            .Turn("arm.front", (0, 50), (0.6f, 0))
            .Turn("arm.back", (0, -60), (0.6f, 0))
            .Event(0.02f, "land")
            .MixedOver(0.12f),
    ], [new Lag("plume", Swings: 3, Damping: 0.35f)]);

    /// <summary>
    /// Each part first moves 8% the opposite way, then reaches its full pose at 0.7 s and has it
    /// until the clip ends. For the torso, -84 gives 0, 6.72 and -84. For the legs, Folded turns
    /// -56 / 190 into factors of 1, about 1.02 and about 0.71, and 190 * 0.71 is about 134, which
    /// is 56 units shorter. So the feet stay on the ground while the hips sink by 56. The callers
    /// add the arms, because the two crouches differ there.
    /// </summary>
    private static Clip Crouch(string name) => Duck(Clip.Once(name, 1.3f), static pose => [(0, 0), (0.25f, pose * -0.08f), (0.7f, pose)])
        .Turn("leg.front", (0.25f, 0), (0.7f, 48))
        .Turn("leg.back", (0.25f, 0), (0.7f, -48))
        .Straining("torso", 1.2f)
        .Warned(1.2f);

    /// <summary>Lowers the body on folded legs and stretches the neck forward, so that the beak is level.</summary>
    private static Clip Duck(Clip clip, Func<float, PoseKey[]> reach) => clip
        .Up("torso", reach(-84))
        .Up("leg.front", reach(-56))
        .Up("leg.back", reach(-56))
        .Tall("leg.front", Folded(reach))
        .Tall("leg.back", Folded(reach))
        .Turn("neck", reach(80))
        .Turn("head", reach(-84));

    /// <summary>The legs are 190 units long and become as much shorter as their hips sink.</summary>
    private static PoseKey[] Folded(Func<float, PoseKey[]> reach) => [.. reach(-56f / 190).Select(static key => key with { Value = 1 + key.Value })];

    /// <summary>Marshal Cumulus waves his banner to muster, lowers it for the swoop, and levels his baton for the salvos.</summary>
    private static Skeleton MarshalCumulus() => BossFigures.Boss("MarshalCumulus", "boss-cumulus",
    [
        Billows("idle", 0),
        Billows("move", 8),
        Gathers(),
        SignBeside(BossClips.Blow("muster", 1.2f))
            .Turn("arm.front", (0, 0), (0.3f, -26), (0.55f, 20), (0.8f, -26), (1.05f, 20), (1.25f, 0), (1.8f, 0))
            .Up("arm.front", EnemyClips.Blow(1.2f, 50, -20))
            .Turn("head", EnemyClips.Blow(1.2f, -12, 6))
            .Squash("cloud", EnemyClips.Blow(1.2f, 0.94f, 1.1f, rest: 1)),
        SignBeside(BossClips.Blow("swoop/start", 1))
            .Turn("arm.front", EnemyClips.Blow(1, 84, 70))
            .Turn("torso", EnemyClips.Blow(1, -16, 20))
            .Forth("torso", EnemyClips.Blow(1, -44, 0))
            .Size("cloud", EnemyClips.Blow(1, 1.2f, 1, rest: 1))
            .Straining("root", 1),
        Clip.Cycle("swoop/loop", 0.2f)
            .Turn("torso", (0, 22))
            .Turn("arm.front", (0, 80), (0.1f, 83))
            .Turn("arm.back", (0, 30))
            .Wide("flag", (0, 1), (0.1f, 0.88f))
            .Squash("cloud", (0, 1.12f), (0.1f, 1.04f))
            .MixedOver(0.08f),
        Salvos(),
    ], [new Lag("cloud", Swings: 2.5f, Damping: 0.5f)]);

    /// <summary>
    /// The torso sways 1 degree to either side of lean. The front arm, the cloud and the back arm
    /// have their keys 0.1, 0.2 and 0.3 s later, so the motion runs through the figure instead of
    /// moving it as one block. In each of these tracks the keys lie 1 s apart, half of the cycle.
    /// </summary>
    private static Clip Billows(string name, float lean) => Clip.Cycle(name, 2)
        .Up("torso", (0, 0), (1, 12))
        .Turn("torso", (0, lean - 1), (1, lean + 1))
        .Squash("cloud", (0.2f, 0.97f), (1.2f, 1.04f))
        .Turn("arm.front", (0.1f, -3), (1.1f, 2))
        .Turn("arm.back", (0.3f, 4), (1.3f, -4))
        .Wide("flag", (0, 1), (0.5f, 0.9f), (1, 1), (1.5f, 0.86f))
        .Beat(2)
        .MixedOver(0.25f);

    private static Clip Salvos()
    {
        // With these values the shots fall at 1, 1.7 and 2.4 s, and the clip lasts 3.1 s, which
        // leaves one pause after the last shot for lowering the baton.
        const float warning = 1;
        const float pause = 0.7f;
        const int count = 3;
        // The clip is kept in a variable because the loop adds events to it and the last key needs
        // its duration.
        Clip clip = Clip.Once("attack/combo_1", warning + pause * count);
        List<PoseKey> baton = [(0, 0)];

        for (int i = 0; i < count; i++)
        {
            // Each shot adds four keys, from 0.3 s before it to 0.15 s after it. The pause must
            // therefore stay above 0.45 s, or the keys of neighbouring shots would overlap and
            // lose their order. For the second shot they lie at 1.4, 1.62, 1.7 and 1.85 s.
            float shot = warning + i * pause;
            baton.AddRange([(shot - 0.3f, -56), (shot - 0.08f, -62), (shot, 34, Pace.Rush), (shot + 0.15f, 30)]);
            clip.Event(shot, Attack);
        }

        // The closing key brings the arm back to 0 at the very end. Only the first shot gets a
        // warning sign, as the later ones follow in a fixed rhythm.
        return SignBeside(clip.Turn("arm.back", [.. baton, (clip.Duration, 0)]).Size("heart", (0, 1), (warning, 1.3f), (clip.Duration, 1)).Warned(warning));
    }

    /// <summary>It shakes itself for the hail, lifts a wing for the feathers, and opens both eyes wide for the rays.</summary>
    private static Skeleton Stormeye()
    {
        const float warning = 1.8f;
        // The arms wait at 64 degrees until 0.2 s before the warning ends, then snap to the other
        // side. No track has a key after the warning, so the remaining 0.8 s show the open stare.
        Clip stare = Clip.Once("stare/start", warning + 0.8f)
            .Size("eye.left", (0, 1), (0.3f, 0.8f), (warning, 1.22f))
            .Size("eye.right", (0, 1), (0.3f, 0.8f), (warning, 1.22f))
            .Up("brow", (0, 0), (0.3f, -14), (warning, 34))
            .Turn("arm.front", (0, 0), (0.4f, -60), (warning - 0.2f, -64), (warning, 34, Pace.Rush))
            .Turn("arm.back", (0, 0), (0.4f, 60), (warning - 0.2f, 64), (warning, -34, Pace.Rush))
            .Straining("torso", warning)
            .Event(warning, Attack);

        // The loop is taken from the end of stare, and its arms start at 34 and -34, where stare
        // leaves them. It is listed before the entry that adds the sign to stare, and this order
        // matters because clips can be changed in place, as Salvos does with its events.
        return BossFigures.Boss("Stormeye", "boss-stormeye",
        [
            Hovers("idle", 1),
            Hovers("move", 0.6f),
            Gathers(),
            SignBeside(Clip.Once("attack/combo_1", 2.6f).Event(0.9f, Attack).Warned(0.9f))
                .Size("torso", (0, 1), (0.85f, 1.12f), (2.3f, 0.96f), (2.6f, 1))
                .Turn("torso", [(0, 0), .. Shake(0.9f, 2.3f, 7), (2.6f, 0)])
                .Turn("arm.front", (0, 0), (0.8f, 56), (0.95f, -40, Pace.Rush), (2.3f, -30), (2.6f, 0))
                .Turn("arm.back", (0, 0), (0.8f, -56), (0.95f, 40, Pace.Rush), (2.3f, 30), (2.6f, 0))
                .Size("heart", (0, 1), (0.9f, 1.45f), (2.3f, 1.2f), (2.6f, 1)),
            SignBeside(Clip.Once("feathers", 2.5f).Event(1, Attack).Warned(1))
                .Turn("arm.back", (0, 0), (0.7f, 50), (1, 20), (2.1f, -70), (2.5f, 0))
                .Turn("arm.front", (0, 0), (0.7f, -50), (2.1f, -40), (2.5f, 0))
                .Turn("torso", (0, 0), (0.8f, 10), (2.1f, -10), (2.5f, 0))
                .Up("brow", (0, 0), (0.6f, -16), (2.1f, -16), (2.5f, 0)),
            stare.Held("stare/loop", stare.Duration, 0.5f).Turn("arm.front", (0, 34), (0.25f, 20)).Turn("arm.back", (0, -34), (0.25f, -20)),
            SignBeside(stare.Warned(warning)),
        ], [new Lag("tail", Swings: 3, Damping: 0.4f)]);
    }

    /// <summary>
    /// All times are shares of beat, so the faster move clip keeps the same motion. The wings lead,
    /// the torso follows a tenth of a beat later and the brow two tenths. The two keys of each
    /// track lie half a beat apart, so both directions take equally long.
    /// </summary>
    private static Clip Hovers(string name, float beat) => Clip.Cycle(name, beat)
        .Turn("arm.front", (0, 22), (beat / 2, -30))
        .Turn("arm.back", (0, -22), (beat / 2, 30))
        .Up("torso", (beat * 0.1f, -8), (beat * 0.6f, 8))
        .Up("brow", (beat * 0.2f, 2), (beat * 0.7f, -3))
        .MixedOver(0.2f);

    /// <summary>
    /// Yields a key of 0 one swing before the start, then alternating angles up to but not
    /// including until. Shake(0.9, 2.3, 7) gives 0 at 0.78 s, 7 at 0.9, -7 at 1.02 and so on, up to
    /// -7 at 2.22. The caller adds the rest poses around them, so from must be greater than one
    /// swing to keep the keys in order.
    /// </summary>
    private static IEnumerable<PoseKey> Shake(float from, float until, float degrees)
    {
        const float swing = 0.12f;
        yield return (from - swing, 0);
        for (int i = 0; from + i * swing < until; i++)
            yield return (from + i * swing, i % 2 == 0 ? degrees : -degrees);
    }

    /// <summary>The entrance of a flyer, which has no ground to land on.</summary>
    private static Clip Gathers() => Clip.Once("appear", 1.1f)
        .Up("root", (0, 700), (0.6f, -30, Pace.Brake), (1.1f, 0))
        .Size("root", (0, 0.4f), (0.6f, 1, Pace.Beyond))
        .Turn("arm.front", (0, 40), (0.5f, 40), (0.7f, -24), (1.1f, 0))
        .Turn("arm.back", (0, -40), (0.5f, -40), (0.7f, 24), (1.1f, 0))
        .MixedOver(0);

    /// <summary>Over a flyer, the sign would leave the view.</summary>
    private static Clip SignBeside(Clip clip) => clip.Up("warn", (0, -130)).Forth("warn", (0, 50));
}
