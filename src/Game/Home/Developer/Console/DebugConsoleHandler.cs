using Game.Core;
using Game.Online;

namespace Game.Home;

/// <summary>Starts the console when the settings switch it on and list the signed-in account as a tester.</summary>
public sealed class DebugConsoleHandler(Host host, ConfigDataHandler config, Authentication accounts) : Service
{
    public bool IsStarted { get; private set; }

    public override void OnInit()
    {
        config.onUpdate += _ => CheckSettings();
        accounts.UserChanged += _ => CheckSettings();
    }

    public override void OnStart() => CheckSettings();

    /// <summary>From now on F2 opens the console, until the game ends.</summary>
    public void StartConsole()
    {
        if (IsStarted)
            return;

        IsStarted = true;
        Scenes.Lasting.Add(new SceneObject("DebugConsole") { Components = [host.Add<DebugOptions>(), new PanelKey<UIDebugConsolePanel>(Key.F2)] });
    }

    private void CheckSettings()
    {
        if (config.GetConfig() is { debugger: true, testerIds: { } testers } && accounts.User is { } user && testers.Contains(user.Id))
            StartConsole();
    }
}
