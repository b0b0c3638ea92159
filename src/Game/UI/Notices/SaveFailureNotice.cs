using Game.Core;
using Game.Data;

namespace Game.UI;

/// <summary>Tells the player that the save cannot be written. Shown once per session.</summary>
public sealed class SaveFailureNotice(DatasaveManager saves) : Service
{
    private const float Seconds = 8;

    private bool hasFailed;
    private bool wasShown;

    public override void OnInit() => saves.WriteFailed += () => hasFailed = true;

    public override void OnUpdate()
    {
        if (!hasFailed || wasShown || LoadingScreen.Instance is { IsShown: true })
            return;

        wasShown = true;
        PanelManager.ShowToast(LocalizeText.GetLocalize(saves.IsClosed ? LocalizeKey.NoticeKey._SaveClosed : LocalizeKey.NoticeKey._SaveFailed), Seconds);
    }
}
