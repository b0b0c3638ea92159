using Game.App;
using Game.Core;
using Game.UI;

namespace Game.Tests.Home;

/// <summary>The whole game from its first scene on, and a finger that finds its buttons by name.</summary>
internal sealed class Road : IDisposable
{
    public Road(HostOptions? options = null)
    {
        Host = Startup.Start(options ?? new HostOptions());
        Scenes.Open(SceneKey.FIRST);
    }

    public Host Host { get; }

    public void GoHome() => Arrive(SceneKey.MENU);

    /// <summary>Lets time pass until a scene is played and nothing covers it.</summary>
    public void Arrive(string scene) => Assert.True(
        Host.RunUntil(() => Scenes.ActiveName == scene && LoadingScreen.Instance is not { IsShown: true }, atMost: 40),
        $"{scene} was not reached, the player is in {Scenes.ActiveName}.");

    public void Press(string button)
    {
        Assert.True(Host.RunUntil(() => Find(button) is { } found && IsFree(found), atMost: 10), $"{button} cannot be touched.");
        Find(button)!.Click();
        Host.Frame();
    }

    public void Dispose() => Host.Dispose();

    private static Button? Find(string name) => Screens.Current.Canvases
        .SelectMany(canvas => canvas.FindAllBelow<Button>())
        .LastOrDefault(button => button.Name == name && button.IsSeen);

    private static bool IsFree(Button button) => Screens.Current.FindTouched(button.ToScreen(button.Area.Centre)) == button;
}
