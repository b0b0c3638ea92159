/*
 * Creates the clips that a hero's skeleton is built with. HeroFigure calls Of with the manner of a
 * hero, which shapes only standing and running; the other clips are the same for all heroes. Habit
 * is handed to the skeleton separately and moves parts such as wings, tail and flames. The legs
 * hang on the torso, so clips that move the torso give the legs an opposite movement to keep the
 * boots on the ground, through Sink or, while running, through Leg.
 */
using Engine;

namespace Game.Visuals;

/// <summary>All clips of the heroes. Both arms always rotate together, so that both hands stay on the gun.</summary>
internal static class HeroClips
{
    /// <summary>
    /// Seconds for one running cycle of two steps. The key times in Leg are written for this value
    /// and reach 0.47, so they have to be changed with it. The Stride of a manner is something
    /// else: the angle that a leg swings.
    /// </summary>
    private const float Stride = 0.5f;
    /// <summary>
    /// Has to be an even multiple of each interval passed to Alternating, so that the last key
    /// holds the second value and the cycle continues with the first. An interval of 0.3 gives 8
    /// keys and 0.15 gives 16. The count is rounded before the cast, because a quotient just below
    /// 8 would otherwise become 7.
    /// </summary>
    private const float HabitSeconds = 2.4f;

    /// <summary>
    /// The "fight" clips hold the arms without slack, and the "normal" ones add the slack of the
    /// manner. Running backwards is a run with its own slight lean of -2, reversed and renamed. No
    /// clip is called "idle", which is why Figures falls back to "idle/fight" for heroes.
    /// </summary>
    public static IEnumerable<Clip> Of(HeroManner manner) =>
    [
        Idle("idle/fight", manner, slack: 0),
        Idle("idle/normal", manner, manner.Slack),
        Run("run/fight", manner, slack: 0),
        Run("run/normal", manner, manner.Slack),
        Run("run", manner with { Lean = -2 }, slack: 0).Backwards("run/back"),
        Rise(),
        DoubleJump(),
        Fall(),
        Land(),
        Climb(),
        LeaveWall(),
        Die(),
        GetHit(),
        Shoot(),
        Blink(),
        Win(),
    ];

    /// <summary>The independent movement of outfits and guns.</summary>
    public static Clip Habit => Clip.Cycle("habit", HabitSeconds)
        .Turn("wing.front", (0, -5), (0.6f, 7), (1.2f, -5), (1.8f, 7))
        .Turn("wing.back", (0.1f, -5), (0.7f, 7), (1.3f, -5), (1.9f, 7))
        .Up("halo", (0, -2), (1.2f, 3))
        .Turn("tail", (0, -6), (0.3f, 6), (0.6f, -6), (0.9f, 0))
        .Size("flame", Alternating(0.15f, 1.15f, 0.85f))
        .Turn("plume.1", (0, 6), (0.5f, 6), (1, -22), (1.4f, -22), (1.9f, 9))
        .Turn("plume.2", (0, 3), (0.5f, 3), (1, -11), (1.4f, -11), (1.9f, 5))
        .Turn("plume.4", (0, -3), (0.5f, -3), (1, 11), (1.4f, 11), (1.9f, -5))
        .Turn("plume.5", (0, -6), (0.5f, -6), (1, 22), (1.4f, 22), (1.9f, -9))
        .Wide("flutter.front", Alternating(0.3f, 1, 0.68f))
        .Wide("flutter.back", Alternating(0.3f, 1, 0.76f))
        .Turn("antenna.front", Alternating(0.6f, -7, 5))
        .Turn("antenna.back", Alternating(0.6f, 6, -4))
        .Size("gun.pilot", Alternating(0.1f, 1.1f, 0.8f))
        .Fade("gun.energy", (0, 1), (0.4f, 0.6f), (0.8f, 1), (1.2f, 0.6f), (1.6f, 1), (2, 0.6f))
        .Turn("gun.ribbon", (0, -8), (0.6f, 8), (1.2f, -8), (1.8f, 8));

    /// <summary>
    /// The slack is an angle added to both arms, and an eighth of it goes to the head. With 24 the
    /// arms move between 24 and 26.5 and the head between 3 and 4.5. Head and arms follow the body
    /// 0.1 and 0.05 seconds late.
    /// </summary>
    private static Clip Idle(string name, HeroManner manner, float slack)
    {
        float breath = manner.Breath;
        return Clip.Cycle(name, breath)
            .Sink((0, 0), (breath / 2, 3))
            .Up("head", (0.1f, 0), (breath / 2 + 0.1f, -2))
            .Turn("head", (0.1f, slack / 8), (breath / 2 + 0.1f, slack / 8 + 1.5f))
            .Arms((0.05f, slack), (breath / 2 + 0.05f, slack + 2.5f))
            .Turn("scarf", (0, -8), (breath / 2, 8))
            .MixedOver(0.15f);
    }

    /// <summary>
    /// The torso is lowest when a boot touches the ground, at 0 and 0.25, and highest at 0.125 and
    /// 0.375, when the leg on the ground is upright. The arms subtract the lean so that the gun
    /// stays about level: with a lean of 14 and no slack they turn between -15 and -12.
    /// </summary>
    private static Clip Run(string name, HeroManner manner, float slack)
    {
        float half = Stride / 2;
        // The two legs make the same movement half a cycle apart. Each "step" comes 0.02 seconds
        // after a leg touches the ground.
        return Clip.Cycle(name, Stride)
            .Turn("torso", (0, manner.Lean + 1.5f), (half / 2, manner.Lean - 1.5f), (half, manner.Lean + 1.5f), (half * 1.5f, manner.Lean - 1.5f))
            .Up("torso", (0, 0), (half / 2, manner.Bounce), (half, 0), (half * 1.5f, manner.Bounce))
            .Leg("leg.front", start: 0, hip: 22, manner)
            .Leg("leg.back", start: half, hip: -22, manner)
            .Turn("head", (0.05f, -4), (half / 2 + 0.05f, -2), (half + 0.05f, -4), (half * 1.5f + 0.05f, -2))
            .Arms((0.03f, slack - manner.Lean - 1), (half + 0.03f, slack - manner.Lean + 2))
            .Turn("scarf", (0, 15), (half / 2, 30), (half, 15), (half * 1.5f, 30))
            .Event(0.02f, "step")
            .Event(half + 0.02f, "step");
    }

    /// <summary>
    /// The movement of a leg while running: it touches the ground in front, pushes off behind and swings forward
    /// again.
    /// </summary>
    /// <param name="clip">The running clip.</param>
    /// <param name="leg">The leg's bone.</param>
    /// <param name="start">The time at which the leg touches the ground.</param>
    /// <param name="hip">The movement of its hip: forward in front and back behind.</param>
    /// <param name="manner">The hero's way of moving.</param>
    private static Clip Leg(this Clip clip, string leg, float start, float hip, HeroManner manner)
    {
        // In degrees; negative angles are in front of the body. In the table below, the boot is on
        // the ground up to 0.2 seconds, with no lift, and in the air from 0.27 on. The times have
        // to stay below the length of the cycle.
        float reach = manner.Stride;
        (float Time, float Angle, float Lift)[] way =
        [
            (0, -reach, 0), (0.05f, -reach * 0.7f, 0), (0.125f, 0, 0), (0.2f, reach * 0.75f, 0),
            (0.27f, reach * 1.2f, 5), (0.34f, reach * 0.8f, 13), (0.42f, -reach * 0.4f, 9), (0.47f, -reach * 0.95f, 3),
        ];

        var turn = new PoseKey[way.Length];
        var up = new PoseKey[way.Length];
        var forth = new PoseKey[way.Length];

        for (int i = 0; i < way.Length; i++)
        {
            // The height of the torso at this moment, as a curve through the bounce keys of Run: 0
            // at 0, the full bounce at 0.125 and 0 again at 0.25. It repeats every half cycle, so
            // the unshifted time is right for both legs.
            float body = manner.Bounce / 2 * (1 - MathF.Cos(way[i].Time / Stride * 2 * MathF.Tau));
            // Wraps keys of the back leg into the cycle: 0.34 + 0.25 becomes 0.09.
            float time = (way[i].Time + start) % Stride;
            turn[i] = (time, way[i].Angle);
            // Raises the leg by what the tilted boot would sink into the ground, and takes back
            // the bounce that the leg inherits from the torso. Without a lift, the boot stays on
            // the ground.
            up[i] = (time, BootBelow(way[i].Angle + manner.Lean) - body + way[i].Lift);
            // The comparison reads as (angle < 0) == (hip > 0). The front leg's hip moves 19.8
            // forward while its foot is in front, the back leg's hip 19.8 back while its foot is
            // behind or below; otherwise the hip stays in place.
            forth[i] = (time, hip * (way[i].Angle < 0 == hip > 0 ? 0.9f : 0));
        }

        // Wrapping leaves the back leg's keys out of order, from 0.25 to 0.45 and then from 0.02
        // to 0.22, so they are sorted first.
        return clip.Turn(leg, Sorted(turn)).Up(leg, Sorted(up)).Forth(leg, Sorted(forth));
    }

    /// <summary>
    /// How much lower the heel or toe is when a straight leg is rotated, so that the leg can be raised by the same
    /// amount.
    /// </summary>
    private static float BootBelow(float angle)
    {
        const float length = 43;
        const float boot = 20;
        (float sin, float cos) = MathF.SinCos(angle * (MathF.PI / 180));
        // At 0 degrees the result is 0. At 30 degrees it is 10 + 37.2 - 43, about 4.2. The
        // absolute value treats heel and toe alike. For steep angles the result is negative, and
        // the leg is lowered instead.
        return MathF.Abs(sin) * boot + cos * length - length;
    }

    /// <summary>
    /// A cycle, because the length of a jump is not known in advance. Tracks with a single key hold
    /// their value.
    /// </summary>
    private static Clip Rise() => Clip.Cycle("jump/up", 0.4f)
        .Turn("leg.front", (0, 30), (0.2f, 34))
        .Turn("leg.back", (0, -24), (0.2f, -28))
        .Up("leg.back", (0, 7))
        .Turn("torso", (0, 4))
        .Turn("head", (0, -7))
        .Arms((0, -3), (0.2f, 0))
        .Turn("scarf", (0, -20), (0.2f, -12))
        .Tall("root", (0, 1.04f))
        .Wide("root", (0, 0.97f))
        .MixedOver(0.06f);

    /// <summary>A somersault around the body's centre.</summary>
    private static Clip DoubleJump()
    {
        // The root turns around its own origin at the feet. Shifting it along a circle of this
        // radius keeps a point 100 above the feet in place: after a quarter turn the shift is -100
        // forward and 100 up, after a half turn 0 and 200.
        const float middle = 100;
        const float length = 0.36f;
        // One key for every 30 degrees, and one more to close the circle. With fewer keys the
        // straight paths between them would cut the circle visibly.
        const int keys = 12;
        var turn = new PoseKey[keys + 1];
        var forth = new PoseKey[keys + 1];
        var up = new PoseKey[keys + 1];

        for (int i = 0; i <= keys; i++)
        {
            float share = (float)i / keys;
            (float sin, float cos) = MathF.SinCos(share * MathF.Tau);
            // An even pace keeps the spin from slowing down at each key.
            turn[i] = (share * length, share * 360, Pace.Even);
            forth[i] = (share * length, -sin * middle, Pace.Even);
            up[i] = (share * length, (1 - cos) * middle, Pace.Even);
        }

        // Legs and head end as they began, in the pose with which "jump/up" starts, and a full
        // turn equals none, so that clip can follow without a jerk.
        return Clip.Once("jump/double", length)
            .Turn("root", turn)
            .Forth("root", forth)
            .Up("root", up)
            .Turn("leg.front", (0, 30), (0.1f, -60), (0.28f, -50), (length, 30))
            .Turn("leg.back", (0, -24), (0.1f, -70), (0.28f, -60), (length, -24))
            .Up("leg.front", (0, 0), (0.1f, 12), (0.28f, 12), (length, 0))
            .Up("leg.back", (0, 7), (0.1f, 14), (0.28f, 14), (length, 7))
            .Turn("head", (0, -7), (0.12f, 14), (length, -7))
            .Turn("scarf", (0, 0), (0.15f, 40), (length, -10));
    }

    /// <summary>
    /// Mixed in more slowly than "jump/up", since the change comes at the top of a jump, where the
    /// movement is slow.
    /// </summary>
    private static Clip Fall() => Clip.Cycle("jump/down", 0.3f)
        .Turn("leg.front", (0, 26), (0.15f, 20))
        .Turn("leg.back", (0, -34), (0.15f, -28))
        .Turn("torso", (0, -3))
        .Turn("head", (0, 6))
        .Arms((0, -6), (0.15f, -3))
        .Turn("scarf", (0, 44), (0.15f, 56))
        .MixedOver(0.14f);

    /// <summary>The knees bend and then overshoot slightly.</summary>
    private static Clip Land() => Clip.Once("jump/grounding", 0.3f)
        .Squash("root", (0, 1.15f), (0.08f, 1.15f), (0.17f, 0.96f), (0.3f, 1))
        .Sink((0, 4), (0.07f, 9), (0.2f, -1), (0.3f, 0))
        .Turn("torso", (0, 8), (0.08f, 10), (0.3f, 0))
        .Turn("leg.front", (0, 4), (0.08f, 8), (0.22f, 0))
        .Turn("leg.back", (0, -26), (0.08f, -26), (0.22f, 0))
        .Turn("head", (0, 0), (0.1f, 10), (0.3f, 0))
        .Arms((0, 4), (0.1f, 10), (0.3f, 0))
        .Turn("scarf", (0, 50), (0.12f, 20), (0.3f, -6))
        .Event(0, "land")
        .MixedOver(0);

    /// <summary>Slides down a wall with the boots against it.</summary>
    private static Clip Climb() => Clip.Cycle("climb/start", 0.4f)
        .Turn("torso", (0, -10), (0.2f, -8))
        .Forth("torso", (0, 4))
        .Turn("leg.front", (0, -48), (0.2f, -52))
        .Turn("leg.back", (0, -22), (0.2f, -18))
        .Up("leg.front", (0, 8))
        .Turn("head", (0, 8), (0.2f, 10))
        .Arms((0, 72), (0.2f, 75))
        .Turn("scarf", (0, 30), (0.2f, 42))
        .Event(0, "slide");

    /// <summary>
    /// A milder form of the pose in Climb, with the arms at 40 instead of 72 and the front leg at
    /// -18 instead of -48, and without the "slide" event.
    /// </summary>
    private static Clip LeaveWall() => Clip.Cycle("climb/grounding", 0.4f)
        .Turn("torso", (0, -6), (0.2f, -5))
        .Turn("leg.front", (0, -18), (0.2f, -20))
        .Turn("leg.back", (0, 10))
        .Turn("head", (0, 6))
        .Arms((0, 40), (0.2f, 42))
        .Turn("scarf", (0, -4), (0.2f, 6));

    /// <summary>Falls on the back, bounces once and stays down.</summary>
    private static Clip Die() => Clip.Once("die/1", 1.1f)
        .Turn("root", (0, 0), (0.3f, -58, Pace.Brake), (0.46f, -84, Pace.Rush), (0.58f, -78, Pace.Brake), (0.7f, -86, Pace.Rush))
        .Up("root", (0, 0), (0.22f, 52, Pace.Brake), (0.46f, 50, Pace.Rush), (0.58f, 62, Pace.Brake), (0.7f, 50, Pace.Rush))
        .Forth("root", (0, 0), (0.46f, 30, Pace.Even), (0.7f, 36, Pace.Brake))
        .Turn("torso", (0, 0), (0.1f, -14), (0.46f, 8), (0.7f, 2))
        .Turn("leg.front", (0, 0), (0.25f, -50), (0.5f, -20), (0.62f, -34), (0.8f, 16))
        .Turn("leg.back", (0, 0), (0.25f, -30), (0.5f, -44), (0.62f, -50), (0.85f, 2))
        .Turn("head", (0, 0), (0.12f, -16), (0.4f, 16), (0.5f, -6), (0.7f, 0))
        .Arms((0, 0), (0.25f, -46), (0.5f, 30), (0.62f, 14), (0.8f, 82, Pace.Rush))
        .Turn("scarf", (0, 0), (0.25f, 60), (0.5f, 100), (0.9f, 88))
        .Show("eyes", (0, "eyes.hurt"), (0.72f, "eyes.shut"))
        .Event(0.46f, "land")
        .MixedOver(0.04f);

    /// <summary>
    /// Added to the running clip, so a hero can be hit while running or jumping. All angles return
    /// to 0 and leave nothing behind. The legs turn against the torso so that the feet stay where
    /// they are.
    /// </summary>
    private static Clip GetHit() => Clip.Once("get_hit/1", 0.24f)
        .Turn("torso", (0, 0), (0.04f, -12, Pace.Brake), (0.24f, 0))
        .Turn("leg.front", (0, 0), (0.04f, 12, Pace.Brake), (0.24f, 0))
        .Turn("leg.back", (0, 0), (0.04f, 12, Pace.Brake), (0.24f, 0))
        .Turn("head", (0, 0), (0.07f, -9), (0.24f, 0))
        .Show("eyes", (0, "eyes.hurt"))
        .Added()
        .MixedOver(0);

    /// <summary>
    /// One clip serves all guns, so it also moves parts that belong to particular guns, such as
    /// "gun.string". Being added, it works in any pose, and all recoil is back at 0 by 0.15
    /// seconds.
    /// </summary>
    private static Clip Shoot() => Clip.Once("attack/normal", 0.15f)
        .Forth("gun", (0, 0), (0.03f, -3, Pace.Brake), (0.15f, 0))
        .ArmsForth((0, 0), (0.03f, -5, Pace.Brake), (0.15f, 0))
        .Arms((0, 0), (0.03f, -3, Pace.Brake), (0.15f, 0))
        .Forth("torso", (0, 0), (0.03f, -2, Pace.Brake), (0.15f, 0))
        .Show("gun.star", (0, ""), (0.08f, "gun.star"))
        .Size("gun.star", (0.08f, 0.2f), (0.15f, 1))
        .Turn("gun.jaw", (0, 0), (0.03f, 16, Pace.Brake), (0.15f, 0))
        .Forth("gun.string", (0, 0), (0.03f, 8, Pace.Brake), (0.15f, 0))
        .Show("gun.spin", (0, "gun.spin.2"), (0.05f, "gun.spin"), (0.1f, "gun.spin.2"))
        .Show("gun.bolt", (0, ""), (0.12f, "gun.bolt"))
        .Event(0, "attack_tracking")
        .Added()
        .MixedOver(0);

    /// <summary>
    /// Shows the normal eyes again at 0.1, shortly before the clip ends.
    /// </summary>
    private static Clip Blink() => Clip.Once("blink", 0.12f)
        .Show("eyes", (0, "eyes.shut"), (0.1f, "eyes"))
        .Added()
        .MixedOver(0);

    /// <summary>Hops with a raised fist.</summary>
    private static Clip Win() => Clip.Cycle("win", 0.7f)
        .Squash("root", (0, 1.1f), (0.1f, 0.96f), (0.5f, 0.98f), (0.62f, 1.08f))
        .Up("root", (0.06f, 0), (0.3f, 34, Pace.Brake), (0.55f, 0, Pace.Rush))
        .Turn("leg.front", (0, 0), (0.3f, 28), (0.55f, 0))
        .Turn("leg.back", (0, 0), (0.3f, -26), (0.55f, 0))
        .Turn("arm.front", (0, 14), (0.3f, 8))
        .Turn("arm.back", (0, -46), (0.3f, -58))
        .Forth("arm.back", (0, 30))
        .Turn("head", (0, 2), (0.3f, -6))
        .Turn("scarf", (0, 20), (0.2f, -16), (0.5f, 40))
        .Show("eyes", (0, "eyes.joy"))
        .MixedOver(0.12f);

    /// <summary>Lowers the body while the feet stay on the ground.</summary>
    private static Clip Sink(this Clip clip, params ReadOnlySpan<PoseKey> keys)
    {
        Span<PoseKey> down = stackalloc PoseKey[keys.Length];

        for (int i = 0; i < keys.Length; i++)
            down[i] = keys[i] with { Value = -keys[i].Value };

        // The legs hang on the torso, so raising them by the amount that the torso sinks keeps the
        // feet in place. A key of 3 moves the torso to -3 and the legs to 3; a negative key, as in
        // Land, raises the body.
        return clip.Up("torso", down).Up("leg.front", keys).Up("leg.back", keys);
    }

    /// <summary>
    /// Gives both arms the same keys, without which a hand would leave the gun. Win does not use
    /// it, because there one fist is raised.
    /// </summary>
    private static Clip Arms(this Clip clip, params ReadOnlySpan<PoseKey> keys) =>
        clip.Turn("arm.front", keys).Turn("arm.back", keys);

    private static Clip ArmsForth(this Clip clip, params ReadOnlySpan<PoseKey> keys) =>
        clip.Forth("arm.front", keys).Forth("arm.back", keys);

    /// <summary>Keys that alternate between two values during the whole clip.</summary>
    private static PoseKey[] Alternating(float interval, float first, float second) =>
        [.. Enumerable.Range(0, (int)MathF.Round(HabitSeconds / interval)).Select(i => new PoseKey(i * interval, i % 2 == 0 ? first : second))];

    private static PoseKey[] Sorted(params PoseKey[] keys) => [.. keys.OrderBy(key => key.Time)];
}
