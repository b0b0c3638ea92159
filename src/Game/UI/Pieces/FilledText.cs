using Game.Core;

namespace Game.UI;

/// <summary>A text with numbers in it that is asked for in every frame, and put together only when something has changed.</summary>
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
