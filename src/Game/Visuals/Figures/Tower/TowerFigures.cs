/*
 * Builds the skeletons of two bosses and two minions and enters their builders by name, the bosses
 * in BossFigures.All and the minions in EnemyFigures.All. Register has to run before one of these
 * names is looked up. The builders start from shared clips and add tracks for the parts that only
 * their own drawing has, such as bandages, staff or lid. Loose parts also get a Lag beside their
 * tracks.
 */
namespace Game.Visuals;

/// <summary>The bosses of the tower and their minions.</summary>
internal static class TowerFigures
{
    /// <summary>
    /// Events reach their listeners as plain strings, the way StepDust checks for "step", so this
    /// text has to match what the listener expects.
    /// </summary>
    private const string Attack = "attack_tracking";

    /// <summary>
    /// Hands over the methods themselves, so no skeleton is built by naming them here. Each name is
    /// repeated inside its builder, and the two must agree.
    /// </summary>
    public static void Register()
    {
        BossFigures.All.Add("Ravelwrap", Ravelwrap);
        BossFigures.All.Add("Sunscarab", Sunscarab);
        EnemyFigures.All.Add("Wrapling", Wrapling);
        EnemyFigures.All.Add("MaskedJar", MaskedJar);
    }

    /// <summary>Shakes himself for minions, crosses his arms before the X, and lets both arms stand up for the beams.</summary>
    private static Skeleton Ravelwrap() => BossFigures.Boss("Ravelwrap", "boss-ravelwrap",
    [
        Sways(BossClips.Idle(2.6f).Turn("torso", (0, -2), (1.3f, 2)), 2.6f),
        Sways(Clip.Cycle("move", 1).Turn("torso", (0, -5), (0.5f, 5)), 1),
        BossClips.Slam("summon", 0.9f, raise: 80, down: -10),
        Clip.Once("shake", 1.3f)
            .Turn("torso", Shaking(7))
            .Turn("head", Shaking(-13))
            .Turn("arm.front", Shaking(26, around: 40))
            .Turn("arm.back", Shaking(26, around: -40))
            .Turn("tail", Shaking(-24))
            .Event(0.3f, "step")
            .Event(0.7f, "step")
            .MixedOver(0.15f),
        BossClips.Blow("attack/combo_1", 0.8f)
            .Turn("arm.front", EnemyClips.Blow(0.8f, -72, 96))
            .Turn("arm.back", EnemyClips.Blow(0.8f, 72, -96))
            .Squash("torso", EnemyClips.Blow(0.8f, 1.07f, 0.93f, rest: 1))
            .Turn("head", EnemyClips.Blow(0.8f, 12, -12)),
        .. BossClips.Channel("beams", Bandages(), add: static loop => loop.Size("spark", (0, 1), (0.15f, 1.2f))),
    ], [new Lag("hand.front", Swings: 2.5f, Damping: 0.25f), new Lag("hand.back", Swings: 2.5f, Damping: 0.25f), new Lag("tail", Swings: 3, Damping: 0.3f)]);

    /// <summary>
    /// The second key of each part comes half a length after its first, so the part swings out and
    /// back once per cycle. With length 2.6 the front hand is at -12 degrees at 0.2 s and at 10 at
    /// 1.5 s. The length must equal that of the clip, or the swing no longer fits the loop. The
    /// back hand starts 0.1 s later, which keeps the hands out of step.
    /// </summary>
    private static Clip Sways(Clip clip, float length) => clip
        .Turn("hand.front", (0.2f, -12), (0.2f + length / 2, 10))
        .Turn("hand.back", (0.3f, 10), (0.3f + length / 2, -12))
        .Turn("tail", (0, -8), (length / 2, 8));

    /// <summary>
    /// Nine keys 0.11 s apart flip around the middle value, odd steps to one side and even steps to
    /// the other, between a rest key at 0 and one at 1.3 s, the length of "shake". Shaking(26,
    /// around: 40) gives 14 at 0.11 s, 66 at 0.22 s and so on to 14 at 0.99 s. A negative reach
    /// swaps the sides, so the head turns against the torso.
    /// </summary>
    private static PoseKey[] Shaking(float reach, float around = 0) =>
        [(0, 0), .. Enumerable.Range(1, 9).Select(step => new PoseKey(step * 0.11f, around + (step % 2 == 0 ? reach : -reach))), (1.3f, 0)];

    /// <summary>The hanging arms shrink away while the upright bandages grow in their place.</summary>
    private static Clip Bandages() => Clip.Once("beams/start", 1.2f)
        .Turn("arm.front", (0, 0), (0.3f, 130))
        .Turn("arm.back", (0, 0), (0.3f, -130))
        .Size("arm.front", (0, 1), (0.2f, 1), (0.4f, 0))
        .Size("arm.back", (0, 1), (0.2f, 1), (0.4f, 0))
        .Show("bandages", (0.2f, "bandages"))
        .Tall("bandages", (0, 0.2f), (0.2f, 0.3f), (0.6f, 1, Pace.Beyond))
        .Show("spark", (0.6f, "spark"))
        .Size("spark", (0, 0), (0.6f, 0), (1.2f, 1))
        .Turn("head", (0, 0), (0.6f, -16))
        .Size("heart", (0, 1), (1.2f, 1.3f));

    /// <summary>Strikes the ground with his staff for the jars, spreads his headdress for the gate, and levels the staff for the stream.</summary>
    private static Skeleton Sunscarab() => BossFigures.Boss("Sunscarab", "boss-sunscarab",
    [
        BossClips.Idle(2.4f).Turn("wing.front", (0.2f, -2), (1.4f, 4)).Turn("wing.back", (0.2f, 2), (1.4f, -4)),
        BossClips.Move(),
        BossClips.Blow("summon", 0.8f)
            .Turn("arm.back", EnemyClips.Blow(0.8f, -48, 6))
            .Turn("staff", EnemyClips.Blow(0.8f, 48, -6))
            .Turn("head", EnemyClips.Blow(0.8f, -8, 6))
            .Squash("torso", EnemyClips.Blow(0.8f, 0.96f, 1.06f, rest: 1)),
        Clip.Once("attack/combo_1", 2.6f)
            .Turn("wing.front", (0, 0), (0.5f, 58, Pace.Beyond), (2, 64), (2.1f, -8, Pace.Rush), (2.6f, 0))
            .Turn("wing.back", (0, 0), (0.5f, -58, Pace.Beyond), (2, -64), (2.1f, 8, Pace.Rush), (2.6f, 0))
            .Turn("arm.front", (0, 0), (0.5f, 80), (2, 96), (2.1f, -50, Pace.Rush), (2.6f, 0))
            .Turn("torso", (0, 0), (2, -6), (2.1f, 8, Pace.Rush), (2.6f, 0))
            .Size("heart", (0, 1), (2, 1.3f), (2.2f, 1))
            .Event(0.5f, Attack)
            .MixedOver(0.12f)
            .Warned(0.5f),
        .. BossClips.Channel("stream", Clip.Once("stream/start", 1)
            .Turn("arm.back", (0, 0), (0.6f, -40), (0.85f, 8, Pace.Rush))
            .Turn("staff", (0, 0), (0.6f, 10), (0.85f, 44, Pace.Rush))
            .Turn("torso", (0, 0), (0.6f, -6), (0.85f, 4))
            .Size("heart", (0, 1), (1, 1.3f))
            .Warned(1)),
    ], [new Lag("wing.front", Swings: 4, Damping: 0.5f), new Lag("wing.back", Swings: 4, Damping: 0.5f)], EnemyFigures.Spot("staff.tip", "staff", new(190, 372)));

    private static Skeleton Wrapling()
    {
        // Used for the attack clip, its Blow keys and Lump alike, so that the warning and the
        // strike stay in time.
        const float warning = 0.5f;
        return EnemyFigures.Lump("Wrapling", "enemy-wrapling", warning, EnemyClips.Attack(warning).Turn("body", EnemyClips.Blow(warning, -10, 20)),
            EnemyClips.Idle().Turn("tail", (0.1f, -8), (0.8f, 8)),
            EnemyClips.Move(stride: 0.46f, tilt: 8).Turn("tail", (0, -18), (0.23f, 16)),
            new Lag("tail", Swings: 3, Damping: 0.25f));
    }

    /// <summary>Its lid lifts before each shot.</summary>
    private static Skeleton MaskedJar()
    {
        const float warning = 0.7f;
        // Both lid values point the same way, 22 then 34 up and -18 then -30 degrees, so the lid
        // opens further at the strike instead of snapping shut. Squash needs rest: 1 because it is
        // a factor, where 1 leaves the size alone.
        Clip attack = EnemyClips.Attack(warning)
            .Squash("body", EnemyClips.Blow(warning, 1.16f, 0.9f, rest: 1))
            .Up("lid", EnemyClips.Blow(warning, 22, 34))
            .Turn("lid", EnemyClips.Blow(warning, -18, -30));
        return EnemyFigures.Lump("MaskedJar", "enemy-maskedjar", warning, attack, Rocks("idle"), Rocks("move"), new Lag("lid", Swings: 4, Damping: 0.4f));

        // Idle and move are the same motion under two names. Body and lid each take 0.8 s between
        // keys, half the cycle, and the lid follows 0.2 s behind.
        static Clip Rocks(string name) => Clip.Cycle(name, 1.6f).Turn("body", (0, -2), (0.8f, 2)).Up("lid", (0.2f, 0), (1, 4));
    }
}
