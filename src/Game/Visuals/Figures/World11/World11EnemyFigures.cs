/*
 * Builds the skeletons of four enemies and adds their factory methods to EnemyFigures.All. Each
 * factory takes a basic attack from EnemyClips, layers its own swings on it, and passes it with
 * idle and move clips and a lagging bone to EnemyFigures.Lump. The warning is one constant per
 * enemy because the attack, its Blow keys and Lump all take it, and different values would put
 * them out of step.
 */
using Engine;

namespace Game.Visuals;

/// <summary>The ordinary enemies of the Starless Throne: pieces of armour with nobody inside, and a burnt-out star.</summary>
internal static class World11EnemyFigures
{
    public static void Register()
    {
        EnemyFigures.All.Add("Hollowhelm", Hollowhelm);
        EnemyFigures.All.Add("Starmote", Starmote);
        EnemyFigures.All.Add("Gauntlet", Gauntlet);
        EnemyFigures.All.Add("Voidguard", Voidguard);
    }

    /// <summary>Throws its visor up, and slams it shut for the rush. It crouches before it leaps back.</summary>
    private static Skeleton Hollowhelm()
    {
        const float warning = 0.6f;
        // Both scrapes must come before the blow: at 0.2 and 0.45 they fit into the 0.6 warning,
        // but a shorter one would need them moved.
        Clip attack = EnemyClips.Attack(warning, isHeavy: true)
            .Turn("lance", EnemyClips.Blow(warning, -42, 10))
            .Turn("body", EnemyClips.Blow(warning, -10, 14))
            .Forth("body", EnemyClips.Blow(warning, -14, 12))
            .Event(0.2f, "scrape")
            .Event(0.45f, "scrape");

        // The two airborne clips have a single key per bone, so they hold a pose for as long as
        // the jump lasts. The body tilts -20 at the top and 18 on the way down, and mixing over
        // 0.3 turns that change into a smooth tip forward.
        return EnemyFigures.Lump("Hollowhelm", "enemy-hollowhelm", warning, attack,
            EnemyClips.Idle().Turn("lance", (0.1f, -3), (0.8f, 1)).Turn("plume", (0.2f, -5), (0.9f, 6)),
            EnemyClips.Move().Turn("lance", (0.08f, -7), (0.36f, 2)),
            new Lag("plume", Swings: 3, Damping: 0.25f),
            more:
            [
                Clip.Once("jump/start", 0.45f).Squash("root", (0, 1), (0.38f, 1.24f), (0.45f, 0.9f, Pace.Rush)).Warned(0.45f),
                Clip.Cycle("jump/highest", 0.4f).Turn("root", (0, -20)).Turn("lance", (0, -30)),
                Clip.Cycle("jump/down", 0.4f).Turn("root", (0, 18)).Turn("lance", (0, -12)).MixedOver(0.3f),
            ]);
    }

    /// <summary>Winds itself up like a top while its ring widens.</summary>
    private static Skeleton Starmote()
    {
        const float warning = 0.6f;
        // The ring is drawn as two bones, which need identical keys here and in Floats, or its
        // halves would come apart.
        Clip attack = EnemyClips.Attack(warning)
            .Turn("body", EnemyClips.Blow(warning, -30, 22))
            .Size("ring", EnemyClips.Blow(warning, 1.35f, 0.8f, rest: 1))
            .Size("ring.back", EnemyClips.Blow(warning, 1.35f, 0.8f, rest: 1));

        return EnemyFigures.Lump("Starmote", "enemy-starmote", warning, attack, Floats("idle", 0), Floats("move", 12), new Lag("ring", Swings: 3, Damping: 0.6f));

        // The lean moves the middle of the swing: 0 rocks the body between -5 and 5, and 12
        // between 7 and 17.
        static Clip Floats(string name, float lean) => Clip.Cycle(name, 1.6f)
            .Up("body", (0, -6), (0.8f, 8))
            .Turn("body", (0.2f, lean - 5), (1, lean + 5))
            .Turn("ring", (0, 9), (0.8f, -7))
            .Turn("ring.back", (0, 9), (0.8f, -7));
    }

    /// <summary>Twirls the whirl on its finger, bends the finger back and flicks it.</summary>
    private static Skeleton Gauntlet()
    {
        const float warning = 0.6f;
        // The whirl swells to 1.6, is gone by STRIKE after the warning, stays away until HOLD and
        // has grown back by the end, so it looks thrown and is whole again for the next clip.
        Clip attack = EnemyClips.Attack(warning)
            .Turn("finger", EnemyClips.Blow(warning, -38, 40))
            .Turn("body", EnemyClips.Blow(warning, -10, 12))
            .Size("whirl", (0, 1), (warning, 1.6f), (warning + EnemyClips.STRIKE, 0), (warning + EnemyClips.HOLD, 0), (EnemyClips.EndOf(warning), 1));

        return EnemyFigures.Lump("Gauntlet", "enemy-gauntlet", warning, attack,
            Twirls(EnemyClips.Idle()), Twirls(EnemyClips.Move()), new Lag("whirl", Swings: 4, Damping: 0.3f));

        // Times are fractions of the clip's own length, so the same motion fits idle and move. The
        // whirl swings twice for each swing of the finger.
        static Clip Twirls(Clip clip) => clip
            .Turn("finger", (0, -7), (clip.Duration / 2, 7))
            .Turn("whirl", (0, 12), (clip.Duration / 4, -12), (clip.Duration / 2, 12), (clip.Duration * 0.75f, -12));
    }

    /// <summary>Levels its halberd for the sweep. For the beam it pulls its shield aside, and the hole in its chest swells.</summary>
    private static Skeleton Voidguard()
    {
        const float warning = 0.8f;
        // The staff goes on from 58 to 72 instead of reversing, which keeps the halberd level
        // through the sweep, while body and head swing back the other way.
        Clip attack = EnemyClips.Attack(warning, isHeavy: true)
            .Turn("staff", EnemyClips.Blow(warning, 58, 72))
            .Turn("body", EnemyClips.Blow(warning, -6, 5))
            .Turn("head", EnemyClips.Blow(warning, 6, -5));
        // The pose is complete at 0.4, just before the event at 0.45. Nothing returns to rest
        // here, because the loop carries on from this pose.
        Clip laser = Clip.Once("laser/start", 0.5f)
            .Forth("shield", (0, 0), (0.4f, -20))
            .Turn("shield", (0, 0), (0.4f, 22))
            .Turn("staff", (0, 0), (0.4f, -12))
            .Up("head", (0, 0), (0.4f, 18))
            .Size("core", (0, 1), (0.4f, 1.45f))
            .Event(0.45f, "attack_tracking");

        // The loop is made from the laser clip, so the two poses stay matched; its core pulses
        // between 1.35 and 1.55, around the 1.45 at which the start leaves it.
        return EnemyFigures.Lump("Voidguard", "enemy-voidguard", warning, attack,
            EnemyClips.Idle(2).Up("head", (0.2f, 0), (1.2f, 5)),
            EnemyClips.Move(stride: 0.8f, tilt: 3).Turn("staff", (0.1f, -5), (0.5f, 6)),
            new Lag("shield", Swings: 3, Damping: 0.5f),
            more: [laser, laser.Held("laser/loop", 0.5f, 0.2f).Size("core", (0, 1.35f), (0.1f, 1.55f))]);
    }
}
