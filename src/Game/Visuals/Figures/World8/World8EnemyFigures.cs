/*
 * Builds the skeletons of four enemies out of named parts and keyframed clips. Register stores the
 * four build methods in EnemyFigures.All, under the same name that each gives its skeleton.
 * Urnling, Lampeye and Pallbearer hand their attack, idle and move clips and a Lag to
 * EnemyFigures.Lump, while Wisp lists its clips itself. Each figure uses one warning time both for
 * its attack tracks and for the call that receives them, so the pose and the hit stay together.
 */
using Engine;

namespace Game.Visuals;

/// <summary>The ordinary enemies of Moonlit Barrow.</summary>
internal static class World8EnemyFigures
{
    /// <summary>Seconds for which the Pallbearer lifts its lid.</summary>
    public const float SweepWarning = 0.85f;

    public static void Register()
    {
        // Passes the methods themselves, not their results, so registering builds no skeleton.
        EnemyFigures.All.Add("Urnling", Urnling);
        EnemyFigures.All.Add("Wisp", Wisp);
        EnemyFigures.All.Add("Lampeye", Lampeye);
        EnemyFigures.All.Add("Pallbearer", Pallbearer);
    }

    /// <summary>The Wisps inside keep pushing up its lid.</summary>
    private static Skeleton Urnling()
    {
        const float warning = 0.5f;

        return EnemyFigures.Lump("Urnling", "enemy-urnling", warning, EnemyClips.Attack(warning).Turn("body", EnemyClips.Blow(warning, -10, 20)),
            EnemyClips.Idle().Turn("lid", (0, 6), (0.7f, -14)).Tall("glow", (0, 0.7f), (0.7f, 1.3f)),
            EnemyClips.Move(stride: 0.6f, tilt: 7).Turn("lid", (0, 8), (0.15f, -18), (0.3f, 8), (0.45f, -10)).Tall("glow", (0, 0.7f), (0.15f, 1.4f), (0.35f, 0.8f)),
            new Lag("lid", Swings: 4, Damping: 0.4f));
    }

    /// <summary>Flares up before its shot, and is snuffed like a candle when it blinks.</summary>
    private static Skeleton Wisp()
    {
        const float warning = 0.6f;
        // Blow takes the pose before the hit and the pose at it. Size is a factor, so its track
        // has to rest at 1, while the angles and offsets leave the rest out.
        Clip attack = EnemyClips.Attack(warning)
            .Size("flame", EnemyClips.Blow(warning, 1.4f, 0.8f, rest: 1))
            .Turn("body", EnemyClips.Blow(warning, -14, 12))
            .Forth("arm.front", EnemyClips.Blow(warning, 24, 40));
        // The width reaches 0 at 0.28 s, just before the clip ends at 0.3 s, so nothing is left to
        // see on its last frames.
        Clip vanish = Clip.Once("vanish", 0.3f)
            .Wide("root", (0, 1), (0.1f, 1.2f), (0.28f, 0, Pace.Rush))
            .Tall("root", (0, 1), (0.1f, 0.8f), (0.28f, 1.7f, Pace.Rush));

        return new Skeleton("Wisp", EnemyFigures.Parts("enemy-wisp"), clips:
        [
            Drifts("idle", 0),
            Drifts("move", 12),
            vanish,
            .. EnemyClips.InPieces(attack, warning),
            EnemyClips.GetHit(),
            EnemyClips.Die(),
            EnemyClips.Appear(),
        ])
        {
            Lags = [new Lag("flame", Swings: 3, Damping: 0.3f)],
        };

        // The body swings 3 degrees to either side of lean: -3 to 3 for idle, 9 to 15 for move.
        // The tail's keys come 0.1 s after the body's, so it trails behind.
        static Clip Drifts(string name, float lean) => Clip.Cycle(name, 1.2f)
            .Turn("body", (0, lean - 3), (0.6f, lean + 3))
            .Up("body", (0, -5), (0.6f, 7))
            .Squash("flame", (0, 0.94f), (0.2f, 1.06f), (0.4f, 0.9f), (0.6f, 1.04f), (0.8f, 0.92f), (1, 1.07f))
            .Turn("tail", (0.1f, -12), (0.7f, 14));
    }

    /// <summary>Its lantern's shutter opens wide for the line, and stays open until the beam is over.</summary>
    private static Skeleton Lampeye()
    {
        const float warning = 0.4f;
        // The clip ends 0.1 s after the warning, so the event at 0.4 s still lies within it.
        Clip attack = Clip.Once("attack/combo_1", warning + 0.1f)
            .Tall("shutter", (0, 1), (0.15f, 1.8f), (warning, 0, Pace.Rush))
            .Size("lantern", (0, 1), (warning, 1.25f, Pace.Beyond))
            .Squash("body", (0, 1), (warning, 1.06f))
            .Event(warning, "attack_tracking");

        // The stare starts with the lantern at 1.25, the size that the attack reaches at the
        // warning, so the change of clips shows no jump.
        return EnemyFigures.Lump("Lampeye", "enemy-lampeye", warning, attack,
            EnemyClips.Idle().Turn("lantern", (0.1f, -6), (0.8f, 6)),
            EnemyClips.Move(stride: 0.7f).Turn("lantern", (0.1f, 12), (0.45f, -12)),
            new Lag("crook", Swings: 4, Damping: 0.6f),
            more: [attack.Held("stare", warning, 0.3f).Size("lantern", (0, 1.25f), (0.15f, 1.32f))]);
    }

    /// <summary>Lifts the lid over its hat, and brings it down flat in front.</summary>
    private static Skeleton Pallbearer()
    {
        // All tracks take their timing from SweepWarning, so a new value moves the whole blow and
        // its scrape together.
        Clip attack = EnemyClips.Attack(SweepWarning, isHeavy: true)
            .Turn("lid", EnemyClips.Blow(SweepWarning, -70, 66))
            .Forth("lid", EnemyClips.Blow(SweepWarning, -20, 62))
            .Up("lid", EnemyClips.Blow(SweepWarning, 50, 34))
            .Size("lid", EnemyClips.Blow(SweepWarning, 1.05f, 1.15f, rest: 1))
            .Turn("body", EnemyClips.Blow(SweepWarning, -12, 14))
            .Up("hat", EnemyClips.Blow(SweepWarning, -4, 22))
            .Event(SweepWarning + EnemyClips.STRIKE, "scrape");

        return EnemyFigures.Lump("Pallbearer", "enemy-pallbearer", SweepWarning, attack,
            EnemyClips.Idle(2).Turn("lid", (0.1f, -2), (1.1f, 2)),
            EnemyClips.Move(stride: 0.7f, step: 13, tilt: 3).Turn("lid", (0.05f, -7), (0.4f, 3)),
            new Lag("hat", Swings: 3.5f, Damping: 0.4f));
    }
}
