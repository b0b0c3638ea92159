/*
 * Finds hero texts through localization keys that are built once for the members of EHero. Only
 * the keys are kept; the text is fetched at each call, so repeated calls format no key again.
 */
using Game.Core;

namespace Game.Data;

/// <summary>The texts about a hero, in the player's language. Screens may ask for them in every frame.</summary>
public static class HeroTexts
{
    private static readonly Dictionary<EHero, string> NameKeys = Keys("Hero_Name/{0}");
    private static readonly Dictionary<EHero, string> DescriptionKeys = Keys("Hero_Description/{0}");
    private static readonly Dictionary<EHero, string> PassiveNameKeys = Keys("Buff_Name/{0}Passive");
    private static readonly Dictionary<EHero, string> PassiveDescriptionKeys = Keys("Buff_Description/{0}Passive");

    extension(LocalizeText)
    {
        /// <summary>The name of a hero.</summary>
        public static string GetLocalize(EHero hero) => LocalizeText.GetLocalize(NameKeys[hero]);
    }

    extension(EHero hero)
    {
        public string GetDescription() => LocalizeText.GetLocalize(DescriptionKeys[hero]);

        public string GetPassiveName() => LocalizeText.GetLocalize(PassiveNameKeys[hero]);

        public string GetPassiveDescription() => LocalizeText.GetLocalize(PassiveDescriptionKeys[hero]);
    }

    /// <summary>
    /// None gets keys too, as GetValues includes it. A number that is no member of EHero has no
    /// entry, and the lookups above throw for it.
    /// </summary>
    private static Dictionary<EHero, string> Keys(string pattern) => Enum.GetValues<EHero>().ToDictionary(hero => hero, hero => pattern.AddParams(hero));
}
