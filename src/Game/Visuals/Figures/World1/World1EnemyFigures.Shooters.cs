/*
 * Builds the skeletons of the ranged enemies, one method for each, which Register hands out as
 * factories. A method starts an attack clip from its warning, the seconds before the strike,
 * chains tracks for single body parts onto it, and passes it on with an idle and a move clip.
 * Duskwing assembles its Skeleton itself; the other methods here go through Lump. The same warning
 * goes into Attack, Blow and Lump, so that the parts strike together; a different number in one of
 * them would pull its part out of time. Parts are named by plain strings, which must match the
 * names in the sprite set.
 */
using System.Numerics;
using Engine;
using static Game.Visuals.EnemyFigures;

namespace Game.Visuals;

/// <summary>Enemies that shoot or throw.</summary>
internal static partial class World1EnemyFigures
{
    /// <summary>Levels its log, which kicks when it fires.</summary>
    private static Skeleton Logback()
    {
        const float warning = 0.5f;
        // The log tips to -20 in the wind-up and to 3 at the strike, while Forth takes it from -3
        // to -15, which is the recoil. Scale tracks such as Squash pass rest: 1, because an
        // unscaled part has 1, where an unturned or unshifted one has 0.
        Clip attack = EnemyClips.Attack(warning)
            .Turn("log", EnemyClips.Blow(warning, -20, 3))
            .Forth("log", EnemyClips.Blow(warning, -3, -15))
            .Turn("body", EnemyClips.Blow(warning, 5, -7))
            .Squash("body", EnemyClips.Blow(warning, 1.07f, 0.97f, rest: 1))
            .Forth("arm", EnemyClips.Blow(warning, -2, -10))
            .Turn("arm", EnemyClips.Blow(warning, -10, 0));

        // The move keys of the log lie 0.35 s apart, half of the 0.7 stride, so it swings equally
        // long both ways. They have to move along if the stride changes.
        return Lump("Logback", "enemy-logback", warning, attack,
            EnemyClips.Idle().Turn("log", (0.1f, -1.5f), (0.8f, 1.5f)),
            EnemyClips.Move(stride: 0.7f, step: 8, tilt: 3.5f).Turn("log", (0.08f, 3), (0.43f, -3)),
            new Lag("log", Swings: 4, Damping: 0.5f),
            // For low angles, the log is raised to keep the eyes visible.
            new Aim { Turns = [("log", 1)], Lowest = -25, Highest = 40, LiftFrom = -8, Lift = 13 });
    }

    /// <summary>Beats its wings eight times a second, throws them up and sweeps them forward.</summary>
    private static Skeleton Duskwing()
    {
        const float warning = 0.6f;
        Clip attack = EnemyClips.Attack(warning)
            .Turn("body", EnemyClips.Blow(warning, -10, 10))
            .Up("body", EnemyClips.Blow(warning, 10, -6))
            .Forth("body", EnemyClips.Blow(warning, -12, 14))
            .Turn("wing.front", EnemyClips.Blow(warning, 42, -38))
            .Turn("wing.back", EnemyClips.Blow(warning, -12, 40))
            .Turn("tail", EnemyClips.Blow(warning, 30, -24));

        // Needs its own wing cycles and a muzzle spot on the body, so the clip set is listed here
        // in full: both cycles, the attack cut up at the same warning, then hit, death and
        // appearance.
        return new Skeleton("Duskwing", [.. Parts("enemy-duskwing"), Spot("muzzle", "body", new(34, -6))], clips:
        [
            Flaps("idle", 0).Up("body", (0, -5), (0.5f, 5)).Turn("body", (0, -2), (0.5f, 2)),
            Flaps("move", 10).Up("body", (0, -3), (0.5f, 3)).Turn("tail", (0, 22), (0.25f, 30), (0.5f, 22), (0.75f, 30)),
            .. EnemyClips.InPieces(attack, warning),
            EnemyClips.GetHit(),
            EnemyClips.Die(),
            EnemyClips.Appear(),
        ])
        {
            Lags = [new Lag("tail", Swings: 3, Damping: 0.25f)],
        };

        // Makes a one-second cycle in which the wings turn against each other. The lean is a
        // single key, so it stays constant: 0 for idle, 10 for move.
        static Clip Flaps(string name, float lean)
        {
            // Two keys make one beat, so 8 beats fill 16 keys. The count is even, so the last key
            // (-35 in front) differs from the first (40) and the beat carries on across the loop.
            const int beats = 8;
            var front = new PoseKey[beats * 2];
            var back = new PoseKey[beats * 2];

            for (int i = 0; i < beats * 2; i++)
            {
                // The float divisor matters, as integer division would put each key at 0. Times
                // run from 0 to 15/16 = 0.9375, and the loop back to the first key closes the last
                // gap.
                float time = i / (beats * 2f);
                front[i] = (time, i % 2 == 0 ? 40 : -35);
                back[i] = (time, i % 2 == 0 ? -20 : 45);
            }

            return Clip.Cycle(name, 1).Turn("wing.front", front).Turn("wing.back", back).Turn("body", (0, lean));
        }
    }

    /// <summary>Its fern opens like a wheel; each eye of it sends a shot.</summary>
    private static Skeleton Ferntail()
    {
        const float warning = 0.7f;
        Clip attack = EnemyClips.Attack(warning)
            .Turn("body", EnemyClips.Blow(warning, -5, 9))
            .Squash("body", EnemyClips.Blow(warning, 1.06f, 0.96f, rest: 1));
        // Idle and move are held in locals so that the loop can give them a track for each frond
        // before Lump receives them.
        Clip idle = EnemyClips.Idle(1.8f);
        Clip move = EnemyClips.Move(stride: 0.7f, step: 8, tilt: 3);

        // The results of the calls in this loop are dropped, so it relies on Turn adding the track
        // to the clip it is called on.
        for (int i = 1; i <= 5; i++)
        {
            // Spreads the fronds evenly around the third: -34, -17, 0, 17 and 34 for i = 1 to 5.
            float open = (i - 3) * 17;
            // At the strike the fan is half as wide and thrown forward by 34: the first frond goes
            // from -34 to 17, the last from 34 to 51.
            attack.Turn($"frond.{i}", EnemyClips.Blow(warning, open, open * 0.5f + 34));
            // Each frond starts 0.08 s after the one before, so a wave runs through the fern. Its
            // two keys stay 0.9 s apart, half of the 1.8 s idle.
            idle.Turn($"frond.{i}", (0.08f * i, -3), (0.9f + 0.08f * i, 3));
            move.Turn($"frond.{i}", (0.05f * i, -4), (0.35f + 0.05f * i, 4));
        }

        return Lump("Ferntail", "enemy-ferntail", warning, attack, idle, move, new Lag("frond.3", Swings: 3));
    }

    /// <summary>Breathes in until the flower stands back, then blows with all its body.</summary>
    private static Skeleton Bellmouth()
    {
        const float warning = 1.2f;
        // Width and height have separate tracks because both grow with the breath and both shrink
        // with the blow, down to 0.94 and 0.9.
        Clip attack = EnemyClips.Attack(warning, isHeavy: true)
            .Wide("body", EnemyClips.Blow(warning, 1.1f, 0.94f, rest: 1))
            .Tall("body", EnemyClips.Blow(warning, 1.02f, 0.9f, rest: 1))
            .Turn("body", EnemyClips.Blow(warning, -4, 7))
            .Turn("bell", EnemyClips.Blow(warning, -16, 9))
            .Size("bell", EnemyClips.Blow(warning, 1.14f, 0.98f, rest: 1))
            .Turn("leaves", EnemyClips.Blow(warning, -10, 12));

        return Lump("Bellmouth", "enemy-bellmouth", warning, attack,
            EnemyClips.Idle(1.8f).Turn("bell", (0.15f, -3), (1.05f, 3)),
            EnemyClips.Move(stride: 0.7f, step: 8, tilt: 3),
            new Lag("bell", Swings: 5, Damping: 0.35f));
    }

    /// <summary>The rings of its shell light up from the middle; then it rears and they go.</summary>
    private static Skeleton Ringback()
    {
        const float warning = 0.6f;
        // The rings come on at 0.1, 0.27 and 0.44 s, all before the strike at 0.6, and change
        // again at 0.9, 0.92 and 0.94 s. A shorter warning would need closer steps.
        Clip attack = EnemyClips.Attack(warning)
            .Turn("body", EnemyClips.Blow(warning, 4, -10))
            .Turn("shell", EnemyClips.Blow(warning, -16, 20))
            .Size("shell", EnemyClips.Blow(warning, 0.96f, 1.12f, rest: 1))
            .Turn("horns", EnemyClips.Blow(warning, 14, -18))
            .Show("ring.1", (0.1f, "ring.1"), (warning + 0.3f, ""))
            .Show("ring.2", (0.27f, "ring.2"), (warning + 0.32f, ""))
            .Show("ring.3", (0.44f, "ring.3"), (warning + 0.34f, ""));

        return Lump("Ringback", "enemy-ringback", warning, attack,
            EnemyClips.Idle(2).Turn("horns", (0.2f, -6), (1.2f, 6)).Turn("shell", (0.1f, -1.5f), (1.1f, 1.5f)),
            EnemyClips.Move(stride: 0.8f, step: 8, tilt: 2.5f, hop: 3).Turn("shell", (0.1f, 3), (0.5f, -3)),
            new Lag("horns", Swings: 3, Damping: 0.2f));
    }

    /// <summary>Its tail is a catapult: far back, then over the head.</summary>
    private static Skeleton Slingtail()
    {
        const float warning = 0.6f;
        // The nut changes halfway through the strike, when the shot leaves the cup, and is back
        // 0.05 s before the clip ends, so the next attack starts loaded.
        Clip attack = EnemyClips.Attack(warning)
            .Turn("tail", EnemyClips.Blow(warning, -46, 38))
            .Turn("cup", EnemyClips.Blow(warning, 12, 26))
            .Turn("body", EnemyClips.Blow(warning, -6, 8))
            .Squash("body", EnemyClips.Blow(warning, 1.08f, 0.96f, rest: 1))
            .Show("nut", (warning + EnemyClips.STRIKE / 2, ""), (EnemyClips.EndOf(warning) - 0.05f, "nut"));

        return Lump("Slingtail", "enemy-slingtail", warning, attack,
            EnemyClips.Idle(1.6f).Turn("tail", (0.1f, -3), (0.9f, 3)),
            EnemyClips.Move(stride: 0.7f, step: 8, tilt: 3),
            new Lag("cup", Swings: 5, Damping: 0.3f));
    }

    /// <summary>Swings the fist with its hoop over the head, faster and faster, and punches.</summary>
    private static Skeleton Thornfist()
    {
        const float warning = 0.8f;
        // The ring turns 200 degrees in the first 0.4 s and 520 in the next 0.4. It stops at 720,
        // two whole turns, so it ends at the angle it started from and can go back to 0 without a
        // visible jump.
        Clip attack = EnemyClips.Attack(warning, isHeavy: true)
            .Turn("arm.back", EnemyClips.Blow(warning, -96, -22))
            .Forth("arm.back", EnemyClips.Blow(warning, -10, 16))
            .Turn("ring", (0, 0), (0.4f, 200), (warning, 720, Pace.Rush), (EnemyClips.EndOf(warning), 720))
            .Turn("arm.front", EnemyClips.Blow(warning, 4, 46))
            .Turn("body", EnemyClips.Blow(warning, -10, 12))
            .Forth("body", EnemyClips.Blow(warning, -8, 14))
            .Show("ring", (warning + EnemyClips.STRIKE / 2, ""), (EnemyClips.EndOf(warning) - 0.05f, "ring"));

        return Lump("Thornfist", "enemy-thornfist", warning, attack,
            EnemyClips.Idle(1.8f)
                .Turn("arm.front", (0.1f, -3), (1, 3))
                .Turn("arm.back", (0.2f, 3), (1.1f, -3))
                .Turn("ring", (0, -5), (0.9f, 5)),
            EnemyClips.Move(stride: 0.72f, step: 12, tilt: 4)
                .Turn("arm.front", (0.05f, -12), (0.41f, 12))
                .Turn("arm.back", (0.05f, 8), (0.41f, -8)),
            new Lag("ring", Swings: 2.5f, Damping: 0.2f));
    }

    /// <summary>Its throat swells, then the reeds kick one after another.</summary>
    private static Skeleton Reedlung()
    {
        const float warning = 0.8f;
        Clip attack = EnemyClips.Attack(warning, isHeavy: true)
            .Size("throat", EnemyClips.Blow(warning, 1.32f, 0.8f, rest: 1))
            .Up("throat", EnemyClips.Blow(warning, 8, 0))
            .Turn("body", EnemyClips.Blow(warning, -6, 5))
            .Squash("body", EnemyClips.Blow(warning, 1.05f, 0.97f, rest: 1))
            .Turn("cattails", EnemyClips.Blow(warning, -12, 14));

        for (int i = 1; i <= 5; i++)
        {
            // The reeds kick 0.05 s apart, from 0.85 s for the first to 1.05 s for the fifth.
            float kick = warning + i * 0.05f;
            // All reeds push out to 4 by the warning and wait there for their own kick. The fifth
            // waits until 1.05 s, is driven back to -24 at 1.1 and rests at 1.35.
            attack.Forth($"reed.{i}", (0, 0), (warning, 4), (kick, 4), (kick + 0.05f, -24, Pace.Brake), (kick + 0.3f, 0));
        }

        return Lump("Reedlung", "enemy-reedlung", warning, attack,
            EnemyClips.Idle(2).Size("throat", (0.1f, 1), (1.1f, 1.07f)),
            EnemyClips.Move(stride: 0.8f, step: 10, tilt: 3),
            new Lag("cattails", Swings: 3, Damping: 0.15f));
    }
}
