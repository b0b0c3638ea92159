/*
 * Checks that a guild battle is paid for and rewarded once, however it ends. Run first forces
 * endings through GuildEndings, then starts this program again as a child for each seed, kills it
 * and opens its folder in a new game. The child's part is RunChild, which prints a word at each
 * stage of the battle; Kill collects these words, and KillAndRestart compares them with the save
 * and the guild's store. The seed fixes the guild event, the moment and the delay of the kill.
 */
using System.Diagnostics;
using Bench.Money;
using Engine;
using Game.Battle;
using Game.Data;
using Game.Guilds;
using Game.Modes;
using Game.UI;
using Play;

namespace Bench.Guilds;

/// <summary>Guild battles that end in three ways at once, and games that are killed around the start and the end of one.</summary>
internal sealed class GuildBattlesGroup : BenchGroup
{
    private const int Battles = 200;
    private const int Kills = 200;
    private const int Lanes = 3;
    private const int Falls = 2;
    private const string Mark = "--guild-battle";

    // What the killed game says, in this order.
    private const string Starting = "starting";
    private const string Fighting = "fighting";
    private const string Ending = "ending";
    private const string Ended = "ended";

    public override string Name => "guild-battles";

    public override bool IsLong => true;

    public override void Run(Report report)
    {
        // Force returns null for a sound battle, and OfType drops the nulls, so just the
        // descriptions of problems remain.
        string[] problems = [.. ParallelEnumerable.Range(1, Battles).WithDegreeOfParallelism(Lanes).Select(static seed => GuildEndings.Force((ulong)seed)).OfType<string>()];
        Array.ForEach(problems, Console.WriteLine);
        report.AtLeast("battles with three endings in one step: one end, one donation", Battles - problems.Length, Battles, "");

        using ScratchFolder folder = new();
        (bool IsSound, int Plays, int Points)[] kills = [.. ParallelEnumerable.Range(1, Kills).WithDegreeOfParallelism(Lanes).Select(seed => KillAndRestart(folder[$"{seed}"], seed))];
        report.AtLeast("kills after which no play is back and no point counts twice", kills.Count(static kill => kill.IsSound), Kills, "");
        // This and the next check make sure that the kills fell on both sides of the saving;
        // otherwise the check above could pass without having tried either case.
        report.AtLeast("kills after the play was spent and before its points", kills.Count(static kill => kill is { Plays: 1, Points: 0 }), 1, "");
        report.AtLeast("kills after the play's points were saved", kills.Count(static kill => kill.Points > 0), 1, "");
    }

    public override bool RunChild(string[] arguments)
    {
        // False means that the arguments are not meant for this group.
        if (arguments is not [Mark, var folder, var seed])
            return false;

        int guildEvent = int.Parse(seed) % GuildRuns.Events;
        using HeadlessGame game = GuildRuns.NewMember(guildEvent, new HostOptions { Folder = folder, Seed = ulong.Parse(seed) });
        Host host = game.Host;
        HeadlessGame.SetHeroLevel(100);
        // Written out before the first word, so that a kill right after it finds the new member's
        // save in the folder.
        DataManager.Save.Flush();

        Console.WriteLine(Starting);
        GuildRuns.Start(host, guildEvent, GuildRuns.BossStage);
        GuildRuns.AwaitBoss(host);
        Console.WriteLine(Fighting);
        GuildRuns.Fell(host, Falls);

        Console.WriteLine(Ending);
        // Lets the time run out almost at once, after the falls that make the expected points.
        GuildRuns.Timer!.SecondsLeft = 0.1f;
        while (PanelManager.Instance?.Top is not UIGuildEventEndGamePanel)
        {
            host.Frame();
            // Stretches the frames over real time, because the parent waits in real time and its
            // kill should land between different frames.
            Thread.Sleep(1);
        }

        Console.WriteLine(Ended);
        // The child does not end by itself but waits here for the kill.
        Thread.Sleep(Timeout.Infinite);
        return true;
    }

    /// <summary>A fight that was seen has spent its play, a result that was seen has its points, and the store has what the save says.</summary>
    private static (bool, int, int) KillAndRestart(string folder, int seed)
    {
        string said = Kill(folder, seed);
        int guildEvent = seed % GuildRuns.Events;
        using HeadlessGame game = new(new HostOptions { Folder = folder, UtcStart = GuildRuns.DayOf(guildEvent).AddHours(1) }, guilds: new GuildSettings { Folder = folder });
        GameGuildService guilds = game.Host.Get<GameGuildService>();
        game.GoHome();
        // Donations still waiting in the outbox must go out first, or stored would lag behind
        // points and a sound game would look broken.
        game.Host.RunUntil(() => guilds.IsOnline && game.Host.Get<GuildOutbox>().Entries.Count == 0);
        game.Host.Run(1);

        EventGuildDataSave save = DataManager.Save.Get<GameGuildEventSaves>().Get(guildEvent);
        (int plays, int points, int stored) = (save.SelectedHeroes.Count, save.GetAllGuildPoint(), guilds.ActivityPackage.GuildPoint);
        bool isSound = guilds.OwnGuild != null && stored == points && HeadlessGame.IsAtHome
            && (plays == 1 || !said.Contains(Fighting)) && (points == Falls || (points == 0 && !said.Contains(Ended)));
        if (!isSound)
            Console.WriteLine($"seed {seed}, killed after \"{said.ReplaceLineEndings(" ")}\": {plays} plays, {points} points saved, {stored} stored, "
                + $"guild {guilds.OwnGuild}, scene {Scenes.ActiveName}");
        return (isSound, plays, points);
    }

    /// <returns>What the game had said by then.</returns>
    private static string Kill(string folder, int seed)
    {
        using Process child = MoneyGame.StartChild(Mark, folder, $"{seed}");
        (string moment, int longest) = seed % 2 == 0 ? (Starting, 900) : (Ending, 250);
        string said = "";
        // Stops as well when the child's output ends before the word has come.
        while (!said.Contains(moment) && child.StandardOutput.ReadLine() is { } line)
            said += line + '\n';

        Thread.Sleep(new Random(seed).Next(longest));
        child.Kill();
        // Fetches what the child said between the awaited word and its death; without it a battle
        // that had got further would be judged too mildly.
        said += child.StandardOutput.ReadToEnd();
        // The process must be gone before the caller opens the same folder.
        child.WaitForExit();
        return said;
    }
}
