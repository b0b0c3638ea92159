/*
 * Builds the skeletons of five enemies and the fire pit, a prop. The enemies go through
 * EnemyFigures.Lump, which takes the warning, attack, idle and move clips, a lagging part and,
 * through more, clips for special states. Local helpers make idle and move from one motion at
 * different speeds, and Rise is shared by the two that come up through the floor. The fire pit
 * skips Lump and fills its two clips in a loop over its flames.
 */
using Engine;

namespace Game.Visuals;

/// <summary>The ordinary enemies of Cinder Forge, Slagcoil's tail and the fire pit.</summary>
internal static class World7EnemyFigures
{
    /// <summary>
    /// Fills two tables, the five enemies in one and the fire pit in the other, with builders that
    /// run later, when their entry is called.
    /// </summary>
    public static void Register()
    {
        EnemyFigures.All.Add("Sootbat", Sootbat);
        EnemyFigures.All.Add("Kettlespout", Kettlespout);
        EnemyFigures.All.Add("Cinderworm", Cinderworm);
        EnemyFigures.All.Add("Bellowsback", Bellowsback);
        EnemyFigures.All.Add("SlagcoilTail", SlagcoilTail);
        PropFigures.All.Add("FirePit", FirePit);
    }

    /// <summary>Swings its scuttle back, then flies on with it tipped.</summary>
    private static Skeleton Sootbat()
    {
        const float warning = 0.6f;
        // Both wings swing with the scuttle, up at the wind-up and down at the throw. Their angles
        // are mirrored, 34 against -34, because they sit on opposite sides.
        Clip attack = EnemyClips.Attack(warning)
            .Turn("scuttle", EnemyClips.Blow(warning, 44, -30))
            .Turn("wing.front", EnemyClips.Blow(warning, 34, -30))
            .Turn("wing.back", EnemyClips.Blow(warning, -34, 30))
            .Squash("body", EnemyClips.Blow(warning, 1.1f, 0.95f, rest: 1));

        // The tip clip is the same flight, faster and more tilted (a beat of 0.24 s, a lean of 16
        // degrees), with the scuttle kept between 70 and 88 degrees. Its second key at 0.12 is
        // half the beat, so it shakes once per flap.
        return EnemyFigures.Lump("Sootbat", "enemy-sootbat", warning, attack, Flaps("idle", 0.44f, 0), Flaps("move", 0.34f, 10),
            new Lag("scuttle", Swings: 2.5f, Damping: 0.25f), more: [Flaps("tip", 0.24f, 16).Turn("scuttle", (0, 70), (0.12f, 88))]);

        // Beat is the length of a whole flap, and the keys sit at half of it, so the speed can
        // change without touching the poses. The body rises from -4 to 5 while the wings sweep
        // over, which ties the lift to the stroke.
        static Clip Flaps(string name, float beat, float lean) => Clip.Cycle(name, beat)
            .Turn("body", (0, lean))
            .Up("body", (0, -4), (beat / 2, 5))
            .Turn("wing.front", (0, 20), (beat / 2, -38))
            .Turn("wing.back", (0, -20), (beat / 2, 38));
    }

    /// <summary>Its lid rattles higher and higher, then it nods its spout three times.</summary>
    private static Skeleton Kettlespout()
    {
        const float warning = 0.7f;
        // The lid opens to -12, -20, -30 and at last -44 degrees, the final one right at the
        // warning's end. The keys before it are fixed times up to 0.6, and the body's next one is
        // at 0.76, so the warning has to stay between those two.
        Clip attack = EnemyClips.Attack(warning)
            .Turn("lid", (0, 0), (0.1f, -12), (0.2f, 0), (0.3f, -20), (0.4f, -2), (0.5f, -30), (0.6f, -6), (warning, -44), (1.1f, -30), (1.3f, 0))
            .Squash("body", EnemyClips.Blow(warning, 1.16f, 0.94f, rest: 1))
            .Turn("body", (0, 0), (warning, -10), (0.76f, 12, Pace.Rush), (0.9f, 2), (1.08f, -8), (1.3f, 0))
            .Size("spout", EnemyClips.Blow(warning, 0.9f, 1.2f, rest: 1));

        // At idle the lid stays still until 0.9 s and then gives two small rattles, a faint echo
        // of the attack. When it walks, it lifts twice, at 0.19 and 0.47 s.
        return EnemyFigures.Lump("Kettlespout", "enemy-kettlespout", warning, attack,
            EnemyClips.Idle().Turn("lid", (0, 0), (0.9f, 0), (1, -9), (1.1f, 0), (1.2f, -6), (1.3f, 0)),
            EnemyClips.Move().Turn("lid", (0.05f, 0), (0.19f, -8), (0.33f, 0), (0.47f, -8)),
            new Lag("handle", Swings: 3, Damping: 0.3f));
    }

    /// <summary>Inches along. It rears, drills head first into the floor, and shoots up out of it.</summary>
    private static Skeleton Cinderworm()
    {
        const float warning = 0.5f;
        // Rears until 0.25 s, then turns the head to 100 degrees by 0.45 s. The root loses its
        // height last, reaching 0 at 0.58 s, so the worm is gone just before the clip ends at 0.6.
        Clip dive = Clip.Once("dive", 0.6f)
            .Turn("head", (0, 0), (0.25f, -24), (0.45f, 100, Pace.Rush))
            .Turn("body", (0, 0), (0.25f, -12), (0.45f, 34, Pace.Rush))
            .Tall("root", (0, 1), (0.25f, 1.15f), (0.4f, 1), (0.58f, 0, Pace.Rush));

        // Moving is a cycle of its own rather than EnemyClips.Move, because it crawls by bunching
        // up: body and tail turn round at 0.25 s, half the cycle, and the head follows 0.08 s
        // later. The dive hides it, and Rise brings it back.
        return EnemyFigures.Lump("Cinderworm", "enemy-cinderworm", warning, EnemyClips.Attack(warning).Turn("head", EnemyClips.Blow(warning, -20, 30)),
            EnemyClips.Idle().Turn("head", (0.1f, -4), (0.8f, 5)).Turn("tail", (0.2f, -6), (0.9f, 8)),
            Clip.Cycle("move", 0.5f).Squash("body", (0, 1.12f), (0.25f, 0.92f)).Turn("body", (0, 8), (0.25f, -5)).Turn("head", (0.08f, -8), (0.33f, 8)).Turn("tail", (0, -4), (0.25f, 18)),
            new Lag("head", Swings: 3.5f, Damping: 0.4f), more: [dive, Rise("body")]);
    }

    /// <summary>Its bellows open wide while the ball grows, and slam shut.</summary>
    private static Skeleton Bellowsback()
    {
        const float warning = 0.9f;
        // Board and bag are separate parts that have to agree: the board lifts to 14 degrees as
        // the bag fills to 1.44, and falls to -19 as the bag is crushed to 0.4. Changing one alone
        // opens a gap or an overlap between them.
        Clip attack = EnemyClips.Attack(warning, isHeavy: true)
            .Turn("board", EnemyClips.Blow(warning, 14, -19))
            .Tall("bag", EnemyClips.Blow(warning, 1.44f, 0.4f, rest: 1))
            .Squash("body", EnemyClips.Blow(warning, 0.96f, 1.08f, rest: 1))
            .Forth("body", EnemyClips.Blow(warning, 2, -12));

        // Idle and move breathe with the same values, only faster when it walks: the second key
        // sits at 1 s of the 2 s idle and at 0.4 s of the 0.8 stride.
        return EnemyFigures.Lump("Bellowsback", "enemy-bellowsback", warning, attack,
            EnemyClips.Idle(2).Turn("board", (0, -5), (1, 2)).Tall("bag", (0, 0.85f), (1, 1.06f)),
            EnemyClips.Move(stride: 0.8f, tilt: 3).Turn("board", (0, -5), (0.4f, 2)).Tall("bag", (0, 0.85f), (0.4f, 1.06f)),
            new Lag("nozzle", Swings: 5, Damping: 0.8f));
    }

    /// <summary>
    /// Its idle and move are one lashing motion at two speeds, 0.9 and 0.4 s a beat. The barb
    /// strikes from -30 to 40 degrees, and Rise brings the tail up through the floor.
    /// </summary>
    private static Skeleton SlagcoilTail()
    {
        const float warning = 0.5f;

        return EnemyFigures.Lump("SlagcoilTail", "enemy-slagtail", warning, EnemyClips.Attack(warning).Turn("barb", EnemyClips.Blow(warning, -30, 40)),
            Lashes("idle", 0.9f), Lashes("move", 0.4f), new Lag("barb", Swings: 4, Damping: 0.3f), more: [Rise("body")]);

        // All keys are fractions of the beat. At 0.9 s the body turns round at 0.45, while the
        // barb has its extremes at 0.18 and 0.63, trailing like a whip. The wake squeezes twice
        // per beat, once for each swing of the body.
        static Clip Lashes(string name, float beat) => Clip.Cycle(name, beat)
            .Turn("body", (0, -7), (beat / 2, 7))
            .Turn("barb", (beat / 5, -14), (beat * 0.7f, 20))
            .Squash("wake", (0, 1.1f), (beat / 4, 0.9f), (beat / 2, 1.1f), (beat * 0.75f, 0.9f));
    }

    /// <summary>The entrance of what comes out of the floor.</summary>
    private static Clip Rise(string body) => Clip.Once("appear", 0.5f)
        .Tall("root", (0, 0), (0.16f, 1.3f, Pace.Brake), (0.34f, 0.92f), (0.5f, 1))
        .Turn(body, (0, 0), (0.2f, -10), (0.36f, 6), (0.5f, 0))
        .MixedOver(0);

    /// <summary>
    /// Has a burning clip and one for going out. Both are made first and then filled flame by flame
    /// in the loop, which drops the results because the calls change the clips themselves.
    /// </summary>
    private static Skeleton FirePit()
    {
        Clip idle = Clip.Cycle("idle", 0.6f);
        Clip dying = Clip.Once("out", 0.8f);
        string[] flames = ["flame", "flame.back", "flame.side"];

        for (int i = 0; i < flames.Length; i++)
        {
            // Starts each flame 0.09 s after the one before, at 0, 0.09 and 0.18, so they don't
            // flicker as one. The last flame's final key is at 0.18 + 0.41 = 0.59 s, just within
            // the 0.6 s cycle; a fourth flame would run past it.
            float late = i * 0.09f;
            idle.Squash(flames[i], (late, 1.12f), (late + 0.17f, 0.86f), (late + 0.3f, 1.05f), (late + 0.41f, 0.92f)).Turn(flames[i], (late, -7), (late + 0.3f, 7));
            // The delay counts double and backwards here: the flames are gone after 0.8, 0.62 and
            // 0.44 s, so the first in the list burns longest and ends with the clip.
            dying.Size(flames[i], (0, 1), (0.8f - late * 2, 0));
        }

        return new Skeleton("FirePit", Sprites.PartsOf("fire-pit"), clips: [idle, dying]);
    }
}
