using Game.App;
using Game.Core;
using Game.UI;

namespace Game.Tests.Home;

/// <summary>The whole game from its first scene on, and a finger that finds its buttons by name.</summary>
internal sealed class GameDriver : IDisposable
{
    private readonly string? folder;

    public GameDriver(HostOptions? options = null)
    {
        Host = Startup.Start(options ?? new HostOptions());
        Scenes.Open(SceneKey.FIRST);
    }

    /// <summary>With a file in the game's folder before it starts.</summary>
    public GameDriver(string file, string content)
        : this(new HostOptions { Folder = FolderWith(file, content) }) => folder = Host.Options.Folder;

    public Host Host { get; }

    /// <summary>To the home screen for the first time, where the first world is presented.</summary>
    public void BeginAnew()
    {
        Arrive(SceneKey.MENU);
        Press("ButtonNewDungeon");
    }

    /// <summary>Lets time pass until a scene is played and nothing covers it.</summary>
    public void Arrive(string scene) => Assert.True(TryArrive(scene), $"{scene} was not reached, the player is in {Scenes.ActiveName}.");

    /// <summary>The same without an assertion. On the way it presses Play on the sign-in panel.</summary>
    public bool TryArrive(string scene) => Host.RunUntil(() =>
    {
        if (Scenes.ActiveName == SceneKey.LOADING && IsFree("ButtonSignInPlay"))
            Find("ButtonSignInPlay")!.Click();
        return Scenes.ActiveName == scene && LoadingScreen.Instance is not { IsShown: true };
    }, atMost: 60);

    /// <summary>Waits until a button can be touched, and presses it.</summary>
    public void Press(string button)
    {
        Assert.True(Host.RunUntil(() => IsFree(button), atMost: 10), $"{button} cannot be touched.");
        Find(button)!.Click();
        Host.Frame();
    }

    public static bool IsFree(string button) =>
        Find(button) is { IsUsable: true } found && Screens.Current.FindTouched(found.ToScreen(found.Area.Centre)) == found;

    public static Button? Find(string name) => Screens.Current.Canvases
        .SelectMany(static canvas => canvas.FindAllBelow<Button>())
        .LastOrDefault(button => button.Name == name && button.IsSeen);

    public void Dispose()
    {
        Host.Dispose();
        if (folder != null)
            Directory.Delete(folder, recursive: true);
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
