namespace Game.Core;

/// <summary>All that players read comes from here.</summary>
public static class LocalizeText
{
    /// <summary>A pattern that is filled before it is looked up.</summary>
    public const string SevenDaysLogin = "SevenDaysLogin/{0}";

    private static Localization Localization => Host.Current.Get<Localization>();

    /// <summary>The text in the player's language, or the key itself when there is none.</summary>
    public static string GetLocalize(string key) => Localization.Find(key) ?? key;

    /// <summary>The same with values in its numbered places.</summary>
    public static string GetLocalize(string key, params ReadOnlySpan<object?> values)
    {
        string? text = Localization.Find(key);

        try
        {
            return text == null ? key : string.Format(Formats.Culture, text, values);
        }
        catch (FormatException)
        {
            Logger.Missing($"[Texts] \"{key}\" asks for more than {values.Length} values");
            return text!;
        }
    }

    /// <summary>"Not enough" and a blank: callers append what is missing.</summary>
    public static string NoticeNotEnough() => $"{GetLocalize(LocalizeKey.NoticeKey._NotEnough)} ";
}
