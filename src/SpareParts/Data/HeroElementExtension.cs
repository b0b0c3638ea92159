using Game.Core;

namespace Game.Data;

public static class HeroElementExtension
{
    /// <summary>All heroes of an element, in the order of their table.</summary>
    public static List<HeroEntity> TryGetHeroes(this EHeroElement element) =>
        [.. DataManager.Base.Hero.Rows.Where(hero => hero.Element == element)];
}
