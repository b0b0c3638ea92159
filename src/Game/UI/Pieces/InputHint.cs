using Game.Core;

namespace Game.UI;

/// <summary>A hint that names the input which the player has used last.</summary>
public static class InputHint
{
    /// <param name="key">Of the text for the mouse. That for the keyboard has the same key with "Keys" at its end.</param>
    public static Func<Phrase> Of(string key)
    {
        string forKeys = $"{key}Keys";
        return () => LocalizeText.GetLocalize(Screens.Current.UsesKeys ? forKeys : key);
    }
}
