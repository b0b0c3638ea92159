using Game.Core;

namespace Game.Data;

public static class HeroTexts
{
    extension(LocalizeText)
    {
        /// <summary>The name of a hero in the player's language.</summary>
        public static string GetLocalize(EHero hero) => LocalizeText.GetLocalize($"Hero_Name/{hero}");
    }
}
