using Game.Core;

namespace Game.UI;

/// <summary>
/// A localised text with numbers that can be requested every frame. It is only formatted again when a number or the
/// language changes.
/// </summary>
public sealed class FilledText(string key)
{
    private (string Language, int First, int Second) values;
    private string text = "";

    public string With(int first, int second = 0)
    {
        (string, int, int) wanted = (Host.Current.Get<Localization>().Language, first, second);
        if (text == "" || wanted != values)
            (values, text) = (wanted, LocalizeText.GetLocalize(key, first, second));
        return text;
    }
}
