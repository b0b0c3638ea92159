/*
 * Reads the command line as pairs of name and value and runs one of five jobs: a playthrough, the
 * tower's balance, the gear's balance, a world's balance, or single campaign runs. All arguments
 * are checked before any job starts, and the local functions below rely on that when they read the
 * shared options and profile. The exit code is 2 for arguments that are not understood or a world
 * that does not exist, 1 for a missed aim or a run that got stuck or failed, and otherwise 0.
 */
using System.Globalization;
using Game.Battle;
using Game.Data;
using Play;

const string Help = """
    Lets bots play the campaign without a window and prints how each run went.

      dotnet run --project tools/Play -c Release -- [--bot NAME] [--runs N] [--seed S] [--from STAGE] [--to STAGE] [--level L] [--cards A,B] [--trace SECONDS]

    Run k uses seed S + k and a fresh save. --level raises the hero, --trace prints the battle's state that often.
    A single run is listed stage by stage, several as averages. Bots: careful, reckless, restless, new, usual, good.

      dotnet run --project tools/Play -c Release -- --balance WORLD [--careers N] [--seed S] [--threads N] [--picture FILE.svg] [--page FILE.md]

    Plays careers of a new, a usual and a good player through a world (8 each unless given) and prints the balance tables.
    --page writes the hours into the page's table of all worlds.
    "--balance tower" plays every floor of the tower instead, and "--balance gear" compares the items of each slot;
    both as many times as --careers says (20 unless given).

      dotnet run --project tools/Play -c Release -- --playthrough WORLDS [--bot NAME] [--seed S] [--days N] [--ads N] [--from WORLD] [--folder PATH]

    Plays the game day by day with every feature until so many worlds are won, and sets income and pace beside the plan.
    --ads is how many the player watches a day, --from begins with a prepared save, and --folder keeps the saves: the
    next call goes on there, and the real game opens them, too.
    """;

// A name without a value becomes its own value, and of a repeated name the first pair is kept, so
// building the dictionary cannot throw. The count below notices both: "--seed 1 --seed 2" leaves
// one option, and 2 * 1 is not 4.
Dictionary<string, string> options = args.Chunk(2).DistinctBy(pair => pair[0]).ToDictionary(pair => pair[0], pair => pair[^1]);
BotProfile? profile = BotProfile.Named(options.GetValueOrDefault("--bot", "careful"));
// Each job accepts only its own options. With both --balance and --playthrough the first one
// decides, and the second is then unknown and brings up the help.
string[] known = options.ContainsKey("--balance")
    ? ["--balance", "--careers", "--seed", "--threads", "--picture", "--page"]
    : options.ContainsKey("--playthrough") ? ["--playthrough", "--bot", "--seed", "--from", "--days", "--ads", "--folder"]
    : ["--bot", "--runs", "--seed", "--from", "--to", "--level", "--cards", "--trace"];
// Past this point the profile is not null, and numbers and card names can be parsed without
// another check.
if (profile == null || 2 * options.Count != args.Length || options.Keys.Except(known).Any() || !options.All(IsUnderstood))
{
    Console.WriteLine(Help);
    return 2;
}

if (options.ContainsKey("--playthrough"))
    return PlayThrough(Number("--playthrough", 1));
// The two words have to be handled before the world's balance, which parses the same option as a
// number.
if (options.GetValueOrDefault("--balance") == "tower")
    return TowerBalance.Print(Number("--careers", 20), Number("--threads", Environment.ProcessorCount), Number("--seed", 1)) ? 0 : 1;
if (options.GetValueOrDefault("--balance") == "gear")
{
    Console.WriteLine(GearBalance.Measure(Number("--careers", 20), Number("--threads", Environment.ProcessorCount), Number("--seed", 1)));
    return 0;
}

// Worlds are counted from 1 on the command line and from 0 in the code.
if (options.ContainsKey("--balance"))
    return PrintBalance(Number("--balance", 1) - 1);

// Runs go in parallel, but the reports keep the order of their seeds: --seed 5 --runs 3 gives 5, 6
// and 7.
RunReport[] reports = [.. Enumerable.Range(Number("--seed", 1), Number("--runs", 1)).AsParallel().AsOrdered().Select(PlayOnce)];
foreach (StageReport stage in reports.Length == 1 ? reports[0].Stages : [])
    Console.WriteLine($"stage {stage.Stage,2}  {stage.Map,-16} {stage.Seconds,5:0} s  health {stage.Health,4:0%}");
// The averages of a stage cover only the runs whose report lists it, so the number after "of" can
// be smaller than the number of runs.
foreach (IGrouping<int, StageReport> stage in reports.Length > 1 ? reports.SelectMany(report => report.Stages).GroupBy(stage => stage.Stage) : [])
    Console.WriteLine($"stage {stage.Key,2}  {stage.Count(one => one.IsCleared),3} of {stage.Count(),3} cleared "
        + $"{stage.Average(one => one.Seconds),5:0} s  health {stage.Average(one => one.Health),4:0%}");
foreach (RunReport report in reports)
    Console.WriteLine(report);

// A run that was simply lost is a valid result and does not count as an error.
return reports.Any(report => report.End is ERunEnd.Stuck or ERunEnd.Failed) ? 1 : 0;

// The first fitting arm decides. Free texts pass as they are, each card must be a value of EBuff,
// and everything else has to be a whole number, including a --balance that is neither tower nor
// gear.
static bool IsUnderstood(KeyValuePair<string, string> option) => option switch
{
    ("--bot" or "--picture" or "--page" or "--folder", _) or ("--balance", "tower" or "gear") => true,
    ("--cards", var cards) => cards.Split(',').All(card => Enum.TryParse<EBuff>(card, out _)),
    (_, var number) => int.TryParse(number, CultureInfo.InvariantCulture, out _),
};

// Parses with the same culture as the check above, so a given number cannot fail here.
int Number(string name, int standard) => options.TryGetValue(name, out string? text) ? int.Parse(text, CultureInfo.InvariantCulture) : standard;

int PrintBalance(int dungeon)
{
    if (!BossDuel.FindRooms().Any(room => room.Dungeon == dungeon))
    {
        Console.Error.WriteLine($"There is no world {dungeon + 1}.");
        return 2;
    }

    WorldBalance world = WorldBalance.Measure(dungeon, Number("--careers", 8), Number("--threads", Environment.ProcessorCount), Number("--seed", 1));
    Console.Write(BalanceTables.Of(world));
    if (options.TryGetValue("--picture", out string? file))
        new BalanceChart(world).Save(file);
    // The page is read first and then overwritten, so it must exist already.
    if (options.TryGetValue("--page", out string? page))
        File.WriteAllText(page, HoursTable.Update(File.ReadAllText(page), world));
    return BalanceAims.Of(world).All(aim => aim.IsMet) ? 0 : 1;
}

int PlayThrough(int worlds)
{
    using Playthrough game = new(profile, (ulong)Number("--seed", 1), Number("--ads", 0), options.GetValueOrDefault("--folder"));
    // Only a new diary can begin in a later world. If the folder already holds played days, --from
    // has no effect and the playthrough goes on where it stopped.
    if (options.ContainsKey("--from") && game.Diary.Days == 0)
        game.SkipTo(Number("--from", 1) - 1);

    // The present world is the one still being played, so for 3 worlds the loop ends once it is 4.
    // The days include those of earlier calls: a folder with 30 days and --days 40 plays 10 more.
    while (game.Diary.Present.World <= worlds && game.Diary.Days < Number("--days", 90))
    {
        game.PlayDay();
        Console.WriteLine(game);
    }

    Console.Write($"\n{PlaythroughTables.Of(game.Diary)}");
    return 0;
}

// One seed decides both the game and the bot. The hero's level is set before the run starts, while
// cards and the trace are added once it has started and before the bot plays.
RunReport PlayOnce(int seed)
{
    using HeadlessGame game = new(new HostOptions { Seed = (ulong)seed, HasViewers = false });
    HeadlessGame.SetHeroLevel(Number("--level", 0));
    if (options.ContainsKey("--from"))
        game.StartRunAt(Number("--from", 1));
    else
        game.StartRun();

    foreach (string card in options.GetValueOrDefault("--cards")?.Split(',') ?? [])
        Messenger.Broadcast(EventKey.CastBuffToMainPlayer, Enum.Parse<EBuff>(card));
    if (options.ContainsKey("--trace"))
        new FlowGroup().Every(Number("--trace", 1), () => Console.WriteLine($"{Clock.Now,5:0} s  {HeadlessGame.Describe()}"));

    // Without --to the limit is the largest number, so the stage count does not end the run.
    return game.Play(new Bot(profile, (ulong)seed), Number("--to", int.MaxValue));
}
