using Game.App;
using Game.Core;
using Game.UI;

namespace Game.Tests.Home;

/// <summary>Runs the whole game from its first scene, and presses buttons by their names.</summary>
internal sealed class GameDriver : IDisposable
{
    private readonly string? folder;

    public GameDriver(HostOptions? options = null)
    {
        Host = Startup.Start(options ?? new HostOptions());
        Scenes.Open(SceneKey.FIRST);
    }

    /// <summary>Writes a file into the game's folder before the start.</summary>
    public GameDriver(string file, string content)
        : this(new HostOptions { Folder = FolderWith(file, content) }) => folder = Host.Options.Folder;

    public Host Host { get; }

    /// <summary>Starts a new game up to the home screen, after the presentation of the first world.</summary>
    public void BeginAnew()
    {
        Arrive(SceneKey.MENU);
        Press("ButtonNewDungeon");
    }

    /// <summary>Runs the game until a scene is active and no panel covers it.</summary>
    public void Arrive(string scene) => Assert.True(TryArrive(scene), $"{scene} was not reached, the player is in {Scenes.ActiveName}.");

    /// <summary>Like <see cref="Arrive"/>, but without an assertion. Presses Play on the sign-in panel if it appears.</summary>
    public bool TryArrive(string scene) => Host.RunUntil(() =>
    {
        if (Scenes.ActiveName == SceneKey.LOADING && IsFree("ButtonSignInPlay"))
            Find("ButtonSignInPlay")!.Click();
        return Scenes.ActiveName == scene && LoadingScreen.Instance is not { IsShown: true };
    }, atMost: 60);

    /// <summary>
    /// Waits until a button can be clicked, and clicks it. Introductions of features in front of it are closed: any number of
    /// features may unlock at the same time.
    /// </summary>
    public void Press(string button)
    {
        Assert.True(Host.RunUntil(() => IsFree(button) || CloseIntroduction(), atMost: 10), $"{button} cannot be touched.");
        Find(button)!.Click();
        Host.Frame();
    }

    public static bool IsFree(string button) =>
        Find(button) is { IsUsable: true, TakesClicks: true } found && Screens.Current.FindTouched(found.ToScreen(found.Area.Centre)) == found;

    public static Button? Find(string name) => Screens.Current.Canvases
        .SelectMany(static canvas => canvas.FindAllBelow<Button>())
        .LastOrDefault(button => button.Name == name && button.IsSeen);

    public void Dispose()
    {
        Host.Dispose();
        if (folder != null)
            Directory.Delete(folder, recursive: true);
    }

    /// <summary>Never says that it has succeeded, as the button behind may still be covered.</summary>
    private static bool CloseIntroduction()
    {
        if (IsFree("ButtonUnlock"))
            Find("ButtonUnlock")!.Click();

        return false;
    }

    private static string FolderWith(string file, string content)
    {
        string folder = Directory.CreateTempSubdirectory("gatebreakers").FullName;
        string path = Path.Combine(folder, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, content);
        return folder;
    }
}
