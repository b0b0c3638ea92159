/*
 * Builds the skeletons of the drones, each with a looping "idle" clip and a single "combo_1" shot.
 * Drone creates the movements of the body that all share, then hands both clips to the callbacks
 * of the entry in All, which animate the part that is special to it. The callbacks write their key
 * times for clips of 1.6 and 0.45 seconds, so a change to either duration in Drone must be carried
 * into them.
 */
using Engine;

namespace Game.Visuals;

/// <summary>The small companions: white balls with one eye and one moving part.</summary>
internal static class DroneFigures
{
    public static readonly FigureSet All = new()
    {
        ["BazookaDrone"] = () => Drone("Bazooka",
            idle => idle.Turn("body.tube", (0, -3), (0.8f, 3)),
            shot => shot
                .Turn("body.tube", (0, 0), (0.1f, -8), (0.2f, 6, Pace.Brake), (0.45f, 0))
                .Forth("body.tube", (0, 0), (0.12f, 0), (0.17f, -14, Pace.Brake), (0.45f, 0))),
        ["GatlingDrone"] = () => Drone("Gatling",
            _ => { },
            shot => shot
                .Forth("body.spin", (0, 0), (0.15f, -5, Pace.Brake), (0.25f, 0))
                .Show("body.spin", [.. Enumerable.Range(0, 9).Select(i => (i * 0.05f, i % 2 == 0 ? "body.spin.2" : "body.spin"))])),
        ["TimeDrone"] = () => Drone("Time",
            idle => idle.Turn("body.hand", (0, 0, Pace.Even), (1.6f, 360, Pace.Even)),
            shot => shot.Turn("body.hand", (0, 0), (0.45f, -720, Pace.Brake)).Turn("body", (0, 0), (0.08f, -12), (0.16f, 12), (0.24f, -12), (0.32f, 12), (0.45f, 0))),
        ["HealDrone"] = () => Drone("Heal",
            idle => idle.Turn("body.wing", [.. Flaps(1.6f)]),
            shot => shot.Turn("body.wing", [.. Flaps(0.45f)])),
        ["SpeedDrone"] = () => Drone("Speed",
            idle => idle.Wide("body.jet", [.. Flicker(1.6f)]),
            shot => shot.Wide("body.jet", (0, 1), (0.12f, 1.9f), (0.45f, 1)).Forth("body", (0, 0), (0.1f, -10), (0.2f, 22, Pace.Rush), (0.45f, 0))),
    };

    private static Skeleton Drone(string name, Action<Clip> idle, Action<Clip> shot)
    {
        // The tilt trails the bobbing by 0.2 seconds, which keeps the floating from looking stiff.
        Clip floating = Clip.Cycle("idle", 1.6f).Up("body", (0, -4), (0.8f, 4)).Turn("body", (0.2f, -3), (1, 3));
        // The callback returns nothing, so it has to change this clip in place.
        idle(floating);

        // The attack event at 0.12 falls while the body snaps from 1.1 to 0.92, so the shot leaves
        // with the recoil.
        Clip firing = Clip.Once("combo_1", 0.45f)
            .Squash("body", (0, 1), (0.1f, 1.1f), (0.16f, 0.92f, Pace.Rush), (0.3f, 1.02f), (0.45f, 1))
            .Event(0.12f, "attack_tracking")
            .MixedOver(0.04f);
        shot(firing);

        return new Skeleton($"{name}Drone", Skin.Take("drones", name, "body"), clips: [floating, firing])
        {
            Lags = [new Lag("body", Swings: 3, Damping: 0.5f)],
        };
    }

    private static IEnumerable<PoseKey> Flaps(float length)
    {
        // Rounds down to an even count, so that a loop ends on the opposite pose to its first: 1.6
        // gives 20 keys, and 0.45 gives 5, then 4.
        int count = (int)(length / 0.08f) / 2 * 2;
        return Enumerable.Range(0, count).Select(i => new PoseKey(length * i / count, i % 2 == 0 ? -26 : 22));
    }

    private static IEnumerable<PoseKey> Flicker(float length)
    {
        int count = (int)(length / 0.07f) / 2 * 2;
        // No key falls on the length itself, as the loop's first key follows there. For 1.6
        // seconds, 22 keys lie about 0.073 apart.
        return Enumerable.Range(0, count).Select(i => new PoseKey(length * i / count, i % 2 == 0 ? 1.15f : 0.75f));
    }
}
