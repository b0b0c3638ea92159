using Game.Battle;
using Game.Data;
using Game.UI;

namespace Play;

/// <summary>One day of a player, as the habits see it.</summary>
public sealed class Visit(HeadlessGame game, Bot bot, Ledger ledger, int ads)
{
    private const int MostTimesADay = 20;
    private const double SecondsOfAd = 9;
    private const double SecondsUntilDots = 0.7;

    private readonly Dictionary<Habit, int> times = [];

    public HeadlessGame Game => game;

    public Host Host => game.Host;

    public Menus Menus { get; } = new(game);

    public Bot Bot => bot;

    public Ledger Ledger => ledger;

    /// <summary>The ads that the player is still willing to watch today.</summary>
    public int AdsLeft { get; private set; } = ads;

    public ResourcesSave Wallet => DataManager.Save.Resources;

    public int CountToday(Habit habit) => times.GetValueOrDefault(habit);

    /// <summary>Does everything that is due, until nothing is left, and comes home.</summary>
    public void Tidy(IReadOnlyList<Habit> habits)
    {
        bool isBusy;
        do
        {
            Arrive();
            isBusy = false;
            foreach (Habit habit in habits.Where(habit => CountToday(habit) < MostTimesADay && habit.IsDue(this)))
            {
                ledger.Source = habit.Name;
                habit.Do(this);
                times[habit] = CountToday(habit) + 1;
                Arrive();
                ledger.CountItems(areMerged: habit is MergeHabit);
                isBusy = true;
            }
        }
        while (isBusy);
    }

    /// <summary>The home buttons that show a red dot.</summary>
    public IReadOnlyList<string> FindDots()
    {
        Arrive();
        return [.. Menus.DotsOf((Panel)IHomeScreen.Current!)];
    }

    /// <summary>Presses a button that starts a battle, plays it and comes back.</summary>
    /// <returns>Null when no battle could be started.</returns>
    public RunReport? Fight(Panel from, string button) => Menus.Start(from, button) ? Fight() : null;

    /// <summary>Plays the battle that is open, and comes back.</summary>
    public RunReport Fight()
    {
        RunReport report = game.Play(bot);
        if (report.End is ERunEnd.Stuck or ERunEnd.Failed)
            ledger.NoteStandstill(report);
        if (report.End == ERunEnd.Stuck)
            LevelStarter.Instance.Leave();
        if (AdsLeft > 0)
            WatchAd(PanelManager.Instance!.Top!, "ButtonExtraGold");
        game.ConfirmResult();
        return report;
    }

    /// <summary>Presses a button that shows an ad, unless today's number is used up. The reward is booked under the source "ads".</summary>
    public bool WatchAd(Panel on, string button) => WatchAd(on, one => one.Name == button);

    public bool WatchAd(Panel on, Predicate<Button> isWanted)
    {
        string source = ledger.Source;
        ledger.Source = "ads";
        bool isWatched = AdsLeft > 0 && Menus.Press(on, isWanted);
        if (isWatched)
        {
            // The network answers after a moment, and the reward comes when the ad has ended.
            Host.Run(SecondsOfAd);
            Menus.Return(on);
        }

        ledger.Source = source;
        AdsLeft -= isWatched ? 1 : 0;
        return isWatched;
    }

    /// <summary>Waits for the red dots, which are updated twice a second.</summary>
    private void Arrive()
    {
        Menus.GoHome();
        Host.Run(SecondsUntilDots);
    }
}
