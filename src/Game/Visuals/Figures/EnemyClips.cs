using Engine;

namespace Game.Visuals;

/// <summary>
/// What the ordinary enemies of a family do alike: a lump on two stub feet. Its feet stand on the ground on their own, so
/// that the body can lean and hop over them.
/// </summary>
internal static class EnemyClips
{
    /// <summary>From the blow to the pose that is held, and how long it is held.</summary>
    public const float STRIKE = 0.08f;
    public const float HOLD = 0.3f;
    private const float Return = 0.25f;

    /// <summary>Breathes, and nods with its head a moment later.</summary>
    public static Clip Idle(float breath = 1.4f) => Clip.Cycle("idle", breath)
        .Squash("body", (0, 1), (breath / 2, 1.035f))
        .Turn("body", (0, -0.8f), (breath / 2, 0.8f))
        .MixedOver(0.15f);

    /// <summary>Waddles: the weight goes from foot to foot, and the foot without weight steps forward.</summary>
    public static Clip Move(float stride = 0.56f, float step = 10, float tilt = 4, float hop = 5)
    {
        float half = stride / 2;
        return Clip.Cycle("move", stride)
            .Turn("body", (0, -tilt), (half, tilt))
            .Up("body", (0, 0), (half / 2, hop), (half, 0), (half * 1.5f, hop))
            .Squash("body", (0, 1.03f), (half / 2, 0.98f), (half, 1.03f), (half * 1.5f, 0.98f))
            .Foot("foot.front", 0, half, step)
            .Foot("foot.back", half, half, step)
            .Event(half * 0.9f, "step")
            .Event(half * 1.9f, "step");
    }

    public static Clip GetHit() => Clip.Once("get_hit", 0.22f)
        .Turn("body", (0, 0), (0.04f, -13, Pace.Brake), (0.22f, 0))
        .Forth("body", (0, 0), (0.04f, -10, Pace.Brake), (0.22f, 0))
        .Squash("body", (0, 1), (0.04f, 0.86f, Pace.Brake), (0.13f, 1.08f), (0.22f, 1))
        .Added()
        .MixedOver(0);

    /// <summary>Swells and is gone; the effect of its death covers the moment and throws its mask.</summary>
    public static Clip Die() => Clip.Once("die", 0.5f)
        .Size("root", (0, 1), (0.08f, 1.2f, Pace.Brake), (0.14f, 0, Pace.Rush))
        .Turn("root", (0, 0), (0.08f, -8))
        .MixedOver(0);

    /// <summary>Grows out of nothing and shakes itself.</summary>
    public static Clip Appear() => Clip.Once("appear", 0.5f)
        .Size("root", (0, 0), (0.28f, 1, Pace.Beyond))
        .Turn("body", (0.2f, 0), (0.28f, -7), (0.37f, 6), (0.5f, 0))
        .MixedOver(0);

    /// <summary>
    /// An attack with its warning, its blow and a pose that is held for as long as it takes to punish it. What moves is
    /// added with <see cref="Blow"/>.
    /// </summary>
    public static Clip Attack(float warning, bool isHeavy = false)
    {
        Clip attack = Clip.Once("attack/combo_1", EndOf(warning))
            .Event(warning + STRIKE / 2, "attack_tracking")
            .Soft(0.08f, 0.12f)
            .MixedOver(0);
        return isHeavy ? attack.Warned(warning) : attack;
    }

    public static float EndOf(float warning) => warning + STRIKE + HOLD + Return;

    /// <summary>Slowly back against the direction of the blow, very fast forward, a moment of rest, and back to normal.</summary>
    public static PoseKey[] Blow(float warning, float back, float forward, float rest = 0) =>
    [
        (0, rest),
        (warning * 0.6f, rest + (back - rest) * 0.9f),
        (warning, back),
        (warning + STRIKE, forward, Pace.Rush),
        (warning + STRIKE + HOLD, rest + (forward - rest) * 0.85f),
        (EndOf(warning), rest),
    ];

    /// <summary>The sign over its head blinks until the blow.</summary>
    public static Clip Warned(this Clip clip, float warning)
    {
        const float blink = 0.12f;
        int count = Math.Max((int)(warning / blink / 2), 1);
        var keys = new (float, string)[count * 2];

        for (int i = 0; i < count; i++)
        {
            float start = warning - (count - i) * blink * 2;
            keys[i * 2] = (start, "warn");
            keys[i * 2 + 1] = (start + blink * 1.4f, "");
        }

        return clip.Show("warn", keys).Size("warn", (0, 0.72f));
    }

    /// <summary>The attack in three clips for skills that hold the warning or the blow: draws back, waits for it, strikes.</summary>
    public static IEnumerable<Clip> InPieces(Clip attack, float warning, string body = "body") =>
    [
        attack,
        attack.Cut("attack/combo_1_1", 0, warning),
        attack.Held("attack/combo_1_2", warning, 0.12f).Forth(body, (0, -1), (0.06f, 1)),
        attack.Cut("attack/combo_1_3", warning, EndOf(warning)),
    ];

    private static Clip Foot(this Clip clip, string foot, float start, float half, float step)
    {
        float stride = half * 2;
        PoseKey[] Keys(params (float Time, float Value)[] keys) =>
            [.. keys.Select(key => new PoseKey((key.Time + start) % stride, key.Value)).OrderBy(key => key.Time)];

        return clip
            .Forth(foot, Keys((0, step), (half, -step)))
            .Up(foot, Keys((0, 0), (half, 0), (half * 1.5f, step)))
            .Turn(foot, Keys((0.02f, -14), (half * 0.4f, 0), (half * 1.1f, 14), (half * 1.5f, 0)));
    }
}
