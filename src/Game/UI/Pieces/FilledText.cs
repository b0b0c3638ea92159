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
        if (IsNew(first, second))
            text = LocalizeText.GetLocalize(key, first, second);
        return text;
    }

    public string With(TimeSpan time)
    {
        if (IsNew((int)Math.Ceiling(time.TotalSeconds), 0))
            text = LocalizeText.GetLocalize(key, time.InSentence());
        return text;
    }

    private bool IsNew(int first, int second)
    {
        (string, int, int) wanted = (Host.Current.Get<Localization>().Language, first, second);
        if (text != "" && wanted == values)
            return false;

        values = wanted;
        return true;
    }
}
