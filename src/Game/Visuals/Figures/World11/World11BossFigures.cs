/*
 * Describes two bosses as skeletons with timed clips and adds their factory methods to
 * BossFigures.All, so a skeleton is built only when an entry is called. LastHerald's attacks come
 * from Call, which derives pose, horn, sign and attack events from a warning time and a blast
 * count. Whirlregent's clips all pass through Whirls, which keeps the body's coils swinging
 * underneath; Rings and Command then add his strikes. Register has to run before the bosses are
 * looked up by name.
 */
using System.Numerics;
using Engine;

namespace Game.Visuals;

/// <summary>The two servants of the Starless Throne.</summary>
internal static class World11BossFigures
{
    private const string Attack = "attack_tracking";
    private const float CallWarning = 1.2f;
    private const float DuetWarning = 1.5f;

    /// <summary>How far ahead of the first face the second one of a duet appears.</summary>
    private const float SecondSign = 230;

    public static void Register()
    {
        BossFigures.All.Add("LastHerald", LastHerald);
        BossFigures.All.Add("Whirlregent", Whirlregent);
    }

    /// <summary>Before each call his armour drifts apart as if it drew breath, and the face of the blow's owner rises above him.</summary>
    private static Skeleton LastHerald() => BossFigures.Boss("LastHerald", "boss-herald",
    [
        BossClips.Idle().Up("head", (0.2f, -3), (1.2f, 9)).Turn("cape", (0.3f, -3), (1.3f, 4)).Turn("banner", (0.4f, -5), (1.4f, 5)),
        BossClips.Move().Turn("cape", (0.1f, 4), (0.55f, 12)),
        Call("attack/combo_1", "mesadon", CallWarning),
        Call("call/wheel", "tollhorn", CallWarning),
        Call("call/drops", "inkbell", CallWarning, blasts: 3),
        Call("call/laser", "pendulord", CallWarning),
        Call("call/hold", "pendulord", CallWarning).Held("call/hold", CallWarning, 0.2f).Forth("head", (0, -2), (0.1f, 2)),
        Call("duet/boulder", "mesadon", DuetWarning),
        Call("duet/wheel", "tollhorn", DuetWarning).Forth("tollhorn", (0, SecondSign)),
        Call("duet/laser", "pendulord", DuetWarning),
        Call("duet/drops", "inkbell", DuetWarning).Forth("inkbell", (0, SecondSign)),
    ], [new Lag("plume", Swings: 3, Damping: 0.25f), new Lag("banner", Swings: 2, Damping: 0.2f)],
    Sign("mesadon"), Sign("inkbell"), Sign("tollhorn"), Sign("pendulord"));

    /// <summary>Above the horn, clear of the damage numbers that rise from his helmet.</summary>
    private static SkinPart Sign(string owner) =>
        new(Sprites.Get($"world11-shots/sign.{owner}")) { Bone = owner, Parent = Skeleton.ROOT, IsHidden = true, Place = new Vector2(270, 630) };

    /// <summary>
    /// The warning is the time of the first blast in seconds, and each further blast follows 0.45
    /// later. The owner's name serves both as a bone and as the part shown on it, so it must match
    /// one of the Sign parts given to the skeleton.
    /// </summary>
    private static Clip Call(string name, string owner, float warning, int blasts = 1)
    {
        const float pause = 0.45f;
        // Three blasts after a warning of 1.2 give 1.2 + 2 * 0.45 = 2.1; a single blast gives the
        // warning itself.
        float last = warning + (blasts - 1) * pause;
        // Measured from the last blast, so the recovery follows the whole series. Lifted needs
        // this end to be later than last + 0.2, or its keys would be out of order.
        Clip call = Clip.Once(name, EnemyClips.EndOf(last));
        List<PoseKey> bell = [(0, 1), (warning - 0.1f, 0.86f)];

        for (int i = 0; i < blasts; i++)
        {
            float blast = warning + i * pause;
            // Each blast swells the horn and then sets a key 0.1 before the next would come: 0.9
            // to draw in again, or 1 after the last, so it ends at rest. Three blasts from 1.2
            // swell at 1.2, 1.65 and 2.1.
            bell.AddRange([(blast, 1.14f, Pace.Rush), (blast + pause - 0.1f, i < blasts - 1 ? 0.9f : 1)]);
            call.Event(blast, Attack);
        }

        return call
            .Size("horn", [.. bell])
            .Up("head", Lifted(34))
            .Turn("head", Lifted(-10))
            .Turn("arm.front", Lifted(48))
            .Up("arm.back", Lifted(16))
            .Turn("cape", Lifted(16))
            .Size("heart", Lifted(1.3f, rest: 1))
            .Show(owner, (0, owner))
            .Size(owner, (0, 0), (0.3f, 1, Pace.Beyond), (call.Duration - 0.15f, 1), (call.Duration, 0))
            .Soft(0.1f, 0.15f);

        // Raises a bone by 70% of the warning, holds it until 0.2 after the last blast and lets it
        // sink by the end. Sizes need a rest of 1, because 0 would shrink the bone to nothing at
        // both ends.
        PoseKey[] Lifted(float value, float rest = 0) => [(0, rest), (warning * 0.7f, value), (last + 0.2f, value), (call.Duration, rest)];
    }

    /// <summary>Whirlregent's crown lifts and spins for the rings, and his sceptre comes down for the whirlwinds.</summary>
    private static Skeleton Whirlregent() => BossFigures.Boss("Whirlregent", "boss-whirlregent",
    [
        Whirls(Clip.Cycle("idle", 2)).Up("torso", (0, 0), (1, 10)).Beat(2).MixedOver(0.2f)
            .Up("crown", (0.2f, 0), (1.2f, 12))
            .Turn("cloak.front", (0, -5), (0.5f, 5), (1, -4), (1.5f, 6))
            .Turn("cloak.back", (0.1f, 5), (0.6f, -5), (1.1f, 4), (1.6f, -6)),
        Whirls(Clip.Cycle("move", 1)).Turn("torso", (0, 7), (0.5f, 10)).Turn("cloak.front", (0, 6), (0.5f, 16)),
        Rings("rings", 1),
        Rings("tempest/rings", 1.4f),
        Command("attack/combo_1", 1, cloak: -34),
        Command("tempest", 1.2f, cloak: 30).Straining("torso", 1.2f),
    ], [new Lag("crown", Swings: 3, Damping: 0.3f)], EnemyFigures.Spot("rings", Skeleton.ROOT, new(0, 390)));

    /// <summary>The coils of his body swing round each other, twice a second.</summary>
    private static Clip Whirls(Clip clip)
    {
        for (int coil = 1; coil <= 3; coil++)
        {
            // Each coil runs 0.07 behind the one before, so the swing travels along the body. The
            // largest lag, 0.21, stays below the key spacing of 0.25, which keeps the last key
            // inside the idle and move cycles.
            float lag = coil * 0.07f;
            // One key each quarter second, so a 2 second cycle gets 8 and a 2.9 second clip gets
            // 11, the fraction being cut off. A cycle needs a length divisible by 0.5, or the
            // swing would jump where it wraps.
            clip.Forth($"coil.{coil}", [.. Enumerable.Range(0, (int)(clip.Duration * 4)).Select(i => new PoseKey(i * 0.25f + lag, i % 2 == 0 ? 12 : -12))]);
        }

        return clip;
    }

    /// <summary>Lasts until the third ring is laid.</summary>
    private static Clip Rings(string name, float warning)
    {
        float end = warning + 1.5f;

        // Nine keys alternate between 1 and -1, mirroring the crown so that it seems to spin. The
        // count must be odd for the crown to end the way it began.
        return Whirls(Clip.Once(name, end))
            .Up("crown", (0, 0), (warning, 60), (end - 0.3f, 60), (end, 0))
            .Wide("crown", [.. Enumerable.Range(0, 9).Select(i => new PoseKey(end * i / 8, i % 2 == 0 ? 1 : -1))])
            .Turn("cloak.front", (0, 0), (warning - 0.1f, -30), (warning + 0.1f, 22), (end, 0))
            .Turn("cloak.back", (0, 0), (warning - 0.1f, 30), (warning + 0.1f, -22), (end, 0))
            .Turn("arm.front", (0, 0), (warning, 60), (end, 0))
            .Size("heart", (0, 1), (warning, 1.3f), (end, 1))
            .Event(warning, Attack)
            .Warned(warning);
    }

    /// <summary>
    /// The cloak halves get opposite angles, so the sign of cloak picks which way they swing first.
    /// Here the attack event comes STRIKE after the warning, while Call and Rings put it right at
    /// the warning.
    /// </summary>
    private static Clip Command(string name, float warning, float cloak) => Whirls(Clip.Once(name, EnemyClips.EndOf(warning)))
        .Turn("arm.back", EnemyClips.Blow(warning, -46, 52))
        .Turn("cloak.front", EnemyClips.Blow(warning, cloak, 14))
        .Turn("cloak.back", EnemyClips.Blow(warning, -cloak, -14))
        .Up("torso", EnemyClips.Blow(warning, 26, -16))
        .Turn("head", EnemyClips.Blow(warning, -10, 10))
        .Size("heart", EnemyClips.Blow(warning, 1.3f, 0.95f, rest: 1))
        .Event(warning + EnemyClips.STRIKE, Attack)
        .Warned(warning);
}
