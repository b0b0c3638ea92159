/*
 * Builds the skeletons of the boss Nightbriar and of three props: her root, thorn and flower.
 * Register enters the first in BossFigures and the others in PropFigures. Two extensions keep her
 * clips short: Arms gives a front part its keys and the back part the same keys with negated
 * values, and Petals gives all petals the same sizes. The length of PetalAngles and the constant
 * Stars set how many numbered parts the loops address, counted from 1, so both must fit the parts
 * in her sprite set.
 */
using Engine;

namespace Game.Visuals;

/// <summary>Nightbriar, and her roots, thorns and flower.</summary>
internal static class NightbriarFigures
{
    /// <summary>Seconds for which a root glows before its thorn comes out.</summary>
    public const float ThornWarning = 0.9f;

    /// <summary>
    /// Event name for the moment an attack lands: in thorns/start when the claws are down, in
    /// attack/combo_1 halfway through the strike, in bloom at the end of it.
    /// </summary>
    private const string Attack = "attack_tracking";
    /// <summary>
    /// Die fans the stars out around index 2, the middle of five, so another count needs another
    /// middle there.
    /// </summary>
    private const int Stars = 5;

    /// <summary>Degrees from upright at which her outer petals are drawn.</summary>
    private static readonly float[] PetalAngles = [-122, 122, -74, 74, -26, 26];

    public static void Register()
    {
        BossFigures.All.Add("Nightbriar", Nightbriar);
        PropFigures.All.Add("BriarRoot", Root);
        PropFigures.All.Add("BriarThorn", Thorn);
        PropFigures.All.Add("BriarFlower", Flower);
    }

    /// <summary>Her claws drive the thorns, her petals close round the seed, and her halo flares for the flower.</summary>
    private static Skeleton Nightbriar()
    {
        // Kept in a local because the list needs it twice: as it is, and as the source of
        // thorns/loop. Arms and claws are thrown down between 0.9 and 0.98 s, and the event comes
        // just as they arrive. The loop takes over at 1.1 s, the end of this clip, and sways the
        // arms between -28 and -20, close to the -26 they stopped at.
        Clip grip = Clip.Once("thorns/start", 1.1f)
            .Arms("arm", (0, 0), (0.6f, 20), (0.9f, 24), (0.98f, -26, Pace.Rush))
            .Arms("claw", (0, 0), (0.6f, 14), (0.9f, 18), (0.98f, -104, Pace.Rush))
            .Up("head", (0, 0), (0.9f, 18), (0.98f, -16, Pace.Rush))
            .Petals((0, 1), (0.9f, 1.12f), (0.98f, 0.94f))
            .Size("heart", (0, 1), (0.9f, 1.35f))
            .Straining("torso", 0.9f)
            .Event(0.98f, Attack)
            .Warned(0.9f);

        return BossFigures.Boss("Nightbriar", "boss-nightbriar",
        [
            Sways("idle"),
            Sways("move"),
            Appear(),
            Die(),
            grip,
            grip.Held("thorns/loop", 1.1f, 0.6f).Arms("arm", (0, -28), (0.3f, -20)).Size("heart", (0, 1.4f), (0.3f, 1.1f)).Wide("roots", (0, 1.05f), (0.3f, 0.98f)),
            Clip.Once("attack/combo_1", EnemyClips.EndOf(1))
                .Petals(EnemyClips.Blow(1, 0.62f, 1.2f, rest: 1))
                .Turn("torso", EnemyClips.Blow(1, -7, 8))
                .Turn("head", EnemyClips.Blow(1, -12, 12))
                .Arms("claw", EnemyClips.Blow(1, 40, -24))
                .Event(1 + EnemyClips.STRIKE / 2, Attack)
                .Soft(0.1f, 0.15f)
                .Warned(1),
            Clip.Once("bloom", EnemyClips.EndOf(1))
                .Size("halo", EnemyClips.Blow(1, 1.16f, 0.96f, rest: 1))
                .Turn("halo", EnemyClips.Blow(1, -24, 8))
                .Petals(EnemyClips.Blow(1, 1.25f, 1.05f, rest: 1))
                .Turn("arm.back", EnemyClips.Blow(1, -26, 16))
                .Turn("claw.back", EnemyClips.Blow(1, -44, 62))
                .Turn("head", EnemyClips.Blow(1, 10, -4))
                .Event(1 + EnemyClips.STRIKE, Attack)
                .Warned(1),
        ], [new Lag("claw.front", Swings: 3, Damping: 0.5f), new Lag("claw.back", Swings: 3, Damping: 0.5f)]);
    }

    private static Clip Sways(string name)
    {
        // Paired keys lie 2 s apart, half of the cycle. The head starts 0.4 s and the claws 0.8 s
        // after the torso, so the sway runs outwards through her.
        Clip idle = Clip.Cycle(name, 4)
            .Turn("torso", (0, -2), (2, 2))
            .Turn("head", (0.4f, 3), (2.4f, -3))
            .Turn("halo", (0, -5), (2, 5))
            .Arms("arm", (0.3f, -3), (2.3f, 4))
            .Arms("claw", (0.8f, -9), (2.8f, 7))
            .Petals((0, 0.98f), (2, 1.04f))
            .Beat(4)
            .MixedOver(0.3f);

        // The stars twinkle in turn, 0.5 s apart: the first from 0.5 to 1.4 s, the fifth from 2.5
        // to 3.4, which still fits into the 4 s cycle.
        for (int star = 1; star <= Stars; star++)
            idle.Size($"star.{star}", (star * 0.5f, 0.9f), (star * 0.5f + 0.3f, 1.25f), (star * 0.5f + 0.9f, 0.9f));
        return idle;
    }

    /// <summary>The empty throne rises, she breaks through it as a bud, and opens.</summary>
    private static Clip Appear() => Clip.Once("appear", 2.2f)
        .Tall("throne", (0, 0), (0.35f, 1, Pace.Beyond))
        .Size("roots", (0, 0), (0.5f, 0), (0.9f, 1, Pace.Beyond))
        .Size("torso", (0, 0), (0.7f, 0), (1.1f, 1, Pace.Beyond))
        .Size("head", (0, 0.5f), (1.2f, 0.6f), (1.6f, 1, Pace.Beyond))
        .Petals((0, 0.3f), (1.3f, 0.3f), (1.75f, 1, Pace.Beyond))
        .Arms("arm", (0, 60), (1.2f, 60), (1.7f, -10), (2.2f, 0))
        .Arms("claw", (0, 70), (1.3f, 70), (1.8f, -24), (2.2f, 0))
        .Size("halo", (0, 0), (1.6f, 0), (2.05f, 1, Pace.Beyond))
        .Event(0.3f, "land")
        .Event(0.9f, "land")
        .MixedOver(0);

    /// <summary>Nightbriar rears, her petals fall one by one, and the stars leave her halo before the throne bursts.</summary>
    private static Clip Die()
    {
        // The root scale holds at 1 until 3.45 s, swells, and is 0 at 3.68, with the burst event
        // at 3.5 in between. Petals and stars have to be done by then, as their times below are.
        Clip die = Clip.Once("die", 3.8f)
            .Straining("root", 1)
            .Arms("arm", (0, 0), (0.3f, 30), (1.2f, 24), (2.2f, -40))
            .Arms("claw", (0, 0), (0.3f, -30), (1.2f, 20), (2.3f, -110))
            .Turn("head", (0, 0), (0.3f, -14), (1.1f, 10), (1.7f, -6), (2.6f, 8))
            .Up("head", (0, 0), (0.3f, 24), (1.6f, 16), (2.6f, -40))
            .Size("heart", (0, 1), (0.3f, 1.6f), (1.8f, 1.3f), (2.4f, 0))
            .Size("root", (0, 1), (3.45f, 1), (3.55f, 1.1f, Pace.Brake), (3.68f, 0, Pace.Rush))
            .Event(0.05f, "land")
            .Event(2.3f, "land")
            .Event(3.5f, "burst")
            .MixedOver(0.05f);

        // Petals come loose 0.22 s apart, in the order of PetalAngles: the outermost pair first,
        // left and right by turns. The first goes at 0.5 s and the sixth at 1.6, gone by 2.7.
        foreach ((int index, float angle) in PetalAngles.Index())
        {
            (string petal, float loose) = ($"petal.{index + 1}", 0.5f + index * 0.22f);
            // CopySign takes the side from the petal's angle, so -122 drifts to -260 and 122 to
            // 260. A petal lifts by 40 before it falls, and shrinks to nothing from 0.5 s after it
            // came loose.
            die.Forth(petal, (loose, 0), (loose + 1.1f, MathF.CopySign(260, angle), Pace.Brake))
                .Up(petal, (loose, 0), (loose + 0.25f, 40), (loose + 1.1f, -260))
                .Turn(petal, (loose, 0), (loose + 1.1f, MathF.CopySign(80, angle)))
                .Size(petal, (loose + 0.5f, 1), (loose + 1.1f, 0));
        }

        // The stars leave from 2 to 2.8 s. The last ends its flight at 3.5, right on the burst, so
        // more stars or longer steps would run past it.
        for (int index = 0; index < Stars; index++)
        {
            (string star, float free) = ($"star.{index + 1}", 2 + index * 0.2f);
            // Each star swells to double size in the 0.2 s before it flies. The sideways distances
            // are -300, -150, 0, 150 and 300.
            die.Size(star, (free - 0.2f, 1), (free, 2, Pace.Beyond))
                .Up(star, (free, 0), (free + 0.7f, 700, Pace.Rush))
                .Forth(star, (free, 0), (free + 0.7f, (index - 2) * 150))
                .Turn(star, (free, 0), (free + 0.7f, 200));
        }

        return die;
    }

    /// <summary>
    /// The glow keys are written in terms of ThornWarning, so knot and coil peak exactly when the
    /// thorn is due, at 0.9 s, and settle in the 0.5 s after it.
    /// </summary>
    private static Skeleton Root() => new("BriarRoot", Sprites.PartsOf("briar-root"), clips:
    [
        Clip.Cycle("idle", 3).Tall("coil.back", (0, 0.94f), (1.5f, 1.06f)).Size("knot", (0, 1), (1.5f, 0.92f)),
        Clip.Once("glow", ThornWarning + 0.5f)
            .Show("knot", (0, "knot.lit"))
            .Size("knot", (0, 1), (ThornWarning, 1.5f), (ThornWarning + 0.5f, 1))
            .Tall("coil.back", (0, 1), (ThornWarning, 1.5f), (ThornWarning + 0.5f, 1))
            .Straining("root", ThornWarning),
        Clip.Once("wither", 2.4f).Tall("root", (0, 1), (0.4f, 1.4f), (2.4f, 0)).Straining("root", 1.6f),
    ]);

    /// <summary>
    /// The combo_1 clips form one sequence: shoot up in 0.2 s, quiver in a 0.12 s loop, and sink
    /// away in 0.16 s. Appear and disappear use MixedOver(0) to start without a blend, as they are
    /// too short for one.
    /// </summary>
    private static Skeleton Thorn() => new("BriarThorn", Sprites.PartsOf("briar-thorn"), clips:
    [
        Clip.Cycle("idle", 1),
        Clip.Once("combo_1/appear", 0.2f).Wide("thorn", (0, 0.5f), (0.1f, 1.3f), (0.2f, 1)).MixedOver(0),
        Clip.Cycle("combo_1/idle", 0.12f).Wide("thorn", (0, 1), (0.06f, 1.08f)),
        Clip.Once("combo_1/disappear", 0.16f).Tall("thorn", (0, 1), (0.16f, 0, Pace.Rush)).Fade("thorn", (0, 1), (0.16f, 0.4f)).MixedOver(0),
    ]);

    /// <summary>One clip for its whole life: it opens, draws back, spits after a second, and droops.</summary>
    private static Skeleton Flower() => new("BriarFlower", Sprites.PartsOf("enemy-briarbloom"), clips:
    [
        Clip.Cycle("idle", 2).Turn("head", (0, -5), (1, 5)),
        Clip.Once("bloom", 3)
            .Size("root", (0, 0), (0.3f, 1, Pace.Beyond))
            .Size("petals", (0, 0.4f), (0.4f, 1, Pace.Beyond), (0.95f, 0.7f), (1.03f, 1.3f, Pace.Rush), (1.4f, 1), (3, 0.8f))
            .Size("head", (0.4f, 1), (0.95f, 1.3f), (1.05f, 0.95f, Pace.Rush), (1.4f, 1))
            .Turn("head", (1.6f, 0), (3, 50))
            .Turn("body", (1.6f, 0), (3, 16))
            .MixedOver(0),
    ]);

    /// <summary>Turns both arms or claws alike; a positive angle raises them.</summary>
    private static Clip Arms(this Clip clip, string part, params PoseKey[] keys) =>
        clip.Turn($"{part}.front", keys).Turn($"{part}.back", [.. keys.Select(key => key with { Value = -key.Value })]);

    private static Clip Petals(this Clip clip, params PoseKey[] sizes)
    {
        // Part names count from 1 while PetalAngles counts from 0, hence the <= here and the index
        // + 1 in Die.
        for (int petal = 1; petal <= PetalAngles.Length; petal++)
            clip.Size($"petal.{petal}", sizes);
        return clip;
    }
}
