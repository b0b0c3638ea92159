using Game.Data;
using Game.UI;

namespace Play;

/// <summary>
/// Records every change that the home lessons make to the save files, and starts the game again on each state in between, as
/// after a kill. The lessons must end, and leave the player with what one has who was never interrupted.
/// </summary>
public sealed class LessonKills
{
    private static readonly EResource[] Presents = [EResource.SilverKey, EResource.MainWpFragment, EResource.GoldenKey];

    private readonly RecordingStorage disk = new();
    private readonly bool leavesFirstRun;
    private readonly int firstChange;

    public LessonKills(bool leavesFirstRun)
    {
        this.leavesFirstRun = leavesFirstRun;
        using HeadlessGame game = HeadlessGame.WithTutorial(new HostOptions { Storage = disk });
        new Stranger(EDevice.Keys, seed: 1) { Whims = 0 }.Play(game);
        DataManager.Save.Flush();
        firstChange = disk.ChangeCount;
        Uninterrupted = Finish(game);
        Moments = disk.ChangeCount - firstChange;
    }

    /// <summary>What the player has at the end without a kill.</summary>
    public string Uninterrupted { get; }

    /// <summary>How many different states a kill can leave.</summary>
    public int Moments { get; }

    /// <summary>What the player has at the end who was killed at that moment and came back a day later.</summary>
    public string KillAt(int moment)
    {
        HostOptions options = new() { Storage = disk.After(firstChange + moment) };
        using HeadlessGame game = HeadlessGame.WithTutorial(options with { UtcStart = options.UtcStart!.Value.AddDays(1) });
        return Finish(game);
    }

    private string Finish(HeadlessGame game)
    {
        TutorialsSave lessons = DataManager.Save.Tutorial;
        if (!new Pupil(game) { LeavesFirstRun = leavesFirstRun }.Learn())
            return $"stuck at {lessons.CurrentTutorial} {lessons.CurrentStep}, {PanelManager.Instance?.Top?.Name}";

        IEnumerable<string> wallet = Presents.Select(static present => $"{DataManager.Save.Resources.GetResource(present)} {present}");
        IEnumerable<string> worn = DataManager.Save.Inventory.Saves.Where(static item => item.IsEquiped).Select(static item => $"{item.Id} {item.Level}");

        // The chest adds a little gold by chance.
        double thousands = Math.Round(DataManager.Save.Resources.GetResource(EResource.Gold) / 1000.0);
        return string.Join(", ", [$"about {thousands * 1000:0} Gold", .. wallet, .. worn, $"{DataManager.Save.Inventory.Saves.Count} items"]);
    }
}
