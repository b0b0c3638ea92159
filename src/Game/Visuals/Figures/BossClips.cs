using Engine;

namespace Game.Visuals;

/// <summary>
/// Clips that bosses share. A typical boss has huge arms, and legs that stay on the ground independently of the
/// body.
/// </summary>
internal static class BossClips
{
    /// <summary>The body breathes and the heart beats.</summary>
    public static Clip Idle(float breath = 2) => Clip.Cycle("idle", breath)
        .Squash("torso", (0, 1), (breath / 2, 1.02f))
        .Up("head", (0.12f, 0), (breath / 2 + 0.12f, -5))
        .Turn("head", (0.12f, -1), (breath / 2 + 0.12f, 1))
        .Turn("arm.front", (0.15f, -2), (breath / 2 + 0.15f, 3))
        .Turn("arm.back", (0.15f, 2), (breath / 2 + 0.15f, -3))
        .Beat(breath)
        .MixedOver(0.2f);

    /// <summary>Steps from leg to leg, with arms that swing late.</summary>
    public static Clip Move(float stride = 0.9f)
    {
        float half = stride / 2;
        return Clip.Cycle("move", stride)
            .Turn("torso", (0, -4), (half, 4))
            .Up("torso", (0, 0), (half / 2, 10), (half, 0), (half * 1.5f, 10))
            .Squash("torso", (0, 1.03f), (half / 2, 0.99f), (half, 1.03f), (half * 1.5f, 0.99f))
            .Turn("head", (0.08f, 3), (half + 0.08f, -3))
            .Turn("arm.front", (0.06f, -12), (half + 0.06f, 14))
            .Turn("arm.back", (0.06f, -12), (half + 0.06f, 12))
            .Forth("leg.front", (0, 18), (half, -18))
            .Up("leg.front", (0, 0), (half, 0), (half * 1.5f, 20))
            .Turn("leg.front", (0, -8), (half, 8), (half * 1.5f, 0))
            .Forth("leg.back", (0, -18), (half, 18))
            .Up("leg.back", (0, 0), (half / 2, 20), (half, 0))
            .Turn("leg.back", (0, 8), (half / 2, 0), (half, -8))
            .Event(half * 0.95f, "step")
            .Event(half * 1.95f, "step");
    }

    /// <summary>Trembles, sinks to its knees and bursts. The death effect covers the end.</summary>
    public static Clip Die() => Clip.Once("die", 2)
        .Forth("root", (0, 0), (0.06f, 7), (0.14f, -7), (0.22f, 8), (0.3f, -8), (0.4f, 8), (0.5f, -8), (0.6f, 8), (0.7f, -8), (0.8f, 6), (0.9f, -6), (1, 0))
        .Turn("torso", (0, 0), (0.2f, -8), (0.9f, 4), (1.3f, 12))
        .Up("torso", (0, 0), (0.9f, -6), (1.2f, -34, Pace.Rush))
        .Turn("head", (0, 0), (0.25f, -14), (1.2f, 16))
        .Turn("arm.front", (0, 0), (0.3f, 34), (1.25f, -10))
        .Turn("arm.back", (0, 0), (0.3f, -34), (1.25f, 10))
        .Size("root", (0, 1), (1.45f, 1), (1.55f, 1.15f, Pace.Brake), (1.66f, 0, Pace.Rush))
        .Event(1.2f, "land")
        .Event(1.5f, "burst")
        .MixedOver(0.05f);

    /// <summary>Drops in from above, or rises from below.</summary>
    public static Clip Appear(float raise = 60) => Clip.Once("appear", 1.1f)
        .Up("root", (0, 900), (0.4f, 0, Pace.Rush))
        .Squash("root", (0, 0.9f), (0.4f, 0.92f), (0.46f, 1.16f, Pace.Brake), (0.7f, 0.97f), (0.9f, 1))
        .Turn("arm.front", (0, raise), (0.4f, raise * 0.8f), (0.52f, -18), (0.9f, 0))
        .Turn("arm.back", (0, -raise), (0.4f, -raise * 0.8f), (0.52f, 18), (0.9f, 0))
        .Turn("head", (0, -6), (0.46f, 14), (0.75f, -4), (1, 0))
        .Event(0.4f, "land")
        .MixedOver(0);

    /// <summary>The common part of all attacks: the warning sign, the swelling weak spot and the attack event.</summary>
    public static Clip Blow(string name, float warning) => Clip.Once(name, EnemyClips.EndOf(warning))
        .Size("heart", EnemyClips.Blow(warning, 1.3f, 0.95f, rest: 1))
        .Event(warning + EnemyClips.STRIKE / 2, "attack_tracking")
        .Warned(warning);

    /// <summary>Raises both fists, holds them for a moment and brings them down.</summary>
    /// <param name="name">The clip's name.</param>
    /// <param name="warning">Seconds until the fists come down.</param>
    /// <param name="raise">The angle in degrees by which the arms are raised.</param>
    /// <param name="down">The angle in degrees by which they swing down beyond the rest pose.</param>
    public static Clip Slam(string name, float warning, float raise = 112, float down = -22) => Clip.Once(name, EnemyClips.EndOf(warning) + 0.2f)
        .Turn("arm.back", EnemyClips.Blow(warning, -raise, -down))
        .Turn("arm.front", EnemyClips.Blow(warning, raise, down))
        .Turn("torso", EnemyClips.Blow(warning, -6, 9))
        .Up("torso", EnemyClips.Blow(warning, 8, -34))
        .Squash("torso", EnemyClips.Blow(warning, 0.97f, 1.07f, rest: 1))
        .Turn("head", EnemyClips.Blow(warning, -9, 8))
        .Up("head", EnemyClips.Blow(warning, 8, -16))
        .Size("heart", EnemyClips.Blow(warning, 1.18f, 0.95f, rest: 1))
        .Straining("torso", warning)
        .Event(warning + EnemyClips.STRIKE, "attack_tracking")
        .MixedOver(0.12f)
        .Warned(warning);

    /// <summary>Raises an object in one fist and throws it.</summary>
    public static Clip Throw(string name, float warning) => Clip.Once(name, EnemyClips.EndOf(warning) + 0.1f)
        .Turn("arm.back", EnemyClips.Blow(warning, -78, 20))
        .Turn("arm.front", EnemyClips.Blow(warning, -8, 30))
        .Turn("torso", EnemyClips.Blow(warning, -7, 10))
        .Turn("head", EnemyClips.Blow(warning, -5, 7))
        .Size("heart", EnemyClips.Blow(warning, 1.2f, 0.95f, rest: 1))
        .Straining("torso", warning)
        .Event(warning + EnemyClips.STRIKE / 2, "attack_tracking")
        .MixedOver(0.12f)
        .Warned(warning);

    /// <summary>A jump in five clips: crouching, rising, floating, falling and landing.</summary>
    public static IEnumerable<Clip> Leap() =>
    [
        Clip.Once("jump/start", 0.9f)
            .Squash("root", (0, 1), (0.6f, 1.14f), (0.8f, 1.16f), (0.88f, 0.9f, Pace.Rush))
            .Turn("arm.front", (0, 0), (0.6f, 36), (0.8f, 40), (0.9f, -30, Pace.Rush))
            .Turn("arm.back", (0, 0), (0.6f, -30), (0.8f, -34), (0.9f, 30, Pace.Rush))
            .Turn("head", (0, 0), (0.6f, 10), (0.9f, -8))
            .Event(0.84f, "jump_tracking")
            .MixedOver(0.12f)
            .Warned(0.8f),
        Airborne("jump/up", arms: -26, legs: 14, tall: 1.08f),
        Airborne("jump/highest", arms: 50, legs: -12, tall: 0.98f),
        Airborne("jump/down", arms: 96, legs: -20, tall: 1.05f),
        Clip.Once("jump/grounding", 0.7f)
            .Squash("root", (0, 1.2f), (0.08f, 1.22f), (0.26f, 0.96f), (0.45f, 1.02f), (0.6f, 1))
            .Turn("arm.front", (0, 60), (0.07f, -26, Pace.Rush), (0.4f, -18), (0.7f, 0))
            .Turn("arm.back", (0, -60), (0.07f, 26, Pace.Rush), (0.4f, 18), (0.7f, 0))
            .Turn("head", (0, 0), (0.1f, 14), (0.4f, -3), (0.7f, 0))
            .Event(0, "attack_tracking")
            .MixedOver(0),
    ];

    /// <summary>An attack of variable length in three clips: start, loop and end.</summary>
    public static IEnumerable<Clip> Channel(string name, Clip start, float breath = 0.3f, Action<Clip>? add = null)
    {
        Clip loop = start.Held($"{name}/loop", start.Duration, breath).Squash("torso", (0, 1.02f), (breath / 2, 1.05f));
        add?.Invoke(loop);
        Clip end = Clip.Once($"{name}/end", 0.4f).MixedOver(0.35f);
        return [start, loop, end];
    }

    /// <summary>Trembles increasingly under a raised weight until the attack releases it.</summary>
    public static Clip Straining(this Clip clip, string bone, float warning)
    {
        const float shake = 0.04f;
        const float reach = 5;
        float start = warning * 0.55f;
        List<PoseKey> keys = [(0, 0)];

        for (float time = start; time < warning - shake; time += shake)
            keys.Add((time, reach * (time - start) / (warning - start) * (keys.Count % 2 == 0 ? 1 : -1)));

        return clip.Forth(bone, [.. keys, (warning, 0)]);
    }

    public static Clip Beat(this Clip clip, float length)
    {
        List<PoseKey> keys = [];

        for (float time = 0; time < length - 0.5f; time += 1)
            keys.AddRange([(time, 1), (time + 0.12f, 1.09f), (time + 0.3f, 1), (time + 0.4f, 1.05f), (time + 0.6f, 1)]);

        return clip.Size("heart", [.. keys]);
    }

    private static Clip Airborne(string name, float arms, float legs, float tall) => Clip.Cycle(name, 0.4f)
        .Turn("arm.front", (0, arms), (0.2f, arms + 5))
        .Turn("arm.back", (0, -arms), (0.2f, -arms - 5))
        .Turn("leg.front", (0, legs))
        .Turn("leg.back", (0, -legs))
        .Squash("root", (0, 2 - tall))
        .MixedOver(0.12f);
}
