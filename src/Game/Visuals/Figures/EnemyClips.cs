using Engine;

namespace Game.Visuals;

/// <summary>
/// Clips that ordinary enemies share. Their feet stay on the ground independently of the body, so that it can lean
/// and hop.
/// </summary>
internal static class EnemyClips
{
    /// <summary>The duration of the hit, and how long its last pose is held.</summary>
    public const float STRIKE = 0.08f;
    public const float HOLD = 0.3f;
    private const float Return = 0.25f;

    /// <summary>Breathes, with the head nodding slightly later.</summary>
    public static Clip Idle(float breath = 1.4f) => Clip.Cycle("idle", breath)
        .Squash("body", (0, 1), (breath / 2, 1.035f))
        .Turn("body", (0, -0.8f), (breath / 2, 0.8f))
        .MixedOver(0.15f);

    /// <summary>Waddles from foot to foot.</summary>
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

    /// <summary>Swells and disappears. The death effect covers the moment and throws off the mask.</summary>
    public static Clip Die() => Clip.Once("die", 0.5f)
        .Size("root", (0, 1), (0.08f, 1.2f, Pace.Brake), (0.14f, 0, Pace.Rush))
        .Turn("root", (0, 0), (0.08f, -8))
        .MixedOver(0);

    /// <summary>Grows from nothing and shakes itself.</summary>
    public static Clip Appear() => Clip.Once("appear", 0.5f)
        .Size("root", (0, 0), (0.28f, 1, Pace.Beyond))
        .Turn("body", (0.2f, 0), (0.28f, -7), (0.37f, 6), (0.5f, 0))
        .MixedOver(0);

    /// <summary>
    /// An attack with a warning, a hit, and a pose that is held long enough for the player to strike back. Add
    /// movements with <see cref="Blow"/>.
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

    /// <summary>Moves slowly back, then very fast forward, rests for a moment and returns.</summary>
    public static PoseKey[] Blow(float warning, float back, float forward, float rest = 0) =>
    [
        (0, rest),
        (warning * 0.6f, rest + (back - rest) * 0.9f),
        (warning, back),
        (warning + STRIKE, forward, Pace.Rush),
        (warning + STRIKE + HOLD, rest + (forward - rest) * 0.85f),
        (EndOf(warning), rest),
    ];

    /// <summary>The sign above its head blinks until the attack.</summary>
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

    /// <summary>The attack in three clips (wind-up, wait, hit), for skills that control their timing.</summary>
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
