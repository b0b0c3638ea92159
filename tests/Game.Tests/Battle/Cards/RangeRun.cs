/*
 * Starts a host and adds the shooting range to it, registered, created, given its session and
 * initialized in that order, so that tests can reach the hero, read open panels and press keys.
 * Dispose shuts the host down again.
 */
using Game.App;
using Game.Battle;
using Game.Data;
using Game.UI;
using Viewer;

namespace Game.Tests;

/// <summary>The shooting range with a campaign run: a battle with display and panels, but without stages.</summary>
internal sealed class RangeRun : IDisposable
{
    public RangeRun()
    {
        RangeController.Register(Host.Templates);
        Range = Scenes.Current.Add(Host.Templates.Create(RangeController.Address)).Get<RangeController>();
        Range.SetPlaySession(Session);
        Range.Run(Range.Initialize());
        Host.Run(0.1);
    }

    /// <summary>
    /// Initializers run before the constructor body, so the host is up when the range registers its
    /// template.
    /// </summary>
    public Host Host { get; } = Startup.Start();

    public RangeController Range { get; }

    public DungeonSessionSave Session { get; } = new(BaseDatasave.NotSave);

    public ActorBase Hero => Range.GetMainActor()!;

    public static List<T> Open<T>() where T : Panel => PanelManager.Instance!.GetPanels<T>().FindAll(panel => panel.IsOpen);

    public void Press(params Key[] keys)
    {
        // A key is held for one frame and released for the next, so the same key twice in a row
        // gives two presses.
        foreach (Key key in keys)
        {
            Host.Input.Press(key);
            Host.Frame();
            Host.Input.Release(key);
            Host.Frame();
        }
    }

    public void Dispose() => Host.Dispose();
}
