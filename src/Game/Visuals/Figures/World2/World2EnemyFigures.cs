/*
 * Builds the skeletons of four enemies and adds their factory methods to EnemyFigures.All. Each
 * factory extends the shared Attack clip with Blow keys that use its own warning constant, so
 * wind-up and blow stay in step. Three of them leave the assembly to EnemyFigures.Lump; Dustkite
 * puts its skeleton together itself and lists its clips one by one.
 */
using Engine;
using static Game.Visuals.EnemyClips;

namespace Game.Visuals;

/// <summary>The ordinary enemies of Amber Gulch.</summary>
internal static class World2EnemyFigures
{
    public static void Register()
    {
        EnemyFigures.All.Add("Potlob", Potlob);
        EnemyFigures.All.Add("Prickle", Prickle);
        EnemyFigures.All.Add("Dustkite", Dustkite);
        EnemyFigures.All.Add("Kilnback", Kilnback);
    }

    /// <summary>Sucks its pots in, and shoots up tall as it spits them.</summary>
    private static Skeleton Potlob()
    {
        const float warning = 0.6f;
        Clip attack = Attack(warning).Squash("body", Blow(warning, 1.2f, 0.84f, rest: 1));
        Clip idle = Idle(1.6f);
        Clip move = Move(stride: 0.6f, step: 8, tilt: 5);

        // The pots share their motions but start later as i grows, so each movement ripples
        // through the stack.
        for (int i = 1; i <= 3; i++)
        {
            string pot = $"pot.{i}";
            // A pot disappears STRIKE / 2 after the warning, as if spat out, and returns 0.05
            // before the end, so that the next clip starts with the pots in place.
            attack.Up(pot, Blow(warning, -14, 0)).Show(pot, (warning + STRIKE / 2, ""), (EndOf(warning) - 0.05f, pot));
            idle.Turn(pot, (0.1f * i, -5), (0.8f + 0.1f * i, 5));
            // Two hops per stride. The third pot's last key falls at 0.45 + 0.12 = 0.57, just
            // inside the 0.6 stride; a shorter stride or a longer delay would push it out.
            move.Up(pot, (0.04f * i, 0), (0.15f + 0.04f * i, 6), (0.3f + 0.04f * i, 0), (0.45f + 0.04f * i, 6));
        }

        return EnemyFigures.Lump("Potlob", "enemy-potlob", warning, attack, idle, move, new Lag("pot.3", Swings: 4, Damping: 0.3f));
    }

    /// <summary>Draws its fork back and stabs with it.</summary>
    private static Skeleton Prickle()
    {
        const float warning = 0.5f;
        Clip attack = Attack(warning)
            .Forth("fork", Blow(warning, -18, 10))
            .Turn("body", Blow(warning, -7, 7))
            .Squash("body", Blow(warning, 1.08f, 0.95f, rest: 1))
            .Size("flower", Blow(warning, 0.7f, 1.3f, rest: 1));

        // Only the fork is listed to turn with the aim, between -20 and 45, so the body keeps its
        // pose whatever the target's height.
        return EnemyFigures.Lump("Prickle", "enemy-prickle", warning, attack,
            Idle().Turn("flower", (0.1f, -7), (0.8f, 7)),
            Move(stride: 0.7f, step: 8, tilt: 4),
            new Lag("flower", Swings: 3, Damping: 0.25f),
            new Aim { Turns = [("fork", 1)], Lowest = -20, Highest = 45 });
    }

    /// <summary>Rocks in the wind; spreads itself, and bobs up when its load is gone.</summary>
    private static Skeleton Dustkite()
    {
        const float warning = 0.6f;
        // The bomb swells during the warning and is hidden STRIKE / 2 after it, while the body
        // bobs up; it is shown again shortly before the end.
        Clip attack = Attack(warning)
            .Up("body", Blow(warning, -8, 24))
            .Turn("wing.front", Blow(warning, 26, -34))
            .Turn("wing.back", Blow(warning, -26, 34))
            .Size("bomb", Blow(warning, 1.35f, 1, rest: 1))
            .Show("bomb", (warning + STRIKE / 2, ""), (EndOf(warning) - 0.05f, "bomb"));

        // Assembled without Lump and with two lags, so the attack pieces and the clips for being
        // hit, dying and appearing have to be listed here by hand.
        return new Skeleton("Dustkite", EnemyFigures.Parts("enemy-dustkite"), clips:
            [Sailing("idle", 1.4f, lean: 0), Sailing("move", 0.8f, lean: 10), .. InPieces(attack, warning), GetHit(), Die(), Appear()])
        {
            Lags = [new Lag("tail", Swings: 3, Damping: 0.25f), new Lag("bomb", Swings: 2, Damping: 0.2f)],
        };

        // All times are fractions of seconds, so idle and move share one motion at different
        // speeds. The wings mirror each other, and the tail swings twice per cycle. A lean of 10
        // rocks the body between 5 and 15.
        static Clip Sailing(string name, float seconds, float lean) => Clip.Cycle(name, seconds)
            .Turn("body", (0, lean - 5), (seconds / 2, lean + 5))
            .Up("body", (0, -5), (seconds / 2, 5))
            .Turn("wing.front", (0, 12), (seconds / 2, -12))
            .Turn("wing.back", (0, -12), (seconds / 2, 12))
            .Turn("tail", (0, -12), (seconds / 4, 10), (seconds / 2, -8), (seconds * 0.75f, 12));
    }

    /// <summary>Its fire flares and its chimney sinks, then the whole kiln coughs.</summary>
    private static Skeleton Kilnback()
    {
        const float warning = 0.9f;
        Clip attack = Attack(warning, isHeavy: true)
            .Squash("body", Blow(warning, 1.12f, 0.9f, rest: 1))
            .Size("fire", Blow(warning, 1.7f, 0.6f, rest: 1))
            .Squash("chimney", Blow(warning, 1.3f, 0.8f, rest: 1))
            .Turn("head", Blow(warning, 12, -14));

        // The fire's keys are unevenly spaced, which makes it flicker instead of pulsing.
        return EnemyFigures.Lump("Kilnback", "enemy-kilnback", warning, attack,
            Idle(2).Tall("fire", (0, 1), (0.3f, 1.2f), (0.6f, 0.9f), (1, 1.25f), (1.5f, 0.95f)).Turn("head", (0.2f, -2), (1.2f, 3)),
            Move(stride: 0.9f, step: 9, tilt: 2.5f, hop: 3).Turn("head", (0.1f, 4), (0.55f, -4)),
            new Lag("chimney", Swings: 5, Damping: 0.4f));
    }
}
