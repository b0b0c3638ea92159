/*
 * Builds the skeletons of five enemies from named drawings and keyframed clips. Register files
 * builders under their names, so a figure's clips are put together when its builder is called.
 * Each builder sets a warning time, chains bone tracks onto the clip from EnemyClips.Attack, and
 * gives both to EnemyFigures.Lump with idle and move clips and a Lag. The same warning has to
 * reach Attack, Blow and Lump, which is why it is one constant per builder.
 */
using Engine;

namespace Game.Visuals;

/// <summary>The ordinary enemies of the third world, and the balls of Snowstack.</summary>
internal static class World3EnemyFigures
{
    public static void Register()
    {
        // Hopper takes a name and a drawing, so the two hopping enemies need lambdas, while the
        // builders without parameters are added directly.
        EnemyFigures.All.Add("Snowpuff", () => Hopper("Snowpuff", "enemy-snowpuff"));
        EnemyFigures.All.Add("Snowball", () => Hopper("Snowball", "enemy-snowball"));
        EnemyFigures.All.Add("Icicler", Icicler);
        EnemyFigures.All.Add("Sleetwheel", Sleetwheel);
        EnemyFigures.All.Add("Chimeback", Chimeback);
    }

    /// <summary>Its landing is also the crouch before the next hop.</summary>
    private static Skeleton Hopper(string name, string drawing)
    {
        const float warning = 0.3f;
        Clip attack = EnemyClips.Attack(warning).Squash("body", EnemyClips.Blow(warning, 1.2f, 0.88f, rest: 1));
        Clip hop = Clip.Once("hop", 0.7f)
            .Squash("root", (0, 0.78f), (0.3f, 1.04f), (0.7f, 0.9f))
            .Turn("body", (0, -10), (0.35f, 0), (0.7f, 10))
            .Turn("foot.front", (0, 50), (0.35f, 10), (0.7f, -18))
            .Turn("foot.back", (0, 44), (0.35f, 0), (0.7f, -24))
            .MixedOver(0.03f);
        // The root starts and ends at 1.1 instead of the neutral 1, so the body is still pressed
        // down when the clip is over. With no mixing, the squash to 1.28 at 0.06 s isn't softened
        // by the end pose of the hop.
        Clip land = Clip.Once("land", 0.36f)
            .Squash("root", (0, 1.1f), (0.06f, 1.28f, Pace.Brake), (0.18f, 1.12f), (0.3f, 1.24f), (0.36f, 1.1f))
            .MixedOver(0);

        return EnemyFigures.Lump(name, drawing, warning, attack, EnemyClips.Idle(1), EnemyClips.Move(), new Lag("sprout", Swings: 3, Damping: 0.2f), more: [hop, land]);
    }

    /// <summary>Its rack kicks once for each icicle.</summary>
    private static Skeleton Icicler()
    {
        const float warning = 0.5f;
        // The kicks to -18 come at 0.56, 0.76 and 0.96 s, 0.2 s apart, with a return to 0 between
        // them. They are written as plain times, so a longer warning would run into the first one.
        Clip attack = EnemyClips.Attack(warning)
            .Forth("rack", (0, 0), (warning, 8), (0.56f, -18, Pace.Brake), (0.7f, 0), (0.76f, -18, Pace.Brake), (0.9f, 0), (0.96f, -18, Pace.Brake), (1.12f, 0))
            .Wide("rack", (0, 1), (warning, 1.16f), (1, 0.9f), (1.12f, 1))
            .Turn("body", EnemyClips.Blow(warning, 5, -7))
            .Squash("body", EnemyClips.Blow(warning, 1.08f, 0.97f, rest: 1));

        // Aim turns the rack, while the attack moves it with Forth and Wide and leaves its Turn
        // track alone, so kicking and aiming don't compete for one track.
        return EnemyFigures.Lump("Icicler", "enemy-icicler", warning, attack,
            EnemyClips.Idle().Turn("rack", (0.1f, -1.5f), (0.8f, 1.5f)),
            EnemyClips.Move(stride: 0.7f, step: 8, tilt: 3.5f).Turn("rack", (0.08f, 3), (0.43f, -3)),
            new Lag("rack", Swings: 4, Damping: 0.5f),
            new Aim { Turns = [("rack", 1)], Lowest = -25, Highest = 40, LiftFrom = -8, Lift = 13 });
    }

    private static Skeleton Sleetwheel()
    {
        const float warning = 0.6f;
        // The wheel makes two turns by the end of the warning and a third by the end of the clip.
        // 1080 degrees is a whole number of turns, so it stops looking just as it began.
        Clip attack = EnemyClips.Attack(warning, isHeavy: true)
            .Turn("wheel", (0, 0), (warning, 720, Pace.Rush), (EnemyClips.EndOf(warning), 1080, Pace.Brake))
            .Size("wheel", EnemyClips.Blow(warning, 1.14f, 1.05f, rest: 1))
            .Forth("body", EnemyClips.Blow(warning, -22, 10))
            .Turn("head", EnemyClips.Blow(warning, -18, 14))
            .Event(0.2f, "scrape")
            .Event(0.4f, "scrape");
        // The head starts at 16, the angle that the rush clip holds, so the change without mixing
        // shows no jump.
        Clip brake = Clip.Once("brake", 0.9f).Turn("head", (0, 16), (0.15f, -24), (0.4f, 16), (0.65f, -8), (0.9f, 0)).MixedOver(0);

        return EnemyFigures.Lump("Sleetwheel", "enemy-sleetwheel", warning, attack,
            EnemyClips.Idle(1.6f).Turn("wheel", (0, -6), (0.8f, 6)),
            Rolling("move", 2.4f).Turn("head", (0, -3), (1.2f, 5)),
            new Lag("head", Swings: 4, Damping: 0.4f),
            more: [Rolling("rush", 0.45f).Turn("head", (0, 16)).Event(0, "scrape"), brake]);

        // One even turn fills the cycle. The 360 sits 0.0001 s before the end because the cycle
        // then goes back to 0: the same picture, reached too fast to be seen as the wheel
        // unwinding.
        static Clip Rolling(string name, float seconds) =>
            Clip.Cycle(name, seconds).Turn("wheel", (0, 0, Pace.Even), (seconds - 0.0001f, 360, Pace.Even)).MixedOver(0);
    }

    /// <summary>Draws its head in, and lets its bell swing out.</summary>
    private static Skeleton Chimeback()
    {
        const float warning = 0.8f;
        // The bell is pulled to -20 at 0.7 s, peaks at 18 at 0.86 s, just after the warning, and
        // dies away through -11 and 6 to 0 at 1.42 s.
        Clip attack = EnemyClips.Attack(warning, isHeavy: true)
            .Turn("bell", (0, 0), (warning - 0.1f, -20), (warning + 0.06f, 18, Pace.Rush), (1.02f, -11), (1.2f, 6), (1.42f, 0))
            .Up("bell", EnemyClips.Blow(warning, 18, 4))
            .Forth("head", EnemyClips.Blow(warning, -20, 8))
            .Squash("body", EnemyClips.Blow(warning, 1.06f, 0.96f, rest: 1))
            .Show("flake", (0.15f, "flake"), (warning + 0.3f, ""));

        return EnemyFigures.Lump("Chimeback", "enemy-chimeback", warning, attack,
            EnemyClips.Idle(2).Turn("bell", (0.1f, -2), (1.1f, 2)),
            EnemyClips.Move(stride: 0.8f, step: 8, tilt: 2.5f, hop: 3).Turn("bell", (0.1f, 4), (0.5f, -4)),
            new Lag("bell", Swings: 3, Damping: 0.4f));
    }
}
