using Engine;

namespace Game.Visuals;

/// <summary>Motions of machines: wheels turn evenly, and springs and hammers rattle.</summary>
internal static class ClockworkClips
{
    /// <summary>Turns a wheel through the whole clip. In a cycle, the angle must bring it back to the same picture.</summary>
    public static Clip Spin(this Clip clip, string bone, float degrees) => clip.Turn(bone, (0, 0), (clip.Duration - 0.001f, degrees, Pace.Even));

    /// <summary>Swings between two values, once in each period, and rests before and after.</summary>
    public static PoseKey[] Rattle(float from, float to, float period, float low, float high, float rest = 0)
    {
        List<PoseKey> keys = [(from, rest)];
        for (float time = from + period / 2; time < to - period / 4; time += period / 2)
            keys.Add((time, keys.Count % 2 == 0 ? low : high));

        return [.. keys, (to, rest)];
    }

    /// <summary>Tenses before each of some moments, kicks at it, and ends at rest.</summary>
    public static PoseKey[] Kicks(float[] times, float end, float back, float forward, float rest = 0) =>
    [
        (0, rest),
        .. times.SelectMany(time => new PoseKey[] { (time - 0.08f, back), (time, forward, Pace.Rush) }),
        (end, rest),
    ];

    public static Clip Attacks(this Clip clip, IEnumerable<float> times) => times.Aggregate(clip, static (attack, time) => attack.Event(time, "attack_tracking"));
}
