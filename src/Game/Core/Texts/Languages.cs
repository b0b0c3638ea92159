/*
 * Loads the texts embedded in the assembly into one frozen dictionary per language, when the class
 * is first used. Localization and Formats then take a whole language from TextsOf, while All lists
 * the languages that were found. A new language therefore needs only a resource with its code as
 * the extension.
 */
using System.Collections.Frozen;
using System.Reflection;

namespace Game.Core;

/// <summary>All texts of the game by language and key. Read once per process and never changed.</summary>
public static class Languages
{
    public const string English = "en";
    public const string German = "de";

    private const string Folder = "texts/";

    /// <summary>
    /// Must stay above All, which reads it: static initializers run from top to bottom.
    /// </summary>
    private static readonly FrozenDictionary<string, FrozenDictionary<string, string>> Texts = ReadAll();

    /// <summary>
    /// False sorts before true, so English comes first and the others follow by code.
    /// </summary>
    public static IReadOnlyList<string> All { get; } = [.. Texts.Keys.OrderBy(language => language != English).ThenBy(language => language)];

    /// <summary>
    /// Throws for a language that is not in All.
    /// </summary>
    public static FrozenDictionary<string, string> TextsOf(string language) => Texts[language];

    /// <summary>The name of a language in that language, such as "English".</summary>
    public static string NameOf(string language) => Texts[language].GetValueOrDefault(LocalizeKey.CommonKey._LanguageName, language);

    private static FrozenDictionary<string, FrozenDictionary<string, string>> ReadAll()
    {
        Assembly assembly = typeof(Languages).Assembly;
        var texts = new Dictionary<string, Dictionary<string, string>>();

        // The order matters when files of one language share a key: TextFile keeps the text that
        // was read first.
        foreach (string name in assembly.GetManifestResourceNames().Where(name => name.StartsWith(Folder)).Order())
        {
            // A name such as "texts/menu.de" yields "de".
            string language = Path.GetExtension(name)[1..];

            if (!texts.TryGetValue(language, out var ofLanguage))
                texts.Add(language, ofLanguage = []);

            using var file = new StreamReader(assembly.GetManifestResourceStream(name)!);
            TextFile.Read(file, ofLanguage);
        }

        return texts.ToFrozenDictionary(entry => entry.Key, entry => entry.Value.ToFrozenDictionary());
    }
}
