/*
 * Builds the skeletons of four enemies from named parts and keyframed clips. Register stores the
 * build methods in EnemyFigures.All under the names that the skeletons bear. Three figures go
 * through EnemyFigures.Lump, with extra clips for Lancelet, while Vanewing creates its Skeleton
 * directly and supplies its own flapping cycles. In each figure a single warning time sets the
 * attack's tracks and is passed on with the attack.
 */
using Engine;

namespace Game.Visuals;

/// <summary>The ordinary enemies of Stormcrown.</summary>
internal static class World9EnemyFigures
{
    public static void Register()
    {
        // The methods are passed without being called, so a skeleton is built only when an entry
        // is invoked.
        EnemyFigures.All.Add("Lancelet", Lancelet);
        EnemyFigures.All.Add("Vanewing", Vanewing);
        EnemyFigures.All.Add("Hailhelm", Hailhelm);
        EnemyFigures.All.Add("Squallknight", Squallknight);
    }

    /// <summary>Carries its lance upright, couches it for the dash, and leans on it afterwards.</summary>
    private static Skeleton Lancelet()
    {
        const float warning = 0.8f;
        // The lance's resting angle, shared by the attack, idle and move clips. If one of them
        // used another value, the lance would jump when the clips change.
        const float upright = -52;
        Clip attack = EnemyClips.Attack(warning, isHeavy: true)
            .Turn("lance", EnemyClips.Blow(warning, 8, -12, rest: upright))
            .Forth("lance", EnemyClips.Blow(warning, -22, 10))
            .Turn("body", EnemyClips.Blow(warning, -10, 12))
            .Squash("body", EnemyClips.Blow(warning, 1.1f, 1, rest: 1));
        // The lance turns back by the same 13 degrees that the body leans forward, so the two
        // angles cancel out. The feet swap places every 0.08 s, half of the cycle.
        Clip dash = Clip.Cycle("dash", 0.16f)
            .Turn("body", (0, 13))
            .Turn("lance", (0, -13))
            .Forth("foot.front", (0, 20), (0.08f, -20))
            .Forth("foot.back", (0, -20), (0.08f, 20));
        // The lance stays between 8 and 12 degrees here, far from upright, because the figure
        // leans on it.
        Clip pant = Clip.Cycle("pant", 0.5f)
            .Squash("body", (0, 1.12f), (0.25f, 1))
            .Turn("body", (0, 12), (0.25f, 7))
            .Turn("lance", (0, 8), (0.25f, 12))
            .Turn("plume", (0, 34), (0.25f, 26))
            .MixedOver(0.15f);

        return EnemyFigures.Lump("Lancelet", "enemy-lancelet", warning, attack,
            EnemyClips.Idle().Turn("lance", (0, upright - 2), (0.7f, upright + 2)),
            EnemyClips.Move().Turn("lance", (0.05f, upright - 5), (0.33f, upright + 5)),
            new Lag("plume", Swings: 3.5f, Damping: 0.35f),
            more: [dash, pant]);
    }

    /// <summary>Its vane spins up before the throw.</summary>
    private static Skeleton Vanewing()
    {
        const float warning = 0.6f;
        // The spin is a change of the width between 1 and -1, which looks like a turn seen from
        // the side. The gaps between the keys shrink from 0.15 to 0.07 s, so it speeds up. Just
        // after the warning the width falls to 0 and stays there until 1.1 s, so the vane is gone
        // from the body while it is thrown, and it is back at 1.22 s.
        Clip attack = EnemyClips.Attack(warning)
            .Wide("vane", (0, 1), (0.15f, -1), (0.28f, 1), (0.38f, -1), (0.46f, 1), (0.53f, -1), (warning, 1), (warning + 0.04f, 0), (1.1f, 0), (1.22f, 1))
            .Turn("body", EnemyClips.Blow(warning, -16, 22));

        return new Skeleton("Vanewing", EnemyFigures.Parts("enemy-vanewing"), clips:
            [Flaps("idle", 0), Flaps("move", 10), .. EnemyClips.InPieces(attack, warning), EnemyClips.GetHit(), EnemyClips.Die(), EnemyClips.Appear()])
        {
            Lags = [new Lag("tail", Swings: 3, Damping: 0.3f)],
        };

        // The lean is constant, 0 for idle and 10 for move. The wings beat in mirrored angles, the
        // back one 0.02 s late, so that they do not look like a single shape.
        static Clip Flaps(string name, float lean) => Clip.Cycle(name, 0.44f)
            .Turn("body", (0, lean))
            .Up("body", (0, -4), (0.22f, 5))
            .Turn("wing.front", (0, 16), (0.22f, -44))
            .Turn("wing.back", (0.02f, -16), (0.24f, 44));
    }

    /// <summary>Its helmet is a funnel of hail, which it squeezes like a bellows.</summary>
    private static Skeleton Hailhelm()
    {
        const float warning = 0.5f;
        // Body and helmet stretch before the hit and are squeezed below their normal size at it,
        // while the hail drops and then jumps up.
        Clip attack = EnemyClips.Attack(warning)
            .Squash("body", EnemyClips.Blow(warning, 1.2f, 0.88f, rest: 1))
            .Squash("helm", EnemyClips.Blow(warning, 1.15f, 0.85f, rest: 1))
            .Up("hail", EnemyClips.Blow(warning, -14, 16));

        return EnemyFigures.Lump("Hailhelm", "enemy-hailhelm", warning, attack,
            EnemyClips.Idle().Up("hail", (0, 0), (0.7f, 3)),
            EnemyClips.Move(stride: 0.7f).Up("hail", (0, 0), (0.2f, 7), (0.35f, 0), (0.55f, 7)),
            new Lag("helm", Swings: 5, Damping: 0.6f));
    }

    /// <summary>Lifts a fan of knives in each hand, and flings both outwards.</summary>
    private static Skeleton Squallknight()
    {
        const float warning = 0.8f;
        Clip attack = EnemyClips.Attack(warning, isHeavy: true)
            .Turn("arm.front", EnemyClips.Blow(warning, 58, -30))
            .Turn("arm.back", EnemyClips.Blow(warning, -58, 30))
            .Squash("body", EnemyClips.Blow(warning, 0.94f, 1.1f, rest: 1));

        // The arms' idle keys lie 1 s apart, half of the 2 given to Idle, so they swing evenly.
        return EnemyFigures.Lump("Squallknight", "enemy-squallknight", warning, attack,
            EnemyClips.Idle(2).Turn("arm.front", (0.1f, -4), (1.1f, 4)).Turn("arm.back", (0.1f, 4), (1.1f, -4)),
            EnemyClips.Move(stride: 0.7f, step: 13, tilt: 3).Turn("arm.front", (0.05f, -9), (0.4f, 7)).Turn("arm.back", (0.05f, -7), (0.4f, 9)),
            new Lag("cape", Swings: 2.5f, Damping: 0.35f));
    }
}
