using Game.App;
using Game.Core;
using Game.Data;
using Game.Online;
using Game.Tests.Home;
using Game.UI;
using Viewer;

namespace Game.Tests.Online;

/// <summary>A running game with the sample products, on a screen without the home scene.</summary>
internal sealed class Device : IDisposable
{
    public Device(HostOptions? options = null, bool isStarted = true)
    {
        Host = Startup.Start(options ?? new HostOptions());
        Scenes.Current.Add(PanelManager.CreateCanvas());
        SampleProducts.Register(Host);
        if (isStarted)
            Host.Get<Architecture>().StartServices();
        Host.Frame();
    }

    public Host Host { get; }

    public SimulatedFailures Failures => Host.Get<SimulatedFailures>();

    public double Gems => Host.Get<ResourcesSave>().GetResource(EResource.Gem);

    /// <summary>No panel covers the screen, and the game is not paused.</summary>
    public bool IsIdle => !WaitingPanel.IsShown && !WaitingPanel.IsCovered && !Pause.IsHeld;

    public static bool Shows(string key, params object?[] values) => Screens.Current.Canvases.SelectMany(static canvas => canvas.FindAllBelow<Label>())
        .Any(label => label.IsSeen && label.ShownText == LocalizeText.GetLocalize(key, values));

    /// <summary>Waits until a button can be clicked, and clicks it.</summary>
    public void Press(string button)
    {
        Assert.True(Host.RunUntil(() => GameDriver.IsFree(button), atMost: 15), $"{button} cannot be touched.");
        GameDriver.Find(button)!.Click();
        Host.Run(0.5);
    }

    /// <summary>Clicks the first visible buy button, and pays.</summary>
    public void Buy()
    {
        Press("ButtonBuy");
        Press("ButtonStoreGet");
        Host.Run(2);
    }

    /// <summary>Advances the date, and runs some frames so that the screens update.</summary>
    public void Skip(TimeSpan time)
    {
        UtcClock.Set(UtcClock.Now + time);
        Host.Run(0.5);
    }

    public T Show<T>(T widget)
        where T : Widget
    {
        PanelManager.Create(new Holder { Content = widget }).Show();
        Host.Frame();
        return widget;
    }

    public void Dispose() => Host.Dispose();

    private sealed class Holder : Panel;
}
