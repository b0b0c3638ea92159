using System.Text;
using Game.Battle;
using Game.Data;
using Game.Meta;
using Game.Modes;
using Game.UI;

namespace Play;

/// <summary>
/// Plays some days with every feature, and starts the game again on what kills at chosen moments would have left. Each frame
/// is written at once, so a price that is paid in another frame than its goods arrive is noticed.
/// </summary>
public sealed class CareerKills
{
    /// <summary>Sections that only count what the player does. They are no goods.</summary>
    private static readonly string[] Counters = ["Achievement", "DailyQuest", "FlashSale", "General", "Resources"];

    private readonly RecordingStorage disk = new();

    /// <summary>The number of changes to the files at the end of each frame that has made any, and its date.</summary>
    private readonly List<(int Changes, DateTime Utc)> frames = [(0, default)];

    private readonly SortedDictionary<string, HashSet<int>> places = [];
    private readonly List<string> unpaired = [];
    private Dictionary<EResource, double> wallet = [];

    /// <param name="dungeon">Counted from 0. The first world begins with the tutorial.</param>
    public CareerKills(int dungeon, int days, double minutesADay)
    {
        using Playthrough career = new(BotProfile.Good, seed: 1, disk: disk, prepare: Record) { MinutesADay = minutesADay };
        if (dungeon > 0)
            career.SkipTo(dungeon);
        for (int day = 0; day < days; day++)
            career.PlayDay();
    }

    /// <summary>How many different states a kill can leave.</summary>
    public int Moments => frames[^1].Changes;

    public int Purchases { get; private set; }

    /// <summary>Purchases whose price was written without the goods.</summary>
    public IReadOnlyList<string> Unpaired => unpaired;

    /// <summary>The moments at which the player had something that a new start must neither take away nor draw anew, by its name.</summary>
    public IReadOnlyDictionary<string, HashSet<int>> Places => places;

    /// <summary>Returns what is wrong after the next start, or null.</summary>
    /// <param name="moment">Counted from 0 to <see cref="Moments"/>.</param>
    /// <param name="clockJump">By how many days the device's clock is changed before yet another start.</param>
    public string? KillAt(int moment, double clockJump = 0)
    {
        int frame = frames.FindIndex(one => one.Changes >= moment);
        MemoryStorage left = disk.After(moment);
        try
        {
            using HeadlessGame game = new(new HostOptions { Storage = left, UtcStart = frames[Math.Max(frame, 1)].Utc });
            string found = Sections(left);
            if (!WholeStates(frames[Math.Max(frame - 1, 0)].Changes, frames[frame].Changes).Contains(found))
                return $"moment {moment}: only a part of a frame was kept";
            if (DataManager.Save.Lost.Count > 0)
                return $"moment {moment}: lost {string.Join(", ", DataManager.Save.Lost)}";

            (List<string> choices, int raids) = (ChoicesOf(), RaidsLeft());
            bool hasFallen = DataManager.Save.Datasaves.OfType<DungeonSessionSave>().Any(static run => run is { IsPlaying: true, IsFallen: true } and not TowerSessionSave);
            bool hasBooked = DataManager.Save.Get<TowerHallMapSave>().BookedRaid != ERaidTicket.None;

            // An open run of any mode is offered there, and stays unanswered. A hero who had died goes on to the revive question or the result.
            if (hasFallen)
                game.Await("the revive question", static () => PanelManager.Instance?.Top is UIRevivePanel or UIBaseEndGamePanel);
            else
                game.Await("the home screen", static () => HeadlessGame.IsAtHome && Hands.FreeButtons().Any(), static () => HeadlessGame.IsAtHome);
            if (!choices.SequenceEqual(ChoicesOf()))
                return $"moment {moment}: a choice was drawn anew";
            if (hasBooked && RaidsLeft() <= raids)
                return $"moment {moment}: a raid is lost";
            return clockJump == 0 ? null : StartWithClock(left, UtcClock.Now, clockJump) is { } problem ? $"moment {moment}, clock changed by {clockJump:0} days: {problem}" : null;
        }
        catch (Exception error)
        {
            return $"moment {moment}: {error}";
        }
    }

    /// <summary>Starts once with the right clock and once with the changed one. The date must not go back, and nothing may be lost.</summary>
    private static string? StartWithClock(MemoryStorage left, DateTime clock, double jump)
    {
        Dictionary<EResource, double> owned = [];
        (DateTime date, DateTime piggyEnd) = (clock, clock);
        foreach (DateTime device in (DateTime[])[clock, clock.AddDays(jump)])
        {
            using HeadlessGame game = new(new HostOptions { Storage = left, UtcStart = null, DeviceClock = () => device });
            if (UtcClock.Now < date)
                return $"the date went back from {date:u} to {UtcClock.Now:u}";

            game.Await("the home screen or the battle", static () => HeadlessGame.Battle != null || (HeadlessGame.IsAtHome && Hands.FreeButtons().Any()), static () => HeadlessGame.IsAtHome);
            // The coins of a piggy bank go when its time runs out.
            if (UtcClock.Now >= piggyEnd)
                owned.Remove(EResource.PigCoin);
            if (owned.FirstOrDefault(static entry => DataManager.Save.Resources.GetResource(entry.Key) < entry.Value) is { Value: > 0 } less)
                return $"some {less.Key} is gone";
            if (DataManager.Save.Lost.Count > 0)
                return $"lost {string.Join(", ", DataManager.Save.Lost)}";

            (owned, date) = (new Dictionary<EResource, double>(DataManager.Save.Resources.Resources), UtcClock.Now);
            piggyEnd = DataManager.Save.Get<PiggyBanksSave>().Current?.TimeEnd ?? date;
        }

        return null;
    }

    /// <summary>What was drawn for the player, who has taken none of it yet: items of boxes, cards of the tower, and cards of the runs that can go on.</summary>
    private static List<string> ChoicesOf() =>
    [
        .. DataManager.Save.Get<WaitingBoxesSave>().Drawn.OrderBy(static box => box.Key).Select(static box => $"{box.Key} {string.Join(' ', box.Value)}"),
        string.Join(' ', DataManager.Save.Get<TowerGameSaves>().OpenOffer),
        .. DataManager.Save.Datasaves.OfType<DungeonSessionSave>().Where(static run => run is { IsPlaying: true, IsFallen: false } and not TowerSessionSave)
            .SelectMany(static run => run.CardRows).Select(static row => string.Join(' ', row.Cards)),
    ];

    private static int RaidsLeft() => DataManager.Save.Get<TowerHallMapSave>() is var map ? map.PlayFreeLeft + map.PlayAdLeft : 0;

    private static string? PlaceOf(Panel? top) => top switch
    {
        UIRevivePanel => "at the revive question",
        UIBuffChoicePanel => "at a choice of cards",
        UITowerPreBuffChoicePanel => "at the cards of the tower",
        UIRewardEquipmentBoxPanel { IsClaimed: false } => "in an open box",
        UITowerHallFindOpponentPanel => "in a raid's search",
        _ => null,
    };

    /// <summary>
    /// The sections before and after each write. There can be two between recorded frames, because one frame's write may
    /// still be running at the end of that frame.
    /// </summary>
    private IEnumerable<string> WholeStates(int first, int last) =>
        Enumerable.Range(first, last - first + 1).Select(disk.After).Where(static files => files.Read("Save/.journal") == null).Select(Sections);

    private static string Sections(MemoryStorage files) =>
        string.Join('\n', files.List("Save").Where(static file => !file.Contains('.')).Select(file => $"{file} {Encoding.UTF8.GetString(files.Read(file)!)}"));

    private void Record(Host host)
    {
        DataManager.Save.Encode = false;
        EndFrame();
        host.Add(FramePhase.End, nameof(CareerKills), _ =>
        {
            DataManager.Save.Flush();
            EndFrame();
            if (PlaceOf(PanelManager.Instance?.Top) is { } place)
                (places.TryGetValue(place, out HashSet<int>? moments) ? moments : places[place] = []).Add(disk.ChangeCount);
        });
    }

    private void EndFrame()
    {
        int written = frames[^1].Changes;
        if (disk.ChangeCount == written)
            return;

        frames.Add((disk.ChangeCount, UtcClock.Now));
        Dictionary<EResource, double> before = wallet;
        wallet = new Dictionary<EResource, double>(DataManager.Save.Resources.Resources);
        EResource[] paid = [.. wallet.Where(entry => entry.Value < before.GetValueOrDefault(entry.Key)).Select(static entry => entry.Key)];
        if (paid.Length == 0)
            return;

        Purchases++;
        string[] changed = [.. disk.ChangedAfter(written).Where(static file => !file.Contains('.')).Select(static file => file["Save/".Length..])];
        if (!changed.Except(Counters).Any() && !wallet.Any(entry => entry.Value > before.GetValueOrDefault(entry.Key)))
            unpaired.Add($"{string.Join(", ", paid)} was paid, and only {string.Join(", ", changed)} changed");
    }
}
