using System.Text;
using Game.Data;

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

    /// <summary>Returns what is wrong after the next start, or null.</summary>
    public string? KillAt(int moment)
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

            // An open run of any mode is offered there, and stays unanswered.
            game.Await("the home screen", static () => HeadlessGame.IsAtHome && Hands.FreeButtons().Any(), static () => HeadlessGame.IsAtHome);
            return null;
        }
        catch (Exception error)
        {
            return $"moment {moment}: {error}";
        }
    }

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
