using System.Collections.Frozen;
using System.Diagnostics.CodeAnalysis;

namespace Game.Core;

/// <summary>The language chosen by this player, which is stored on the device. Until then it is the system's, if the game has it.</summary>
public sealed class Localization
{
    private const string Setting = "Language";

    private FrozenDictionary<string, string> texts;

    public Localization()
    {
        string saved = Preferences.Get(Setting, Host.Current.Options.Language ?? Languages.English);
        Use(Languages.All.Contains(saved) ? saved : Languages.English);
    }

    /// <summary>The language's two-letter code, one of <see cref="Languages.All"/>.</summary>
    public string Language { get; private set; }

    /// <summary>Changes the language of all texts. Does nothing for an unknown language.</summary>
    public void Choose(string language)
    {
        if (language == Language || !Languages.All.Contains(language))
            return;

        Use(language);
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

    [MemberNotNull(nameof(Language), nameof(texts))]
    private void Use(string language)
    {
        Language = language;
        texts = Languages.TextsOf(language);
        Host.Current.Numbers = Formats.Of(language);
    }
}
