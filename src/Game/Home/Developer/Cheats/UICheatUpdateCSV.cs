using Game.Battle;
using Game.Data;
using Game.UI;

namespace Game.Home;

/// <summary>Reads the tables again from a folder, so that a changed cell can be tried without a restart.</summary>
public sealed class UICheatUpdateCSV : Panel
{
    private const float SecondsAfterScene = 0.5f;

    private readonly LevelStarter levels;

    public UICheatUpdateCSV(LevelStarter levels)
    {
        this.levels = levels;
        string defaultFolder = Preferences.Get("TableFolder", Path.Combine("content", "tables"));
        Content = CheatKit.Window(
            "Update tables",
            CheatKit.Line(defaultFolder, new UIButtonCheat("Update default", () => Update(defaultFolder)) { IsDefault = true }),
            CheatKit.Line("Another folder", Folder, new UIButtonCheat("Update custom", () => Update(Folder.Value))));
    }

    public UITextInput Folder { get; } = CheatKit.Input("Path");

    private static bool CanRead(string folder)
    {
        string? problem = FindProblem(folder);
        if (problem != null)
            CheatKit.Refuse($"The tables stay as they are. {problem}");
        return problem == null;
    }

    private static string? FindProblem(string folder)
    {
        try
        {
            return DataManager.Base.FindProblems(TableSource.Folder(folder)) is [var first, ..] ? first.ToString() : null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return error.Message;
        }
    }

    private void Update(string folder)
    {
        if (CanRead(folder))
            levels.Run(Reload(folder));
    }

    /// <summary>Goes home first, because a battle holds rows of the old tables. The files may change on the way, so they are checked again.</summary>
    private async Task Reload(string folder)
    {
        await (GameController.Instance == null ? levels.LoadMenuScene() : levels.Leave());
        await levels.Until(() => !levels.IsBusy);
        await levels.Wait(SecondsAfterScene);
        if (!CanRead(folder))
            return;

        DataManager.ReloadDatabase(TableSource.Folder(folder));
        RouteGraph.ForgetAll();

        // The home screen was built from the old rows and listens to the old player data.
        await levels.LoadMenuScene();
        await levels.Until(() => !levels.IsBusy);
        PanelManager.ShowToast("Tables updated");
    }
}
