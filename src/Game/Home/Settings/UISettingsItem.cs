using System.Numerics;
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Home;

/// <summary>One switch of the settings. A change is applied and saved at once.</summary>
public sealed class UISettingsItem : UIListRow
{
    private readonly GeneralSave generalSave = DataManager.Save.General;

    public UISettingsItem(ESettingButton settingButton)
    {
        Name = $"Setting{settingButton}";
        Height = 92;
        Parts =
        [
            new Image { Size = new Vector2(64), Sprite = () => $"Common/Icon{settingButton}" },
            new Label { Key = TitleOf(settingButton), Style = TextStyle.Button with { Size = 32 }, Grow = 1, TextAlign = new Vector2(0, 0.5f) },
            new Label { Text = () => LocalizeText.GetLocalize(IsOn(settingButton) ? LocalizeKey.CommonKey._On : LocalizeKey.CommonKey._Off), Style = TextStyle.Label, Width = 70 },
            new UIToggle { Name = $"Switch{settingButton}", IsOn = () => IsOn(settingButton), Switched = isOn => OnChangeClicked(settingButton, isOn) },
        ];
    }

    private static string TitleOf(ESettingButton setting) => setting == ESettingButton.Vibrate ? "Common/Vibration" : $"Common/{setting}";

    private bool IsOn(ESettingButton setting) => setting switch
    {
        ESettingButton.Music => generalSave.IsOnMusic,
        ESettingButton.Sound => generalSave.IsOnSFX,
        ESettingButton.Vibrate => generalSave.IsOnVibrate,
        _ => generalSave.IsHDR,
    };

    private void OnChangeClicked(ESettingButton setting, bool isOn)
    {
        switch (setting)
        {
            case ESettingButton.Music:
                generalSave.IsOnMusic = isOn;
                SoundController.Instance?.UpdateMusic();
                break;
            case ESettingButton.Sound:
                generalSave.IsOnSFX = isOn;
                break;
            case ESettingButton.Vibrate:
                generalSave.IsOnVibrate = isOn;
                break;
            default:
                generalSave.IsHDR = isOn;
                break;
        }

        generalSave.Save();
        Messenger.Broadcast(EventKey.SettingsChange, setting);
    }
}
