/*
 * Builds the skeletons of three bosses, each through BossFigures.Boss with a sprite set, a list of
 * clips and the parts that lag behind. Register enters the builders by name. Clips are chains of
 * tracks, each with keys of time in seconds, value and sometimes a pace. Motion that several clips
 * have in common comes from helpers: Gapes and Apart add tracks to a clip they are given, while
 * Floats and Erupt make a whole one. Key times are tied to the length of their clip, so a new
 * length means new keys.
 */
using Engine;

namespace Game.Visuals;

/// <summary>The bosses of Prism Hollow.</summary>
internal static class World10BossFigures
{
    /// <summary>
    /// Event name for the moment of an attack. The clips made with Clip.Once set it by hand:
    /// ball/twice at 0.95 and 2.15 s, column at 0.5 s, and Erupt at the end of its warning.
    /// </summary>
    private const string Attack = "attack_tracking";

    /// <summary>Seconds between two bombs, as in the row "Bombs_Interval".</summary>
    private const float BombInterval = 0.25f;

    public static void Register()
    {
        BossFigures.All.Add("Hexagem", Hexagem);
        BossFigures.All.Add("Prismarch", Prismarch);
        BossFigures.All.Add("Magmathyst", Magmathyst);
    }

    /// <summary>Her staff draws the star, her two halves gape for the fan, and her hat rises for the curse.</summary>
    private static Skeleton Hexagem() => BossFigures.Boss("Hexagem", "boss-hexagem",
    [
        Gapes(BossClips.Idle(2.4f), 2.4f).Turn("hat", (0.3f, -3), (1.5f, 3)),
        Gapes(Clip.Cycle("move", 1), 1).Turn("torso", (0, -4), (0.5f, 4)),
        BossClips.Blow("attack/combo_1", 1.2f)
            .Turn("arm.back", (0, 0), (0.3f, -34), (0.55f, 8), (0.8f, -38), (1.2f, -44), (1.28f, 22, Pace.Rush), (1.55f, 18), (1.8f, 0))
            .Size("staff.star", EnemyClips.Blow(1.2f, 1.7f, 0.7f, rest: 1))
            .Turn("staff.star", (0, 0), (1.2f, 288, Pace.Rush), (1.8f, 360))
            .Turn("torso", EnemyClips.Blow(1.2f, -6, 6))
            .Turn("hat", EnemyClips.Blow(1.2f, -8, 7)),
        BossClips.Blow("fan", 0.8f)
            .Turn("half.left", EnemyClips.Blow(0.8f, 9, -20))
            .Turn("half.right", EnemyClips.Blow(0.8f, -9, 20))
            .Squash("torso", EnemyClips.Blow(0.8f, 1.1f, 0.95f, rest: 1))
            .Up("head", EnemyClips.Blow(0.8f, -26, 16))
            .Turn("arm.front", EnemyClips.Blow(0.8f, -24, 50)),
        BossClips.Blow("curse", 1.5f)
            .Up("hat", EnemyClips.Blow(1.5f, 84, -8))
            .Size("hat", EnemyClips.Blow(1.5f, 1.14f, 1, rest: 1))
            .Size("hex", EnemyClips.Blow(1.5f, 2.6f, 1, rest: 1))
            .Up("hex", EnemyClips.Blow(1.5f, 44, 0))
            .Turn("arm.front", EnemyClips.Blow(1.5f, 84, 10))
            .Up("arm.back", EnemyClips.Blow(1.5f, 60, -6))
            .Turn("half.left", EnemyClips.Blow(1.5f, -10, 4))
            .Turn("half.right", EnemyClips.Blow(1.5f, 10, -4))
            .Straining("torso", 1.5f),
    ], [new Lag("hat.tip", Swings: 2.5f, Damping: 0.25f)]);

    /// <summary>
    /// Turns the halves by opposite angles, so they part and close evenly. The length must be that
    /// of the clip itself: idle passes 2.4, which puts the second key at 1.2, the middle of the
    /// loop.
    /// </summary>
    private static Clip Gapes(Clip clip, float length) => clip.Turn("half.left", (0, 1), (length / 2, -2.5f)).Turn("half.right", (0, -1), (length / 2, 2.5f));

    /// <summary>Prismarch's halo closes around the gem before it flies, and he comes apart like his column while he stacks it.</summary>
    private static Skeleton Prismarch() => BossFigures.Boss("Prismarch", "boss-prismarch",
    [
        Floats("idle", 0),
        Floats("move", 9),
        Clip.Once("appear", 1.1f)
            .Wide("root", (0, 0), (0.3f, 0.08f), (0.6f, 1, Pace.Beyond))
            .Tall("root", (0, 0), (0.3f, 1.15f, Pace.Brake), (0.6f, 1))
            .Size("halo", (0, 0), (0.5f, 0), (1, 1, Pace.Beyond))
            .Turn("halo", (0, -180), (1.1f, 0, Pace.Brake))
            .MixedOver(0),
        Apart(Clip.Once("die", 2), 0.2f, 1.3f, 2)
            .Turn("halo", (0, 0), (1.5f, 400, Pace.Rush))
            .Size("halo", (0, 1), (1.5f, 1.6f))
            .Turn("crown", (0, 0), (1.4f, 28))
            .Turn("base", (0, 0), (1.4f, -24))
            .Straining("root", 1.4f)
            .Size("root", (0, 1), (1.45f, 1), (1.55f, 1.15f, Pace.Brake), (1.66f, 0, Pace.Rush))
            .Event(1.5f, "burst"),
        BossClips.Blow("attack/combo_1", 1)
            .Size("halo", EnemyClips.Blow(1, 0.62f, 1.25f, rest: 1))
            .Turn("halo", (0, 0), (1, 270, Pace.Rush), (EnemyClips.EndOf(1), 360, Pace.Brake))
            .Turn("arm.front", EnemyClips.Blow(1, -26, 40))
            .Turn("arm.back", EnemyClips.Blow(1, 26, -40))
            .Turn("torso", EnemyClips.Blow(1, -7, 6)),
        Clip.Once("ball/twice", 2.8f)
            .Size("halo", (0, 1), (0.9f, 0.62f), (1, 1.25f, Pace.Rush), (2.1f, 0.62f), (2.2f, 1.25f, Pace.Rush), (2.8f, 1))
            .Turn("halo", (0, 0), (2.8f, 720))
            .Turn("torso", (0, 0), (0.9f, -7), (1, 6, Pace.Rush), (2.1f, -7), (2.2f, 6, Pace.Rush), (2.8f, 0))
            .Event(0.95f, Attack)
            .Event(2.15f, Attack)
            .Warned(0.9f),
        Apart(Clip.Once("column", 2.8f), 0.1f, 0.6f, 2.3f)
            .Size("halo", (0, 1), (0.6f, 1.2f), (2.3f, 1.2f), (2.8f, 1))
            .Turn("arm.back", (0, 0), (0.5f, -130), (1.3f, -50), (2.3f, -60), (2.8f, 0))
            .Event(0.5f, Attack)
            .Warned(1.5f),
    ], [new Lag("base", Swings: 2.5f, Damping: 0.4f)]);

    /// <summary>
    /// Each pair of keys lies 1.2 s apart, half of the cycle, so the float loops evenly. Crown and
    /// base rise and sink in opposite directions, which stretches and closes the column, and the
    /// arms follow 0.4 and 0.6 s behind the torso. The lean is one constant key.
    /// </summary>
    private static Clip Floats(string name, float lean) => Clip.Cycle(name, 2.4f)
        .Turn("torso", (0, lean))
        .Up("torso", (0, -8), (1.2f, 8))
        .Up("crown", (0.2f, 0), (1.4f, 9))
        .Up("base", (0.2f, 0), (1.4f, -9))
        .Turn("halo", (0, -14), (1.2f, 14))
        .Up("arm.front", (0.4f, -10), (1.6f, 10))
        .Up("arm.back", (0.6f, -10), (1.8f, 10))
        .Beat(2.4f)
        .MixedOver(0.25f);

    /// <summary>The obelisk's tip and foot move away from its middle, and come back by the end of the clip.</summary>
    private static Clip Apart(Clip clip, float from, float open, float until)
    {
        // Chooses between coming back and staying apart. The column clip lasts 2.8 s with until at
        // 2.3, so its parts open by 0.6, hold, and return to 0 at 2.8. The die clip lasts 2 s with
        // until at 2, so there is no time to return, and they stay open. Needs 0 < from < open <
        // until to keep the keys in order.
        PoseKey[] Keys(float distance) => until < clip.Duration
            ? [(0, 0), (from, 0), (open, distance, Pace.Beyond), (until, distance), (clip.Duration, 0)]
            : [(0, 0), (from, 0), (open, distance)];

        // Crown and head go up by 40 and 26, so a gap opens between them too, while the base goes
        // down by 56.
        return clip.Up("crown", Keys(40)).Up("head", Keys(26)).Up("base", Keys(-56));
    }

    /// <summary>Its crater swells and kicks with each bomb; the great claw goes up before it strikes.</summary>
    private static Skeleton Magmathyst() => BossFigures.Boss("Magmathyst", "boss-magmathyst",
    [
        BossClips.Idle().Turn("pincer", (0, 0), (0.9f, -14), (1.1f, 4, Pace.Rush)).Tall("lava", (0, 0.85f), (0.5f, 1.1f), (1, 0.9f), (1.5f, 1.15f)),
        Clip.Cycle("move", 0.3f)
            .Turn("leg.front", (0, -10), (0.15f, 12))
            .Turn("leg.back", (0, -12), (0.15f, 10))
            .Turn("leg.front.2", (0, 12), (0.15f, -10))
            .Turn("leg.back.2", (0, 10), (0.15f, -12))
            .Up("torso", (0, -22), (0.15f, -14))
            .Squash("crater", (0, 1.16f))
            .Turn("arm.back", (0, -16), (0.15f, -10))
            .Turn("pincer", (0, -22), (0.15f, 0))
            .Event(0.1f, "step"),
        BossClips.Blow("attack/combo_1", 0.9f)
            .Turn("arm.back", EnemyClips.Blow(0.9f, -58, 26))
            .Forth("arm.back", EnemyClips.Blow(0.9f, -10, 70))
            .Size("arm.back", EnemyClips.Blow(0.9f, 1.12f, 1.2f, rest: 1))
            .Turn("pincer", EnemyClips.Blow(0.9f, -38, 14))
            .Turn("torso", EnemyClips.Blow(0.9f, -8, 5))
            .Straining("torso", 0.9f),
        Erupt("erupt", 1, bombs: 3),
        Erupt("erupt/long", 1.2f, bombs: 5).Turn("arm.front", (0, 0), (0.8f, 40), (2.3f, 40), (2.7f, 0)).Turn("arm.back", (0, 0), (0.8f, -40), (2.3f, -40), (2.7f, 0)),
    ], [new Lag("crater", Swings: 4, Damping: 0.6f)], EnemyFigures.Spot("claw.tip", "arm.back", new(260, 150)));

    /// <summary>
    /// Makes an eruption for any number of bombs: one swell and kick of the crater for each. The
    /// attack event is raised once, at the first bomb, and the later kicks only keep step with
    /// BombInterval, so that value must agree with the interval at which the bombs really come.
    /// </summary>
    private static Clip Erupt(string name, float warning, int bombs)
    {
        // Leaves 0.4 s after the last interval to settle: 1 + 3 * 0.25 + 0.4 = 2.15 s for erupt,
        // 1.2 + 5 * 0.25 + 0.4 = 2.85 s for erupt/long.
        float end = warning + bombs * BombInterval + 0.4f;
        List<PoseKey> kicks = [(0, 1)];
        // The crater swells to 1.18 just before each bomb and snaps to 0.88 just after it. With a
        // warning of 1 that is 0.95 and 1.03 s, then 1.2 and 1.28, then 1.45 and 1.53. The keys
        // stay in order while the warning is above 0.05 and the interval above 0.08.
        for (int i = 0; i < bombs; i++)
            kicks.AddRange([(warning + i * BombInterval - 0.05f, 1.18f), (warning + i * BombInterval + 0.03f, 0.88f, Pace.Rush)]);

        // The closing key brings the crater back to 1. Lava, torso and heart peak at the warning,
        // and the first two hold most of it until end - 0.4, when the last interval is over.
        return Clip.Once(name, end)
            .Squash("crater", [.. kicks, (end, 1)])
            .Size("lava", (0, 1), (warning, 1.5f), (end - 0.4f, 1.3f), (end, 1))
            .Up("torso", (0, 0), (warning, -24), (end - 0.4f, -20), (end, 0))
            .Size("heart", (0, 1), (warning, 1.3f), (end, 1))
            .Straining("torso", warning)
            .Event(warning, Attack)
            .Warned(warning);
    }
}
