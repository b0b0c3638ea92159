/*
 * Builds four machines from EnemyClips, with ClockworkClips for what rattles or spins. Register
 * stores the builders in EnemyFigures.All. Three of them give their clips to EnemyFigures.Lump.
 * Springheel creates its Skeleton directly, because it cuts its attack into pieces and adds clips
 * for flying and landing, and so it also has to list being hit, dying and appearing itself.
 */
using Engine;

namespace Game.Visuals;

/// <summary>The wind-up machines of the Cogwork Vaults.</summary>
internal static class World5EnemyFigures
{
    public static void Register()
    {
        EnemyFigures.All.Add("Springheel", Springheel);
        EnemyFigures.All.Add("Rivetgun", Rivetgun);
        EnemyFigures.All.Add("Tickbolt", Tickbolt);
        EnemyFigures.All.Add("Dynamo", Dynamo);
    }

    /// <summary>Its key whirs while it sinks into its springs.</summary>
    private static Skeleton Springheel()
    {
        const float warning = 0.6f;
        // The key's height flips between 1 and -1 every 0.08 s. A negative height mirrors the
        // drawing, so the flat key seems to whirl. It stops at 1 with the warning. Meanwhile the
        // feet shrink to half as the body sinks by 30, which reads as pressed springs.
        Clip attack = EnemyClips.Attack(warning, isHeavy: true)
            .Up("body", EnemyClips.Blow(warning, -30, 8))
            .Turn("body", EnemyClips.Blow(warning, 8, -6))
            .Tall("foot.front", EnemyClips.Blow(warning, 0.5f, 1.15f, rest: 1))
            .Tall("foot.back", EnemyClips.Blow(warning, 0.5f, 1.15f, rest: 1))
            .Tall("key", ClockworkClips.Rattle(0, warning, 0.16f, 1, -1, rest: 1));

        // The landing swings out around 1 in shrinking steps: 1.35, 0.88, 1.12, 0.96, 1. It isn't
        // mixed, so the impact shows at full strength at once.
        return new Skeleton("Springheel", EnemyFigures.Parts("enemy-springheel"), clips:
        [
            EnemyClips.Idle(1).Up("body", (0, 0), (0.5f, -6)).Tall("key", (0, 1), (0.5f, -1)),
            EnemyClips.Move(stride: 0.5f, step: 12, tilt: 5, hop: 4).Tall("key", (0, 1), (0.25f, -1)),
            .. EnemyClips.InPieces(attack, warning),
            Airborne("jump/highest", lean: -10, legs: 18),
            Airborne("jump/down", lean: 8, legs: -14),
            Clip.Once("jump/grounding", 0.5f).Squash("root", (0, 1.35f), (0.12f, 0.88f), (0.24f, 1.12f), (0.36f, 0.96f), (0.5f, 1)).MixedOver(0),
            EnemyClips.GetHit(),
            EnemyClips.Die(),
            EnemyClips.Appear(),
        ]);

        // Lean and legs have a single key and stay fixed, while the root quivers between 0.86 and
        // 0.9. The back foot takes half the angle: 9 for 18 on the way up, -7 for -14 on the way
        // down.
        static Clip Airborne(string name, float lean, float legs) => Clip.Cycle(name, 0.2f)
            .Squash("root", (0, 0.86f), (0.1f, 0.9f))
            .Turn("root", (0, lean))
            .Turn("foot.front", (0, legs))
            .Turn("foot.back", (0, legs / 2));
    }

    /// <summary>Its drum spins up, and the gun kicks with each rivet.</summary>
    private static Skeleton Rivetgun()
    {
        const float warning = 0.6f;
        // The drum reaches 300 degrees by the end of the warning and 720, two whole turns, at 1.1
        // s. Rattle begins with its high value, here -14, so the gun is thrown back at 0.65 s and
        // every 0.1 s after that, five times up to 1.05 s, easing to -2 in between.
        Clip attack = EnemyClips.Attack(warning)
            .Turn("drum", (0, 0), (warning, 300, Pace.Rush), (warning + 0.5f, 720, Pace.Even))
            .Forth("gun", ClockworkClips.Rattle(warning, warning + 0.55f, 0.1f, -2, -14))
            .Turn("body", EnemyClips.Blow(warning, 5, -7))
            .Squash("body", EnemyClips.Blow(warning, 1.08f, 0.97f, rest: 1));

        // Aim turns the gun and the attack shifts it with Forth, so it can kick at whatever angle
        // it points.
        return EnemyFigures.Lump("Rivetgun", "enemy-rivetgun", warning, attack,
            EnemyClips.Idle(1).Turn("gun", (0.1f, -1.5f), (0.6f, 1.5f)),
            EnemyClips.Move(stride: 0.7f, step: 8, tilt: 3.5f),
            new Lag("gun", Swings: 4, Damping: 0.5f),
            new Aim { Turns = [("gun", 1)], Lowest = -25, Highest = 40, LiftFrom = -8, Lift = 13 });
    }

    /// <summary>Its needle ticks fast while it draws the bolt, and stands still just before the shot.</summary>
    private static Skeleton Tickbolt()
    {
        const float warning = 1.4f;
        // The needle swings until 0.9 s and then rests for the last 0.5 s of the warning. The bolt
        // is kept visible up to 1.4 s by a second key of 1, vanishes within 0.02 s as it flies,
        // and fades in again between 1.8 and 2 s, so its way back to the bow isn't seen.
        Clip attack = EnemyClips.Attack(warning)
            .Turn("needle", ClockworkClips.Rattle(0, 0.9f, 0.3f, -30, 10))
            .Forth("bolt", EnemyClips.Blow(warning, -34, 30))
            .Fade("bolt", (0, 1), (warning, 1), (warning + 0.02f, 0), (warning + 0.4f, 0), (warning + 0.6f, 1))
            .Forth("bow", EnemyClips.Blow(warning, 4, -16))
            .Squash("body", EnemyClips.Blow(warning, 1.06f, 0.96f, rest: 1));

        return EnemyFigures.Lump("Tickbolt", "enemy-tickbolt", warning, attack,
            EnemyClips.Idle(1).Turn("needle", (0, -22), (0.5f, 10)),
            EnemyClips.Move(stride: 0.8f, step: 8, tilt: 3).Turn("needle", (0, -22), (0.4f, 10)),
            new Lag("bow", Swings: 4, Damping: 0.5f),
            new Aim { Turns = [("bow", 1)], Lowest = -45, Highest = 60 });
    }

    /// <summary>Its wheel draws in and speeds up, then bursts outwards with the ring.</summary>
    private static Skeleton Dynamo()
    {
        const float warning = 0.8f;
        // The wheel makes one and a half turns during the warning and ends on 720, two whole ones,
        // so it stops as it began. It shrinks to 0.82 first, which makes the burst to 1.25 look
        // larger.
        Clip attack = EnemyClips.Attack(warning, isHeavy: true)
            .Turn("wheel", (0, 0), (warning, 540, Pace.Rush), (EnemyClips.EndOf(warning), 720, Pace.Brake))
            .Size("wheel", EnemyClips.Blow(warning, 0.82f, 1.25f, rest: 1))
            .Size("body", EnemyClips.Blow(warning, 0.94f, 1.08f, rest: 1));

        return EnemyFigures.Lump("Dynamo", "enemy-dynamo", warning, attack, Floats("idle", 0), Floats("move", 8), new Lag("body", Swings: 3, Damping: 0.6f));

        // The wheel turns by 45 degrees a second and then starts over, so its drawing must repeat
        // every eighth of a turn. The lean has one key and is held: 0 in idle, 8 in move.
        static Clip Floats(string name, float lean) => Clip.Cycle(name, 1).Up("body", (0, -4), (0.5f, 4)).Turn("body", (0, lean)).Spin("wheel", 45);
    }
}
