using Game.Core;
using Game.Data;
using Game.Guilds;
using Game.UI;

namespace Play;

/// <summary>
/// One player's whole game, from the tutorial to the last boss, without a purchase. Everything is done with the real buttons
/// and battles. Each day is one visit and a new start of the game on the same files.
/// </summary>
public sealed class Playthrough : IDisposable
{
    private readonly HeadlessGame game;
    private readonly Bot bot;
    private readonly ulong seed;
    private readonly int adsADay;
    private readonly string? folder;
    private readonly string? temporaryFolder;

    /// <param name="player">The skill in battle.</param>
    /// <param name="seed">Decides the game and the fights.</param>
    /// <param name="adsADay">The most rewarded ads that the player watches in a day.</param>
    /// <param name="folder">Holds the saves and the diary. A playthrough that was started there is continued. By default the saves are in memory.</param>
    /// <param name="disk">Holds the saves if there is no folder.</param>
    /// <param name="prepare">Called for every new host, of which each day has one.</param>
    public Playthrough(BotProfile player, ulong seed, int adsADay = 0, string? folder = null, IStorage? disk = null, Action<Host>? prepare = null)
    {
        (this.seed, this.adsADay, this.folder) = (seed, adsADay, folder);
        Diary = Diary.Open(folder);
        bot = new Bot(player with { BuysRevive = false, UsesReviveCards = true }, seed + (ulong)Diary.Days);

        // Each day opens the guild database again, so it has to be a file.
        GuildSettings guilds = new() { Folder = folder ?? (temporaryFolder = Directory.CreateTempSubdirectory("playthrough").FullName) };
        game = new HeadlessGame(Tomorrow(new HostOptions { Folder = folder, Storage = disk }), prepare + (static host => host.Get<TutorialSwitch>().IsOn = true), guilds);
    }

    /// <summary>Done between runs in this order: income first, then purchases.</summary>
    public static IReadOnlyList<Habit> Habits { get; } =
    [
        new CheckinHabit(), new LoginWeekHabit(), new PlayGiftHabit(), new PiggyBankHabit(), new PassHabit(),
        new MilestoneHabit(), new AchievementHabit(), new QuestHabit(), new WheelHabit(), new ChestHabit(),
        new ResourceDungeonHabit(), new TowerHabit(), new MineHabit(), new ResearchHabit(),
        new HallHabit(), new FoundGuildHabit(), new GuildHabit(),
        new MergeHabit(), new WearHabit(), new HeroHabit(), new UpgradeHabit(),
    ];

    /// <summary>Time for campaign runs. All other modes are played in addition.</summary>
    public double MinutesADay { get; init; } = 45;

    public Diary Diary { get; }

    private Holdings Holdings => Holdings.Of(game.Host);

    /// <summary>Begins in a later world, with the save that the balance assumes there.</summary>
    /// <param name="dungeon">Counted from 0.</param>
    public void SkipTo(int dungeon)
    {
        DataManager.Save.Tutorial.CompleteTutorial();
        DataManager.Save.General.IsGameTutFinished = true;
        DataManager.Save.General.Save();
        PreparedSave.Apply(game.Host, dungeon, bot.Profile.PlayTime);
        game.Restart();
        (Diary.Days, Diary.Present) = (1, new PlayedWorld(dungeon + 1));
    }

    /// <summary>One visit: habits and campaign runs in turn, until the day's minutes are used.</summary>
    public void PlayDay()
    {
        if (Diary.Days > 0)
            game.Restart(Tomorrow);

        Visit visit = new(game, bot, new Ledger(Diary), adsADay);
        if (Diary.Days == 0)
            Learn(visit);

        Diary.Days++;
        Diary.MinutesLeft += MinutesADay;
        do
            visit.Tidy(Habits);
        while (Diary.MinutesLeft > 0 && PlayRun(visit));

        foreach (string button in visit.FindDots())
            Diary.LastingDots[button] = Diary.LastingDots.GetValueOrDefault(button) + 1;
        DataManager.Save.Flush();
        if (folder != null)
            Diary.Save(folder);
    }

    public override string ToString() => MarkdownTable.Text($"day {Diary.Days,2}, world {Diary.Present.World,2}: {Holdings}");

    public void Dispose()
    {
        game.Dispose();
        if (temporaryFolder != null)
            Directory.Delete(temporaryFolder, recursive: true);
    }

    /// <summary>Each day has a seed of its own; otherwise every day would draw the same random numbers.</summary>
    private HostOptions Tomorrow(HostOptions today) => today with { UtcStart = new HostOptions().UtcStart!.Value.AddDays(Diary.Days), Seed = 1000 * seed + (ulong)Diary.Days };

    /// <summary>The tutorial battle, the first run, and the lessons of the home screen.</summary>
    private void Learn(Visit visit)
    {
        visit.Ledger.Source = "lessons";
        new Stranger(EDevice.Keys, seed: 1) { Whims = 0 }.Play(game);
        new Pupil(game) { PlaysRun = () => FinishRun(visit) }.Learn();
    }

    /// <returns>False when there is no energy left.</returns>
    private bool PlayRun(Visit visit)
    {
        visit.Menus.GoHome();
        if (!visit.Menus.Start((Panel)IHomeScreen.Current!, "ButtonPlay"))
            return false;

        FinishRun(visit);
        return true;
    }

    private void FinishRun(Visit visit)
    {
        PlayedWorld world = Diary.Present with { Start = Diary.Present.Start ?? Holdings };
        visit.Ledger.Source = "stages";
        double begin = RealTime.Now;
        RunReport report = visit.Fight();
        double minutes = (RealTime.Now - begin) / 60;
        Diary.MinutesLeft -= minutes;
        Diary.Present = world = world with { Hours = world.Hours + minutes / 60, Runs = world.Runs + 1, Stages = world.Stages + report.StagesCleared };
        if (report.End != ERunEnd.Won)
            return;

        Diary.Worlds.Add(world with { Day = Math.Max(Diary.Days, 1), End = Holdings });
        Diary.Present = new PlayedWorld(world.World + 1);
    }
}
