using Game.Data;
using Game.UI;

namespace Play;

/// <summary>
/// Records every change that the home lessons make to the save files, and starts the game again on each state in between, as
/// after a kill. The lessons must end, and leave the player with what one has who was never interrupted.
/// </summary>
public sealed class LessonKills
{
    private const double PresentGold = 5000;
    private const double PresentParts = 12;
    private const int PartsPerLevel = 5;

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

        // The chest adds a little gold and a few parts by chance, but never as much as a present.
        ResourcesSave wallet = DataManager.Save.Resources;
        EquipmentSave gun = DataManager.Save.Inventory.Saves.Single(static item => item.IsEquipped);
        double gold = Math.Round(wallet.GetResource(EResource.Gold) / PresentGold);
        double parts = Math.Floor((wallet.GetResource(EResource.MainWpFragment) + PartsPerLevel * gun.Level) / PresentParts);
        return $"{wallet.GetResource(EResource.SilverKey)} silver and {wallet.GetResource(EResource.GoldenKey)} golden keys, {gold} x gold, {parts} x parts, "
            + $"{DataManager.Save.Inventory.Saves.Count} items, {(gun.Level > 1 ? "enhanced" : "plain")} {gun.Id}";
    }
}
