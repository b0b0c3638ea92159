using System.Collections.Frozen;

namespace Game.Core;

/// <summary>The language chosen by this player, which is stored on the device. Until then it is the system's, if the game has it.</summary>
public sealed class Localization
{
    private const string Setting = "Language";

    private FrozenDictionary<string, string> texts;

    public Localization()
    {
        string saved = Preferences.Get(Setting, Host.Current.Options.Language ?? Languages.English);
        Language = Languages.All.Contains(saved) ? saved : Languages.English;
        texts = Languages.TextsOf(Language);
    }

    /// <summary>The language's two-letter code, one of <see cref="Languages.All"/>.</summary>
    public string Language { get; private set; }

    /// <summary>Changes the language of all texts. Does nothing for an unknown language.</summary>
    public void Choose(string language)
    {
        if (language == Language || !Languages.All.Contains(language))
            return;

        Language = language;
        texts = Languages.TextsOf(language);
        Preferences.Set(Setting, language);
        Messenger.Broadcast(EventKey.ChangeLanguage);
    }

    /// <summary>Returns the text in the player's language, or else in English. Null when neither has it.</summary>
    public string? Find(string key)
    {
        if (texts.TryGetValue(key, out string? text))
            return text;

        Logger.Missing($"[Texts] no text \"{key}\" in \"{Language}\"");
        return Languages.TextsOf(Languages.English).GetValueOrDefault(key);
    }
}
