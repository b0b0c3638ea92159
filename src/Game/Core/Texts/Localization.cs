using System.Collections.Frozen;

namespace Game.Core;

/// <summary>The language in which this player reads the game. It is a setting of the device.</summary>
public sealed class Localization
{
    private const string Setting = "Language";

    private FrozenDictionary<string, string> texts;

    public Localization()
    {
        string saved = Preferences.Get(Setting, Languages.English);
        Language = Languages.All.Contains(saved) ? saved : Languages.English;
        texts = Languages.TextsOf(Language);
    }

    /// <summary>The language's two letters, one of <see cref="Languages.All"/>.</summary>
    public string Language { get; private set; }

    /// <summary>Shows all texts in another language from now on. One that the game does not speak changes nothing.</summary>
    public void Choose(string language)
    {
        if (language == Language || !Languages.All.Contains(language))
            return;

        Language = language;
        texts = Languages.TextsOf(language);
        Preferences.Set(Setting, language);
        Messenger.Broadcast(EventKey.ChangeLanguage);
    }

    /// <summary>Null when no language has the text; English stands in where only a translation is missing.</summary>
    public string? Find(string key)
    {
        if (texts.TryGetValue(key, out string? text))
            return text;

        Logger.Missing($"[Texts] no text \"{key}\" in \"{Language}\"");
        return Languages.TextsOf(Languages.English).GetValueOrDefault(key);
    }
}
