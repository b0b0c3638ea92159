namespace Game.Core;

/// <summary>Static access to the texts that players read.</summary>
public static class LocalizeText
{
    /// <summary>A pattern for keys; {0} is the number of the day.</summary>
    public const string SevenDaysLogin = "SevenDaysLogin/{0}";

    private static Localization Localization => Host.Current.Get<Localization>();

    /// <summary>The text in the player's language, or the key itself when there is none.</summary>
    public static string GetLocalize(string key) => Localization.Find(key) ?? key;

    /// <summary>The text with values inserted for {0}, {1} and so on.</summary>
    public static string GetLocalize(string key, params ReadOnlySpan<object?> values)
    {
        string? text = Localization.Find(key);

        try
        {
            return text == null ? key : string.Format(Formats.Shown, text, values);
        }
        catch (FormatException)
        {
            Logger.Missing($"[Texts] \"{key}\" asks for more than {values.Length} values");
            return text!;
        }
    }

    /// <summary>"Not enough" and a space. Callers append what is missing.</summary>
    public static string NoticeNotEnough() => $"{GetLocalize(LocalizeKey.NoticeKey._NotEnough)} ";
}
