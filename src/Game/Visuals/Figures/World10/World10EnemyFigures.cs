/*
 * Builds the skeletons of four enemies, which Register enters by name as factories. Each method
 * chains tracks for single parts onto an attack clip and adds idle and move clips; three hand them
 * to EnemyFigures.Lump, while Moonmoth lists its clips itself. One warning, in seconds, times the
 * whole attack of an enemy, so it has to be the same in Attack, Blow and the final call.
 */
using Engine;

namespace Game.Visuals;

/// <summary>The ordinary enemies of Prism Hollow.</summary>
internal static class World10EnemyFigures
{
    public static void Register()
    {
        EnemyFigures.All.Add("Glintling", Glintling);
        EnemyFigures.All.Add("Geodeling", Geodeling);
        EnemyFigures.All.Add("Moonmoth", Moonmoth);
        EnemyFigures.All.Add("Facetguard", Facetguard);
    }

    /// <summary>Aims the prism on its back, which shortens before the shot and kicks with it.</summary>
    private static Skeleton Glintling()
    {
        const float warning = 0.6f;
        Clip attack = EnemyClips.Attack(warning)
            .Wide("prism", EnemyClips.Blow(warning, 0.84f, 1.14f, rest: 1))
            .Forth("prism", EnemyClips.Blow(warning, -4, -16))
            .Size("tail", EnemyClips.Blow(warning, 1.3f, 0.9f, rest: 1))
            .Turn("body", EnemyClips.Blow(warning, 5, -7));

        // The aim turns the prism only, within -25 to 40, so the body keeps its pose while it
        // takes aim. The prism's keys in the move clip are half of the 0.7 stride apart.
        return EnemyFigures.Lump("Glintling", "enemy-glintling", warning, attack,
            EnemyClips.Idle().Turn("prism", (0.1f, -2), (0.8f, 2)).Turn("tail", (0.2f, -5), (0.9f, 5)),
            EnemyClips.Move(stride: 0.7f, step: 8).Turn("prism", (0.08f, 3), (0.43f, -3)),
            new Lag("tail", Swings: 4, Damping: 0.3f),
            new Aim { Turns = [("prism", 1)], Lowest = -25, Highest = 40, LiftFrom = -8, Lift = 13 });
    }

    /// <summary>Its lid clatters over the crystals inside as it runs.</summary>
    private static Skeleton Geodeling()
    {
        const float warning = 0.6f;
        // The lid does not swing back at the strike: it opens to -20 as a warning and on to -44,
        // while the crystals grow from 1.2 to 1.4.
        Clip attack = EnemyClips.Attack(warning)
            .Turn("lid", EnemyClips.Blow(warning, -20, -44))
            .Size("crystals", EnemyClips.Blow(warning, 1.2f, 1.4f, rest: 1));

        // The second key of each track comes half a loop after the first: 0.6 s in the 1.2 s idle,
        // and 0.21 s in the 0.42 s stride.
        return EnemyFigures.Lump("Geodeling", "enemy-geodeling", warning, attack,
            EnemyClips.Idle(1.2f).Turn("lid", (0, 3), (0.6f, -5)).Size("crystals", (0, 0.96f), (0.6f, 1.06f)),
            EnemyClips.Move(stride: 0.42f, step: 12, tilt: 6, hop: 7).Turn("lid", (0.06f, 6), (0.27f, -12)),
            new Lag("lid", Swings: 4, Damping: 0.3f));
    }

    /// <summary>Folds its wings, then spreads them wide and shakes off their dust.</summary>
    private static Skeleton Moonmoth()
    {
        const float warning = 0.7f;
        Clip attack = EnemyClips.Attack(warning)
            .Size("wing.front", EnemyClips.Blow(warning, 0.62f, 1.25f, rest: 1))
            .Size("wing.back", EnemyClips.Blow(warning, 0.62f, 1.25f, rest: 1))
            .Turn("wing.front", EnemyClips.Blow(warning, 34, -10))
            .Turn("wing.back", EnemyClips.Blow(warning, -34, 10))
            .Squash("body", EnemyClips.Blow(warning, 1.12f, 0.92f, rest: 1));

        // Its idle and move are wing cycles from Flutters, so the clips are listed here one by
        // one, with the attack cut up at its warning.
        return new Skeleton("Moonmoth", EnemyFigures.Parts("enemy-moonmoth"), clips:
        [
            Flutters("idle", 0),
            Flutters("move", 10),
            .. EnemyClips.InPieces(attack, warning),
            EnemyClips.GetHit(),
            EnemyClips.Die(),
            EnemyClips.Appear(),
        ])
        {
            Lags = [new Lag("feelers", Swings: 3, Damping: 0.25f)],
        };

        // One beat takes 0.44 s. Halfway, at 0.22, the wings are narrowed to 0.6 and turned by
        // mirrored angles, and the body bobs 0.05 s behind them.
        static Clip Flutters(string name, float lean) => Clip.Cycle(name, 0.44f)
            .Turn("body", (0, lean))
            .Up("body", (0.05f, -4), (0.27f, 4))
            .Wide("wing.front", (0, 1), (0.22f, 0.6f))
            .Wide("wing.back", (0, 1), (0.22f, 0.6f))
            .Turn("wing.front", (0, -8), (0.22f, 12))
            .Turn("wing.back", (0, 8), (0.22f, -12));
    }

    /// <summary>Draws its shield back while the gem in it swells, and thrusts it forward.</summary>
    private static Skeleton Facetguard()
    {
        const float warning = 1;
        // The shield goes back by 10 and then forward by 20, with the body turning the same way.
        // This is the longest warning of the four, and the one attack marked as heavy.
        Clip attack = EnemyClips.Attack(warning, isHeavy: true)
            .Forth("shield", EnemyClips.Blow(warning, -10, 20))
            .Size("shield", EnemyClips.Blow(warning, 1.18f, 0.95f, rest: 1))
            .Size("crest", EnemyClips.Blow(warning, 1.2f, 0.92f, rest: 1))
            .Turn("arm", EnemyClips.Blow(warning, 40, -16))
            .Turn("body", EnemyClips.Blow(warning, -7, 7));

        return EnemyFigures.Lump("Facetguard", "enemy-facetguard", warning, attack,
            EnemyClips.Idle(2).Up("shield", (0.2f, -2), (1.2f, 2)).Turn("arm", (0.1f, -3), (1.1f, 4)),
            EnemyClips.Move(stride: 0.8f, tilt: 3).Turn("shield", (0.05f, -4), (0.45f, 4)).Turn("arm", (0.05f, 12), (0.45f, -10)),
            new Lag("crest", Swings: 4, Damping: 0.5f));
    }
}
