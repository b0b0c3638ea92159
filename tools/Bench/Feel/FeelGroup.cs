/*
 * Lets bots play and measures what the player would see: landings and enemies outside the display,
 * time without an enemy, the reach of the view in jumps, and the delay from key to movement. Run
 * plays each chosen world in each window size in parallel, then measures the maps, the gaps and
 * the controls. The methods that play or jump set up a game or room of their own and return or
 * report plain counts of steps, which Share turns into percentages.
 */
using System.Numerics;
using Engine;
using Game.Battle;
using Game.Data;
using Game.UI;
using Play;

namespace Bench.Feel;

/// <summary>What the player sees of the fight and feels of the controls, on the paths of bots.</summary>
internal sealed class FeelGroup : BenchGroup
{
    private const int RoomsPerWorld = 24;
    private const double SecondsPerRoom = 40;

    /// <summary>
    /// Counted from 0, so the report names them world 1, 6 and 11.
    /// </summary>
    private static readonly int[] Worlds = [0, 5, 10];

    private static readonly (string Name, Vector2 Size)[] Windows = [("16:9", new(1920, 1080)), ("4:3", new(1024, 768)), ("21:9", new(2520, 1080))];

    public override string Name => "feel";

    public override void Run(Report report)
    {
        var plays = Worlds.SelectMany(static world => Windows.Select(window => (World: world, Window: window)));
        // Three worlds in three windows make nine plays. AsOrdered keeps the report in the same
        // order from run to run, whichever play ends first.
        foreach ((string name, FallWatch falls, HiddenWatch hidden) in plays.AsParallel().AsOrdered().Select(static play => PlayWorld(play.World, play.Window.Name, play.Window.Size)).ToArray())
        {
            report.AtMost($"{name}: landings below the view, of the time of falling", Share(falls.BlindSteps, falls.Steps), 4, "%");
            report.AtMost($"{name}: landings at its lower edge", Share(falls.EdgeSteps, falls.Steps), 8, "%");
            report.AtMost($"{name}: time with an enemy behind the display", Share(hidden.HiddenSteps, hidden.Steps), 2, "%");
            Console.WriteLine($"  covered by {string.Join(", ", hidden.Covers.Take(5))}");
        }

        foreach ((string name, Vector2 size) in Windows)
        {
            ViewReach[] maps = [.. MapFiles.Names.AsParallel().Select(map => ViewReach.Measure(map, size))];
            // Needs at least one map, as the worst of an empty list would be null.
            ViewReach worst = maps.MaxBy(static map => map.SecondsOutside)!;
            report.AtMost($"{name}: of {maps.Length} maps, those in which a double jump leaves the view", maps.Count(static map => map.SecondsOutside > 0), 0, "");
            report.AtMost($"{name}: those in which any part of the hero leaves it", maps.Count(static map => map.SecondsCut > 0), 0, "");
            report.AtMost($"{name}: the longest time outside, in {worst.Map}", worst.SecondsOutside, 0, "s");
            report.AtMost($"{name}: movement of the view in a plain jump from the floor", ViewShift(size), 0, "units");
        }

        MeasureGaps(report, "a new player", heroLevel: 0);
        MeasureGaps(report, "a returning one", heroLevel: 10);
        report.AtMost("steps from a key to the movement", StepsToMove(), 1, "");
    }

    /// <summary>
    /// With no steps at all the divisor becomes 1 and the share 0 instead of a division by zero; 6
    /// of 120 steps give 5.
    /// </summary>
    private static double Share(int part, int whole) => 100.0 * part / Math.Max(whole, 1);

    private static (string Name, FallWatch Falls, HiddenWatch Hidden) PlayWorld(int world, string window, Vector2 size)
    {
        using HeadlessGame game = new(new HostOptions { Seed = 1 });
        game.Host.Window.Resize(size);
        (FallWatch falls, HiddenWatch hidden) = (new FallWatch(), new HiddenWatch());
        DungeonEntity dungeon = DataManager.Base.Dungeon.GetDungeon(world);
        foreach (int stage in Enumerable.Range(1, RoomsPerWorld))
        {
            HeadlessGame.SetHeroLevel(2 * dungeon.GetStage(stage - 1).LevelEnemyStage);
            game.StartRunAt(stage, world);
            HeadlessGame.Battle!.GetMainActor()!.Locks.Damage.Hold();
            // The seed is the stage number, so a stage gets the same bot seed in all three
            // windows.
            Bot bot = new(BotProfile.Good, (ulong)stage);

            // A room ends when its time is up, when the battle is gone or when the next stage has
            // begun. StartRunAt counts stages from 1 but battle.Stage from 0, hence the stage - 1.
            for (double end = RealTime.Now + SecondsPerRoom; RealTime.Now < end && HeadlessGame.Battle is { } battle && battle.Stage == stage - 1; game.Host.Frame())
            {
                bot.Act(game.Hands);
                falls.Watch(battle.GetMainActor()!);
                hidden.Watch(battle.GetEnemySpawnHandler().Enemies);
            }

            game.Hands.LetGo();
            // The loop may have stopped while no battle existed, between two rooms, so one is
            // awaited before the level is left.
            game.Await("the next room", static () => HeadlessGame.Battle != null);
            LevelStarter.Instance.Leave();
        }

        return ($"world {world + 1}, {window}", falls, hidden);
    }

    /// <summary>On the way through stages 1 to 8, from room to room.</summary>
    private static void MeasureGaps(Report report, string player, int heroLevel)
    {
        const int stages = 8;
        using HeadlessGame game = new(new HostOptions { Seed = 1 });
        game.GoHome();
        HeadlessGame.SetHeroLevel(heroLevel);
        game.StartRun();
        Bot bot = new(BotProfile.Usual, 1);
        (int steps, int before, int between, int after) = (0, 0, 0, 0);
        // No battle counts as going on, because there is none while a room changes. Stage counts
        // from 0, so the loop ends on reaching the ninth stage. The frame is in the loop's header
        // and therefore also runs after a continue.
        for (; HeadlessGame.Battle?.Stage is null or < stages; game.Host.Frame())
        {
            bot.Act(game.Hands);
            if (HeadlessGame.Battle is not { CurrentRoomType: ERoomType.Normal } battle || PanelManager.Instance?.Top is not GameUIPanel)
                continue;

            // Refilled in each counted step, so that damage does not pile up and cut the run
            // short.
            battle.GetMainActor()!.HealthHandler!.RestoreHealth();
            steps++;
            // The order makes the three cases exclude each other: a cleared room has no living
            // enemy either and would otherwise count as a pause between waves. So the sum stays
            // within steps; 20, 30 and 40 of 400 give 22.5 %.
            if (battle.IsStageCleared)
                after++;
            else if (!battle.IsReady)
                before++;
            else if (!battle.GetEnemySpawnHandler().Enemies.Any(static enemy => !enemy.IsDead))
                between++;
        }

        report.AtMost($"stages 1 to 8, {player}: time without an enemy", Share(before + between + after, steps), 25, "%");
        Console.WriteLine($"  before the fight {Share(before, steps):0} %, between waves {Share(between, steps):0} %, on the way out {Share(after, steps):0} %");
    }

    private static float ViewShift(Vector2 window)
    {
        using EmptyRoom room = new("GateInMist", window);
        room.StandAt(room.Hero.Position);
        float rest = Camera.Main.DrawnArea.Bottom;
        float shift = 0;
        // Keeps the largest distance of the view's lower edge from its place at rest, up or down.
        // The limit is 0, so the smallest movement fails.
        room.Jump(1, () => shift = MathF.Max(shift, MathF.Abs(Camera.Main.DrawnArea.Bottom - rest)));
        return shift;
    }

    private static int StepsToMove()
    {
        using HeadlessGame game = new(new HostOptions { Seed = 1 });
        game.StartRunAt(1);
        ActorBase hero = HeadlessGame.Battle!.GetMainActor()!;
        game.Await("the start of the fight", () => hero.IsVulnerable);
        float start = hero.Position.X;
        game.Hands.Run(1);
        int steps = 0;
        // The comparison is exact, so any movement ends the loop. The cap of 50 stops it for a
        // hero who does not move, and 50 then fails the limit of 1.
        while (hero.Position.X == start && steps < 50)
        {
            game.Host.Frame();
            steps++;
        }

        return steps;
    }
}
