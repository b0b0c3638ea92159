using Game.UI;

namespace Game.Online;

/// <summary>The tracking consent. Desktop systems have no such dialog, so a request is refused at once and nothing asks for one.</summary>
public sealed class AppTrackingListener
{
    private PreATTPanel? preATTPanel;
    private IDisposable? pause;

    /// <summary>The last answer.</summary>
    public bool IsAllow { get; private set; } = true;

    public Task<bool> Request()
    {
        Logger.Log("REQUEST ATT");
        return Task.FromResult(false);
    }

    /// <summary>Explains the question and pauses the game until <see cref="SetAllow"/>.</summary>
    public void ShowPreATTPopUp()
    {
        pause ??= Pause.Hold();
        preATTPanel = PanelManager.Create<PreATTPanel>();

        // No system dialog follows that could answer, so going on is the refusal.
        preATTPanel.SetUp(onContinue: () => SetAllow(false));
    }

    public void SetAllow(bool isAllow)
    {
        preATTPanel?.Close();
        pause?.Dispose();
        (preATTPanel, pause, IsAllow) = (null, null, isAllow);
        Logger.Log($"ALLOW {isAllow}");
    }
}
