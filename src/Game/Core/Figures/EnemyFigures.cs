/*
 * Builds the skeletons of enemies from drawn parts, keyed clips, lags and, for one of them, an
 * aim. Figures looks a name up in All, calls the builder behind it and keeps the result for the
 * whole process. A builder keys its attack around its warning time and hands it to Lump with an
 * idle and a move clip. Lump adds the clips for being hit, dying and appearing, the blink, and the
 * parts of the drawing. Duskwing assembles its skeleton itself, as it needs flapping cycles and a
 * muzzle. Battles share the skeletons, so a builder must finish its clips before it returns.
 */
using System.Numerics;
using Engine;

namespace Game.Core;

/// <summary>The enemies of the first world. What each carries tells its attack, and moves before it strikes.</summary>
internal static class EnemyFigures
{
    /// <summary>
    /// Holds the builders, not skeletons: calling an entry builds a new one each time, and it is
    /// the Lazy in Figures that limits this to one call per name. Figures asks here before
    /// BossFigures, so an enemy wins over a boss of the same name.
    /// </summary>
    public static readonly Dictionary<string, Func<Skeleton>> All = new()
    {
        ["Mossback"] = Mossback,
        ["Logback"] = Logback,
        ["Duskwing"] = Duskwing,
        ["Cloverhead"] = Cloverhead,
        ["Roothorn"] = Roothorn,
        ["Ferntail"] = Ferntail,
        ["Bellmouth"] = Bellmouth,
        ["Burrbelly"] = Burrbelly,
        ["Ringback"] = Ringback,
        ["Slingtail"] = Slingtail,
        ["Thornfist"] = Thornfist,
        ["Reedlung"] = Reedlung,
    };

    /// <summary>Leans back and butts.</summary>
    private static Skeleton Mossback()
    {
        // The time before the blow lands. Attack, each Blow and Lump must get the same value, as
        // Lump passes it on to cut the finished clip into pieces.
        const float warning = 0.45f;
        // In each Blow the first number is the wind-up and the second the strike: the body turns
        // to -13, then to 16. Scales such as Squash pass rest: 1, because 1 leaves the size
        // unchanged, while turns and shifts come back to 0. The foot hangs on the root and not on
        // the body, so it needs its own step of 12 to follow the lunge.
        Clip attack = EnemyClips.Attack(warning)
            .Turn("body", EnemyClips.Blow(warning, -13, 16))
            .Forth("body", EnemyClips.Blow(warning, -10, 26))
            .Squash("body", EnemyClips.Blow(warning, 1.08f, 0.95f, rest: 1))
            .Up("foot.front", EnemyClips.Blow(warning, 0, 9))
            .Forth("foot.front", EnemyClips.Blow(warning, 0, 12));

        return Lump("Mossback", "enemy-walker", warning, attack,
            EnemyClips.Idle().Turn("sprout", (0.1f, -6), (0.8f, 6)),
            EnemyClips.Move(),
            new Lag("sprout", Swings: 3.5f, Damping: 0.2f));
    }

    /// <summary>Levels its log, which kicks when it fires.</summary>
    private static Skeleton Logback()
    {
        const float warning = 0.5f;
        // The strike is a recoil, so it moves the other way than a butt: the log slides from -3 to
        // -15 and the body tips from 5 to -7. The arm is pulled from -2 to -10 along with it.
        Clip attack = EnemyClips.Attack(warning)
            .Turn("log", EnemyClips.Blow(warning, -20, 3))
            .Forth("log", EnemyClips.Blow(warning, -3, -15))
            .Turn("body", EnemyClips.Blow(warning, 5, -7))
            .Squash("body", EnemyClips.Blow(warning, 1.07f, 0.97f, rest: 1))
            .Forth("arm", EnemyClips.Blow(warning, -2, -10))
            .Turn("arm", EnemyClips.Blow(warning, -10, 0));

        // The two log keys of the move lie 0.35 apart, half of the 0.7 stride, so the log swings
        // evenly both ways; a new stride needs new key times. This is the one figure here with an
        // Aim, which turns the log between -25 and 40.
        return Lump("Logback", "enemy-shooter", warning, attack,
            EnemyClips.Idle().Turn("log", (0.1f, -1.5f), (0.8f, 1.5f)),
            EnemyClips.Move(stride: 0.7f, step: 8, tilt: 3.5f).Turn("log", (0.08f, 3), (0.43f, -3)),
            new Lag("log", Swings: 4, Damping: 0.5f),
            new Aim { Turns = [("log", 1)], Lowest = -25, Highest = 40 });
    }

    /// <summary>Beats its wings eight times a second, throws them up and sweeps them forward.</summary>
    private static Skeleton Duskwing()
    {
        const float warning = 0.6f;
        // The wings get opposite signs because they mirror each other: the front one goes from 52
        // to -38 while the back one goes from -46 to 34. The body rises by 10 in the warning and
        // dips to -6 as it sweeps forward.
        Clip attack = EnemyClips.Attack(warning)
            .Turn("body", EnemyClips.Blow(warning, -16, 12))
            .Up("body", EnemyClips.Blow(warning, 10, -6))
            .Forth("body", EnemyClips.Blow(warning, -12, 14))
            .Turn("wing.front", EnemyClips.Blow(warning, 52, -38))
            .Turn("wing.back", EnemyClips.Blow(warning, -46, 34))
            .Turn("tail", EnemyClips.Blow(warning, 30, -24));

        // Does without Lump, so what Lump adds to the others has to be listed here too. There is
        // no blink. The muzzle hangs on the body at (34, -6) and therefore tilts and moves with
        // it.
        return new Skeleton("Duskwing", [.. Parts("enemy-flyer"), Muzzle("body", new(34, -6))], clips:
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

        static Clip Flaps(string name, float lean)
        {
            // Each beat takes two keys, one with the wings up and one with them down, which makes
            // 16 keys over a cycle of 1.
            const int beats = 8;
            var front = new PoseKey[beats * 2];
            var back = new PoseKey[beats * 2];

            for (int i = 0; i < beats * 2; i++)
            {
                // The 2f forces a division of floats; with whole numbers each time would come out
                // as 0. Key 1 lies at 0.0625 and key 15 at 0.9375, so the last one stays short of
                // the cycle's end, where key 0 takes over again.
                float time = i / (beats * 2f);
                front[i] = (time, i % 2 == 0 ? 40 : -35);
                back[i] = (time, i % 2 == 0 ? -40 : 35);
            }

            return Clip.Cycle(name, 1).Turn("wing.front", front).Turn("wing.back", back).Turn("body", (0, lean));
        }
    }

    /// <summary>Three heads that nod as they like, and burst apart.</summary>
    private static Skeleton Cloverhead()
    {
        const float warning = 0.5f;
        // The lumps are driven apart: the top one goes from -12 up to 26 while the back one goes
        // from 8 to -16. In the warning they first draw together, which makes the burst look
        // larger.
        Clip attack = EnemyClips.Attack(warning)
            .Squash("body", EnemyClips.Blow(warning, 1.12f, 0.95f, rest: 1))
            .Forth("body", EnemyClips.Blow(warning, -4, 16))
            .Up("lump.top", EnemyClips.Blow(warning, -12, 26))
            .Turn("lump.top", EnemyClips.Blow(warning, -4, 14))
            .Forth("lump.back", EnemyClips.Blow(warning, 8, -16))
            .Turn("lump.back", EnemyClips.Blow(warning, 4, -14));

        // The keys of the two lumps are 0.2 apart in the idle clip, so the heads do not nod in
        // step. In the move clip the top lump hops twice, at 0.19 and 0.47, for a single swing
        // from -9 to 9.
        return Lump("Cloverhead", "enemy-cloverhead", warning, attack,
            EnemyClips.Idle()
                .Turn("lump.top", (0.2f, -5), (0.9f, 5))
                .Up("lump.top", (0, 0), (0.7f, -3))
                .Turn("lump.back", (0.4f, -4), (1.1f, 4)),
            EnemyClips.Move(tilt: 3)
                .Turn("lump.top", (0.1f, -9), (0.38f, 9))
                .Up("lump.top", (0.05f, 0), (0.19f, 7), (0.33f, 0), (0.47f, 7))
                .Turn("lump.back", (0.12f, 6), (0.4f, -6)),
            new Lag("lump.top", Swings: 3.5f, Damping: 0.4f));
    }

    /// <summary>Scrapes the ground and leans back, then puts its head down and is off.</summary>
    private static Skeleton Roothorn()
    {
        const float warning = 0.6f;
        // The foot scrapes twice: it reaches forward at 0.12 and 0.32 and rushes back to -16 at
        // 0.2 and 0.4, where its height is 0 and the scrape events fire. These times are fixed and
        // do not follow the warning, so changing either means moving the foot keys and the events
        // together.
        Clip attack = EnemyClips.Attack(warning, isHeavy: true)
            .Turn("body", EnemyClips.Blow(warning, -12, 5))
            .Forth("body", EnemyClips.Blow(warning, -18, 30))
            .Squash("body", EnemyClips.Blow(warning, 0.97f, 1.06f, rest: 1))
            .Turn("head", EnemyClips.Blow(warning, -26, 14))
            .Forth("head", EnemyClips.Blow(warning, -4, 8))
            .Forth("foot.front", (0, 0), (0.12f, 14), (0.2f, -16, Pace.Rush), (0.32f, 14), (0.4f, -16, Pace.Rush), (0.52f, 6), (warning + 0.08f, -20), (1.23f, 0))
            .Up("foot.front", (0, 0), (0.12f, 10), (0.2f, 0), (0.32f, 10), (0.4f, 0), (0.52f, 6), (warning + 0.08f, 6), (1.23f, 0))
            .Turn("spine.1", EnemyClips.Blow(warning, 22, -16))
            .Turn("spine.2", EnemyClips.Blow(warning, 20, -16))
            .Turn("spine.3", EnemyClips.Blow(warning, 18, -14))
            .Event(0.2f, "scrape")
            .Event(0.4f, "scrape");

        Skeleton roothorn = Lump("Roothorn", "enemy-roothorn", warning, attack,
            EnemyClips.Idle(1.6f).Turn("head", (0.1f, -2), (0.9f, 3)),
            EnemyClips.Move(stride: 0.5f, step: 12, tilt: 3).Turn("head", (0.08f, 4), (0.33f, -3)),
            new Lag("spine.1", Swings: 4, Damping: 0.25f));
        return roothorn;
    }

    /// <summary>Its fern opens like a wheel; each eye of it sends a shot.</summary>
    private static Skeleton Ferntail()
    {
        const float warning = 0.7f;
        // The fronds are still missing here. The loop below adds them to all three clips, which is
        // why these are kept in variables and not written inside the call of Lump.
        Clip attack = EnemyClips.Attack(warning)
            .Turn("body", EnemyClips.Blow(warning, -5, 9))
            .Squash("body", EnemyClips.Blow(warning, 1.06f, 0.96f, rest: 1));
        Clip idle = EnemyClips.Idle(1.8f);
        Clip move = EnemyClips.Move(stride: 0.7f, step: 8, tilt: 3);

        for (int i = 1; i <= 5; i++)
        {
            // Spreads the fronds evenly around the third: 1 to 5 open to -34, -17, 0, 17 and 34.
            // On the strike the spread halves and everything tips by 34, so they end at 17, 25.5,
            // 34, 42.5 and 51.
            float open = (i - 3) * 17;
            attack.Turn($"frond.{i}", EnemyClips.Blow(warning, open, open * 0.5f + 34));
            // Each frond starts 0.08 after the one before it, so a wave runs through the fern.
            // Frond 1 has its keys at 0.08 and 0.98, frond 5 at 0.4 and 1.3, still within the 1.8
            // given to Idle.
            idle.Turn($"frond.{i}", (0.08f * i, -3), (0.9f + 0.08f * i, 3));
            move.Turn($"frond.{i}", (0.05f * i, -4), (0.35f + 0.05f * i, 4));
        }

        return Lump("Ferntail", "enemy-ferntail", warning, attack, idle, move, new Lag("frond.3", Swings: 3));
    }

    /// <summary>Breathes in until the flower stands back, then blows with all its body.</summary>
    private static Skeleton Bellmouth()
    {
        // The longest warning of these enemies, as the breath has to be seen filling the body.
        const float warning = 1.2f;
        // Wide and Tall are keyed apart so that both can grow with the breath, to 1.1 and 1.02,
        // and both shrink with the blow, to 0.94 and 0.9.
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

    /// <summary>Swells until its skin cracks.</summary>
    private static Skeleton Burrbelly()
    {
        const float warning = 0.6f;
        // The fuse shakes harder towards the blow, from 16 over 20 to 22, at fixed times that fit
        // a warning of 0.6; a different warning needs new keys. The cracks come at 0.2 and last
        // until 0.9, which is 0.3 after the warning.
        Clip attack = EnemyClips.Attack(warning)
            .Size("body", EnemyClips.Blow(warning, 1.14f, 1.04f, rest: 1))
            .Size("spikes", EnemyClips.Blow(warning, 1.2f, 1.24f, rest: 1))
            .Turn("spikes", EnemyClips.Blow(warning, -14, 30))
            .Turn("fuse", (0, 0), (0.1f, -16), (0.2f, 16), (0.3f, -20), (0.4f, 20), (0.5f, -22), (0.6f, 10), (0.8f, 0))
            .Show("cracks", (0.2f, "cracks"), (warning + 0.3f, ""));

        return Lump("Burrbelly", "enemy-burrbelly", warning, attack,
            EnemyClips.Idle(1.2f).Turn("fuse", (0, -8), (0.3f, 8), (0.6f, -8), (0.9f, 8)).Turn("spikes", (0, -2), (0.6f, 2)),
            EnemyClips.Move(stride: 0.42f, step: 12, tilt: 6, hop: 7).Turn("spikes", (0.06f, 5), (0.27f, -5)),
            new Lag("fuse", Swings: 4, Damping: 0.15f));
    }

    /// <summary>The rings of its shell light up from the middle; then it rears and they go.</summary>
    private static Skeleton Ringback()
    {
        const float warning = 0.6f;
        // The rings light up 0.17 apart, at 0.1, 0.27 and 0.44, so all three burn before the
        // warning ends at 0.6. They go out in the same order at 0.9, 0.92 and 0.94.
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
        // The nut leaves the cup halfway through the strike and is back 0.05 before the attack
        // ends, so the clip closes with a loaded tail. Both times are derived from the warning and
        // move with it.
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
        // The hoop turns 200 in the first 0.4 and the other 520 in the next 0.4, hence the growing
        // speed. 720 is two full turns, so it looks the same as 0 and the hoop needs no way back.
        // It leaves the hand halfway through the strike and returns just before the end.
        Clip attack = EnemyClips.Attack(warning, isHeavy: true)
            .Turn("arm.back", EnemyClips.Blow(warning, -96, -22))
            .Forth("arm.back", EnemyClips.Blow(warning, -10, 16))
            .Turn("ring", (0, 0), (0.4f, 200), (warning, 720, Pace.Rush), (EnemyClips.EndOf(warning), 720))
            .Turn("arm.front", EnemyClips.Blow(warning, 4, 46))
            .Turn("body", EnemyClips.Blow(warning, -10, 12))
            .Forth("body", EnemyClips.Blow(warning, -8, 14))
            .Show("ring", (warning + EnemyClips.STRIKE / 2, ""), (EnemyClips.EndOf(warning) - 0.05f, "ring"));

        // The arms swing against each other, with opposite signs at the same times. Their move
        // keys lie 0.36 apart, half of the 0.72 stride.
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
            // Reed 1 kicks at 0.85 and reed 5 at 1.05. The second key at 4 holds a reed still
            // until its turn; without it, the reed would already drift back from the end of the
            // warning. Each is furthest back 0.05 after its kick and at rest 0.3 after it, for
            // reed 5 at 1.35.
            float kick = warning + i * 0.05f;
            attack.Forth($"reed.{i}", (0, 0), (warning, 4), (kick, 4), (kick + 0.05f, -24, Pace.Brake), (kick + 0.3f, 0));
        }

        return Lump("Reedlung", "enemy-reedlung", warning, attack,
            EnemyClips.Idle(2).Size("throat", (0.1f, 1), (1.1f, 1.07f)),
            EnemyClips.Move(stride: 0.8f, step: 10, tilt: 3),
            new Lag("cattails", Swings: 3, Damping: 0.15f));
    }

    /// <summary>
    /// Puts together a figure with one lag and, if given, an aim. The attack must be complete when
    /// it arrives, as InPieces cuts it at the warning here.
    /// </summary>
    private static Skeleton Lump(string name, string drawing, float warning, Clip attack, Clip idle, Clip move, Lag lag, Aim? aim = null) =>
        new(name, Parts(drawing), clips:
        [
            idle,
            move,
            .. EnemyClips.InPieces(attack, warning),
            EnemyClips.GetHit(),
            EnemyClips.Die(),
            EnemyClips.Appear(),
        ])
        {
            Habit = Blink(drawing),
            Lags = [lag],
            Aim = aim,
        };

    /// <summary>
    /// Returns null for a drawing without closed lids, and the figure then has no habit.
    /// </summary>
    private static Clip? Blink(string drawing)
    {
        Sprite[] lids = [.. Sprites.PartsOf(drawing).Where(part => part.Name.EndsWith(".shut", StringComparison.Ordinal))];

        if (lids.Length == 0)
            return null;

        Clip blink = Clip.Cycle("blink", 3.2f);

        for (int i = 0; i < lids.Length; i++)
        {
            // Cuts off the drawing's name and the slash after it, as in enemy-walker/eye.shut,
            // which leaves eye.shut.
            string lid = lids[i].Name[(drawing.Length + 1)..];
            // Swaps the open part for its lid for 0.1, each lid 0.7 after the one before: the
            // first at 1, the second at 1.7. The fourth ends at 3.2 with the cycle, so there is no
            // room for a fifth. A lid must name the part it replaces in Instead.
            blink.Show(lids[i].Instead!, (0, lids[i].Instead!), (1 + i * 0.7f, lid), (1.1f + i * 0.7f, lids[i].Instead!));
        }

        return blink;
    }

    /// <summary>The parts of a drawing, its feet on their own, and the sign that warns of heavy blows above its head.</summary>
    private static IEnumerable<SkinPart> Parts(string drawing)
    {
        IReadOnlyList<Sprite> parts = Sprites.PartsOf(drawing);
        float top = 0;

        foreach (Sprite sprite in parts)
        {
            // Finds the highest point of the drawing above the root. It starts at 0, so the sign
            // never hangs lower than 30 above the root.
            top = MathF.Max(top, sprite.Points[Skeleton.ROOT].Y - sprite.Offset.Y);
            bool isFoot = sprite.Name.Contains("/foot.");
            // Feet hang on the root, so they stay on the ground while the body leans or is
            // squashed.
            yield return isFoot ? new SkinPart(sprite) { Parent = Skeleton.ROOT } : new SkinPart(sprite);
        }

        // Comes last because the height is known only after all sprites have been seen; a top of
        // 120 puts the sign at 150.
        yield return new SkinPart(Sprites.Get("effects/warn")) { Bone = "warn", Parent = Skeleton.ROOT, IsHidden = true, Place = new Vector2(0, top + 30) };
    }

    /// <summary>Where shots leave a body that has no barrel.</summary>
    private static SkinPart Muzzle(string parent, Vector2 place) =>
        new(Sprites.Get("effects/p.glow")) { Bone = "muzzle", Parent = parent, IsHidden = true, Place = place };
}
