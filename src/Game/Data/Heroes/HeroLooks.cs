using Game.Core;
using Game.Visuals;

namespace Game.Data;

/// <summary>Which figure and which colours show a hero.</summary>
public static class HeroLooks
{
    private static readonly Shades Dark = new(Color.Hex("F0DCFF"), Color.Hex("A970F0"), Color.Hex("5A35A8"));
    private static readonly Shades Iron = new(Color.Hex("FFE6DC"), Color.Hex("FF6F61"), Color.Hex("A8344A"));

    extension(EHero hero)
    {
        /// <summary>The name in <see cref="Figures"/> of the hero in a skin, or in the hero's own look for null.</summary>
        public string GetFigureName(HeroSkinEntity? skin) => skin?.FigureName ?? Enum.GetName(hero)!;

        /// <summary>The skin that the player has put on the hero, or null.</summary>
        public HeroSkinEntity? GetWornSkin() => DataManager.Save.User.GetHero(hero)?.GetSkinCurrent();

        /// <summary>The portrait of the hero in the worn skin.</summary>
        public Sprite? GetPortrait() =>
            hero.GetWornSkin() is { } skin ? ResourcesLoader.GetSprite(AtlasName.Skin, skin.SkinId) : ResourcesLoader.GetSprite(AtlasName.Hero, hero);

        /// <summary>The colours of the hero's element.</summary>
        public Shades GetShades() => DataManager.Base.Hero.Get(hero)?.Element switch
        {
            EHeroElement.Poison => ElementShades.Poison,
            EHeroElement.Frozen => ElementShades.Frost,
            EHeroElement.Dark => Dark,
            EHeroElement.Light => ElementShades.Physical,
            EHeroElement.Weapon => Iron,
            _ => ElementShades.Fire,
        };
    }
}
