/*
 * Copies the vibration switch into the main camera's shake factor, at start and after each event
 * that can change it.
 */
namespace Game.Core;

/// <summary>Turns camera shakes off for players who have vibration off.</summary>
public sealed class ShakerSettings : Service
{
    public override void OnInit()
    {
        // Until the settings are loaded the switch reads as on, so shakes start enabled and
        // LoadedSaveData applies the stored choice.
        Apply();
        Listen(EventKey.LoadedSaveData, Apply);
        Listen(EventKey.SaveReloaded, Apply);
        Listen(EventKey.SettingsChange, changed =>
        {
            if (changed == ESettingButton.Vibrate)
                Apply();
        });
    }

    private static void Apply() => Camera.Main.ShakeFactor = PlayerSwitches.IsOnVibrate ? 1 : 0;
}
