/*
 * Builds the skeletons of four enemies and registers their builders in the given FigureSet. Each
 * builder lays bone tracks over EnemyClips.Attack, mostly with EnemyClips.Blow, which is given the
 * warning, a value for the wind-up, one for the strike and, for scales, a rest of 1.
 * EnemyFigures.Lump then joins the attack with idle and move clips and a Lag for one loose part.
 * Gnatcap makes its own idle and move clips, since it flies and beats its wings.
 */
using Engine;

namespace Game.Visuals;

/// <summary>The ordinary enemies of Sporemire. Each carries its attack in its cap.</summary>
internal static class World4EnemyFigures
{
    /// <summary>
    /// The builders are passed as methods and not called here, so adding an enemy takes one builder
    /// and one line under the name it gives its skeleton.
    /// </summary>
    public static void AddTo(FigureSet figures)
    {
        figures.Add("Gnatcap", Gnatcap);
        figures.Add("Drizzlecap", Drizzlecap);
        figures.Add("Puffcap", Puffcap);
        figures.Add("Morelmother", Morelmother);
    }

    /// <summary>Rears up, then folds its wings and points its needle down.</summary>
    private static Skeleton Gnatcap()
    {
        const float warning = 0.7f;
        // Body, cap and tail change the sign of their turn between wind-up and strike, so the
        // whole figure tips over from -28 to 36. The wings both end up turned backwards, at -24
        // and -70.
        Clip attack = EnemyClips.Attack(warning)
            .Turn("body", EnemyClips.Blow(warning, -28, 36))
            .Up("body", EnemyClips.Blow(warning, 20, 0))
            .Forth("body", EnemyClips.Blow(warning, -18, 10))
            .Wide("needle", EnemyClips.Blow(warning, 1.2f, 1.35f, rest: 1))
            .Turn("cap", EnemyClips.Blow(warning, 6, -18))
            .Turn("wing.front", EnemyClips.Blow(warning, 44, -24))
            .Turn("wing.back", EnemyClips.Blow(warning, -14, -70))
            .Turn("tail", EnemyClips.Blow(warning, -30, 30));

        return EnemyFigures.Lump("Gnatcap", "enemy-gnatcap", warning, attack, Buzz("idle", 0), Buzz("move", 9), new Lag("tail", Swings: 3, Damping: 0.25f));

        // Idle and move are one motion with a different lean. The body rocks 2 degrees to either
        // side of it: -2 to 2 in idle, 7 to 11 in move.
        static Clip Buzz(string name, float lean) => Clip.Cycle(name, 1)
            .Turn("wing.front", Beats(34, -22))
            .Turn("wing.back", Beats(-30, 18))
            .Turn("body", (0, lean - 2), (0.5f, lean + 2))
            .Up("body", (0, -5), (0.5f, 5))
            .Turn("cap", (0.1f, -3), (0.6f, 3));

        // Twenty keys 0.05 s apart make ten beats, spread over exactly the 1 s of the cycle in
        // Buzz. The count must be even: the last key, at 0.95 s, is down, so the cycle goes on
        // with an up. Dividing by 20f matters, as whole numbers would put all the keys at 0.
        static PoseKey[] Beats(float up, float down) => [.. Enumerable.Range(0, 20).Select(i => new PoseKey(i / 20f, i % 2 == 0 ? up : down))];
    }

    /// <summary>Leans its cup back until the poison rises, and slops it forward.</summary>
    private static Skeleton Drizzlecap()
    {
        const float warning = 0.7f;
        // The glob stretches to 1.7 as the cup tips back. Its last Show key lies 0.05 s before the
        // end of the clip, so the glob is in the cup again when the next clip takes over.
        Clip attack = EnemyClips.Attack(warning)
            .Turn("cup", EnemyClips.Blow(warning, -26, 28))
            .Tall("glob", EnemyClips.Blow(warning, 1.7f, 1, rest: 1))
            .Turn("body", EnemyClips.Blow(warning, -7, 8))
            .Squash("body", EnemyClips.Blow(warning, 1.1f, 0.94f, rest: 1))
            .Show("glob", (warning + EnemyClips.STRIKE / 2, ""), (EnemyClips.EndOf(warning) - 0.05f, "glob"));

        // The cup's two keys lie half a cycle apart: 0.8 s in the idle of 1.6 s and 0.35 s in the
        // stride of 0.7 s. Change a length and these times must change with it, or the sway
        // becomes lopsided.
        return EnemyFigures.Lump("Drizzlecap", "enemy-drizzlecap", warning, attack,
            EnemyClips.Idle(1.6f).Turn("cup", (0.1f, -3), (0.9f, 3)).Tall("glob", (0, 0.6f), (0.8f, 1)),
            EnemyClips.Move(stride: 0.7f, step: 8, tilt: 3).Turn("cup", (0.1f, 5), (0.45f, -5)).Tall("glob", (0, 0.6f), (0.35f, 1)),
            new Lag("cup", Swings: 4, Damping: 0.4f));
    }

    /// <summary>Puffs out a cloud with every step.</summary>
    private static Skeleton Puffcap()
    {
        const float warning = 0.6f;
        // Fuse and body go opposite ways: the fuse shrinks to 0.6 while the body swells to 1.18,
        // then flares to 1.6 as the body falls back to 1.04.
        Clip attack = EnemyClips.Attack(warning)
            .Size("body", EnemyClips.Blow(warning, 1.18f, 1.04f, rest: 1))
            .Size("fuse", EnemyClips.Blow(warning, 0.6f, 1.6f, rest: 1))
            .Show("cracks", (0.2f, "cracks"), (warning + 0.3f, ""));

        return EnemyFigures.Lump("Puffcap", "enemy-puffcap", warning, attack,
            EnemyClips.Idle(1.2f).Size("fuse", (0, 0.7f), (0.6f, 1.1f)),
            EnemyClips.Move(stride: 0.42f, step: 12, tilt: 6, hop: 8).Size("fuse", (0, 0.6f), (0.26f, 1.2f)).Size("spikes", (0, 1), (0.21f, 1.06f)),
            new Lag("fuse", Swings: 4, Damping: 0.15f));
    }

    /// <summary>The pits of her cap light up; she lifts her staff and shakes the brood out.</summary>
    private static Skeleton Morelmother()
    {
        const float warning = 0.9f;
        // The cap shakes from side to side every 0.15 s, growing from 6 to 8 degrees, and settles
        // after the warning. These times are fixed, so a warning under 0.75 s would put its keys
        // out of order.
        Clip attack = EnemyClips.Attack(warning, isHeavy: true)
            .Squash("cap", EnemyClips.Blow(warning, 1.18f, 0.86f, rest: 1))
            .Turn("cap", (0, 0), (0.3f, -6), (0.45f, 6), (0.6f, -8), (0.75f, 8), (warning, -4), (warning + 0.3f, 0))
            .Turn("arm.back", EnemyClips.Blow(warning, -18, 12))
            .Up("arm.back", EnemyClips.Blow(warning, 24, 0))
            .Turn("arm.front", EnemyClips.Blow(warning, 10, -30))
            .Squash("body", EnemyClips.Blow(warning, 1.06f, 0.95f, rest: 1))
            .Show("brood", (0.25f, "brood"), (warning + 0.2f, ""));

        return EnemyFigures.Lump("Morelmother", "enemy-morelmother", warning, attack,
            EnemyClips.Idle(2).Turn("cap", (0.2f, -2), (1.2f, 2)).Turn("arm.front", (0, -6), (1, 6)),
            EnemyClips.Move(stride: 0.8f, step: 9, tilt: 3).Turn("arm.back", (0.05f, -7), (0.45f, 7)),
            new Lag("cap", Swings: 4, Damping: 0.5f));
    }
}
