using Game.Core;

namespace Game.UI;

/// <summary>A hint that names the input which the player has used last.</summary>
public static class InputHint
{
    /// <summary>Ends the key of a text for the keyboard. That for the mouse has the same key without it.</summary>
    public const string KEYS = "Keys";

    /// <param name="key">Of the text for the mouse.</param>
    public static Func<Phrase> Of(string key)
    {
        string forKeys = $"{key}{KEYS}";
        return () => LocalizeText.GetLocalize(Screens.Current.UsesKeys ? forKeys : key);
    }
}
