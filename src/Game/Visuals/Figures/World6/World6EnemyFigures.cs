/*
 * Builds the skeletons of six enemies and one prop, a diving penguin. Register stores the builders
 * by name in two tables, the enemies in EnemyFigures and the penguin in PropFigures. Most builders
 * fix a warning time, shape an attack clip around it and pass both to EnemyFigures.Lump with idle
 * and move clips and one lagging part. Nursejelly lists its clips itself, and the penguin has just
 * two. The warning given to Lump or InPieces must be the one the attack was built with, which is
 * why it is a constant in each method.
 */
using Engine;

namespace Game.Visuals;

/// <summary>The ordinary enemies of Pearl Reef, and the helpers of its bosses.</summary>
internal static class World6EnemyFigures
{
    /// <summary>
    /// Stores method references, so a skeleton is built when its entry is called and not here. Each
    /// key matches the name its builder gives the skeleton.
    /// </summary>
    public static void Register()
    {
        EnemyFigures.All.Add("Clampguard", Clampguard);
        EnemyFigures.All.Add("Spinepuff", Spinepuff);
        EnemyFigures.All.Add("Nursejelly", Nursejelly);
        EnemyFigures.All.Add("Hermitage", Hermitage);
        EnemyFigures.All.Add("Deckhand", Deckhand);
        EnemyFigures.All.Add("Polyp", Polyp);
        // Goes into the prop table, unlike the six above, so it has to be looked up there.
        PropFigures.All.Add("DivingPenguin", DivingPenguin);
    }

    /// <summary>Pushes a scallop ahead of it; its soft tail shows where to hit.</summary>
    private static Skeleton Clampguard()
    {
        // Feeds the attack clip, the blow of each part and Lump. With separate numbers the shield
        // could strike before or after the body.
        const float warning = 0.5f;
        // The shield is drawn back by 8 and thrust forward by 22, while the body leans -6 and then
        // 8 degrees behind it, so the push seems to come from its weight.
        Clip attack = EnemyClips.Attack(warning)
            .Forth("shield", EnemyClips.Blow(warning, -8, 22))
            .Turn("body", EnemyClips.Blow(warning, -6, 8));

        // The keys of the move clip fit its stride of 0.6: shield (0.06 and 0.36) and tail (0.1
        // and 0.4) both turn round after 0.3 s, half a stride. A new stride needs new keys, or the
        // sway falls out of step.
        return EnemyFigures.Lump("Clampguard", "enemy-clampguard", warning, attack,
            EnemyClips.Idle().Turn("shield", (0.1f, -2), (0.8f, 2)).Turn("tail", (0.2f, -8), (0.9f, 8)),
            EnemyClips.Move(stride: 0.6f).Turn("shield", (0.06f, 5), (0.36f, -4)).Turn("tail", (0.1f, -14), (0.4f, 14)),
            new Lag("tail", Swings: 3.5f, Damping: 0.25f));
    }

    /// <summary>Swells until its spines stand up, and shrinks with the shot.</summary>
    private static Skeleton Spinepuff()
    {
        const float warning = 0.6f;
        // Body and spines have separate size tracks that swell and shrink on the same blow. Both
        // pass rest: 1, their drawn size, whereas the recoil of -12 and the fin's turn settle back
        // to 0.
        Clip attack = EnemyClips.Attack(warning)
            .Size("body", EnemyClips.Blow(warning, 1.24f, 0.9f, rest: 1))
            .Size("spines", EnemyClips.Blow(warning, 1.18f, 0.9f, rest: 1))
            .Forth("body", EnemyClips.Blow(warning, -2, -12))
            .Turn("fin", EnemyClips.Blow(warning, 36, -20));

        // The fin beats every 0.35 s in both clips. In the move clip that is half of the 0.7
        // stride, so the fin and tail reverse together.
        return EnemyFigures.Lump("Spinepuff", "enemy-spinepuff", warning, attack,
            EnemyClips.Idle().Size("spines", (0.1f, 0.97f), (0.8f, 1.04f)).Turn("fin", (0, -12), (0.35f, 12), (0.7f, -12), (1.05f, 12)),
            EnemyClips.Move(stride: 0.7f, step: 8).Turn("tail", (0, -14), (0.35f, 14)).Turn("fin", (0, 16), (0.35f, -16)),
            new Lag("tail", Swings: 4, Damping: 0.3f));
    }

    /// <summary>Swims in pulses. While it heals it spreads its arms, and the cross on its cap beats.</summary>
    private static Skeleton Nursejelly()
    {
        const float warning = 0.6f;
        Clip attack = EnemyClips.Attack(warning)
            .Squash("body", EnemyClips.Blow(warning, 1.2f, 0.92f, rest: 1))
            .Turn("arm.front", EnemyClips.Blow(warning, 50, 10))
            .Turn("arm.back", EnemyClips.Blow(warning, -50, -10));
        // Loops for as long as it is played. The arms swing between 50 and 74 degrees, starting
        // from the angle they reach in the attack's wind-up. The halo grows from 0.7 to 1.25 in
        // 0.3 s, and the cap peaks at 0.2 s, when the body is at its flattest, so they read as one
        // heartbeat.
        Clip heal = Clip.Cycle("heal", 1)
            .Squash("body", (0, 1.2f), (0.2f, 0.94f), (0.7f, 1.05f))
            .Turn("arm.front", (0, 50), (0.25f, 74))
            .Turn("arm.back", (0, -50), (0.25f, -74))
            .Show("halo", (0, "halo.lit"))
            .Size("halo", (0, 0.7f), (0.3f, 1.25f, Pace.Brake))
            .Size("cap", (0, 1), (0.2f, 1.3f), (0.6f, 1.05f));

        // Built without Lump, so being hit, dying and appearing have to be listed here by hand.
        // InPieces yields several clips from the one attack and needs the same warning to divide
        // it by.
        return new Skeleton("Nursejelly", EnemyFigures.Parts("enemy-nursejelly"), clips:
        [
            Swims("idle", 0),
            Swims("move", 12),
            heal,
            .. EnemyClips.InPieces(attack, warning),
            EnemyClips.GetHit(),
            EnemyClips.Die(),
            EnemyClips.Appear(),
        ])
        {
            Lags = [new Lag("frill", Swings: 2.5f, Damping: 0.25f)],
        };

        // One swimming stroke, used upright for idle (lean 0) and tipped by 12 degrees for move.
        // The lean has a single key, so it holds through the cycle. The body squeezes to 0.93 at
        // 0.3 s and is highest at 0.5 s, so the lift follows the push; frill and arms start 0.1 s
        // late and trail it.
        static Clip Swims(string name, float lean) => Clip.Cycle(name, 1.3f)
            .Turn("body", (0, lean))
            .Squash("body", (0, 1.08f), (0.3f, 0.93f))
            .Up("body", (0, -6), (0.5f, 8))
            .Tall("frill", (0.1f, 0.88f), (0.5f, 1.14f))
            .Turn("arm.front", (0.1f, 20), (0.5f, -8))
            .Turn("arm.back", (0.1f, -20), (0.5f, 8));
    }

    /// <summary>Lifts its claw while foam grows at its mouth; its tower rocks with the blow.</summary>
    private static Skeleton Hermitage()
    {
        const float warning = 0.8f;
        // The foam doubles during the long wind-up and drops to half its size with the blow, as if
        // spent, before it returns to 1. The claw does most of the work, from -74 to 12 degrees;
        // shell and body only rock along.
        Clip attack = EnemyClips.Attack(warning, isHeavy: true)
            .Size("foam", EnemyClips.Blow(warning, 2, 0.5f, rest: 1))
            .Turn("claw", EnemyClips.Blow(warning, -74, 12))
            .Turn("shell", EnemyClips.Blow(warning, -9, 7))
            .Turn("body", EnemyClips.Blow(warning, -6, 5));

        // Claw and foam turn round at half a cycle here too: 1 s apart for the idle of 2, and 0.4
        // s (0.05 to 0.45) for the stride of 0.8.
        return EnemyFigures.Lump("Hermitage", "enemy-hermitage", warning, attack,
            EnemyClips.Idle(2).Turn("claw", (0.1f, -5), (1.1f, 4)).Size("foam", (0, 0.85f), (1, 1.1f)),
            EnemyClips.Move(stride: 0.8f, tilt: 3).Turn("claw", (0.05f, -8), (0.45f, 6)),
            new Lag("shell", Swings: 3, Damping: 0.5f));
    }

    /// <summary>
    /// Strikes with its whole body, leaning back 10 degrees and then 24 forward; no other part has
    /// a track of its own in the attack. Its short stride of 0.44 sets the wing's keys at 0 and
    /// 0.22, one flap to a stride.
    /// </summary>
    private static Skeleton Deckhand()
    {
        const float warning = 0.5f;

        return EnemyFigures.Lump("Deckhand", "enemy-deckhand", warning, EnemyClips.Attack(warning).Turn("body", EnemyClips.Blow(warning, -10, 24)),
            EnemyClips.Idle().Turn("wing", (0.1f, -5), (0.8f, 8)),
            EnemyClips.Move(stride: 0.44f, step: 8, tilt: 10).Turn("wing", (0, 44), (0.22f, 8)),
            new Lag("cap", Swings: 4, Damping: 0.3f));
    }

    /// <summary>Rooted, so it only sways. It draws in its tentacles and throws them open.</summary>
    private static Skeleton Polyp()
    {
        const float warning = 0.7f;
        // Body and crown work against each other: the body stretches to 1.2 while the crown
        // narrows to 0.5, then it squats to 0.86 as the crown spreads to 1.3.
        Clip attack = EnemyClips.Attack(warning)
            .Squash("body", EnemyClips.Blow(warning, 1.2f, 0.86f, rest: 1))
            .Wide("crown", EnemyClips.Blow(warning, 0.5f, 1.3f, rest: 1));

        return EnemyFigures.Lump("Polyp", "enemy-polyp", warning, attack, Sways("idle"), Sways("move"), new Lag("crown", Swings: 3, Damping: 0.3f));

        // Makes idle and move alike except for their names, since Lump takes both although the
        // polyp stays put. The crown follows the body 0.2 s late, so the sway seems to travel
        // upward.
        static Clip Sways(string name) => Clip.Cycle(name, 1.8f).Turn("body", (0, -4), (0.9f, 4)).Turn("crown", (0.2f, -7), (1.1f, 7));
    }

    /// <summary>
    /// Both clips are cycles, so the dive repeats until another clip takes over. In the attack the
    /// wing has one key and stays folded at 24 degrees, the body is stretched throughout (1.16 to
    /// 1.22), and the wake shows its fast picture.
    /// </summary>
    private static Skeleton DivingPenguin() => new("DivingPenguin", Sprites.PartsOf("enemy-diver"), clips:
    [
        Clip.Cycle("idle", 0.3f).Turn("wing", (0, -34), (0.15f, 30)),
        Clip.Cycle("attack", 0.16f).Squash("body", (0, 1.16f), (0.08f, 1.22f)).Turn("wing", (0, 24)).Show("wake", (0, "wake.fast")),
    ]);
}
