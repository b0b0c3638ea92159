/*
 * Collects the sprites that fly past in a reveal's strips, one list for each kind of loot. Entries
 * without a sprite are dropped, so a list can be shorter than its source or even empty.
 */
using Game.Core;
using Game.Data;
using Game.UI;

namespace Game.Meta;

/// <summary>The pictures of which strips are made.</summary>
internal static class RevealStrips
{
    /// <summary>
    /// Rows with a negative IdNum are left out.
    /// </summary>
    public static List<Sprite> Equipment() =>
        [.. DataManager.Base.Equipment.Rows.Where(static item => item.IdNum >= 0).Select(static item => ResourcesLoader.GetSprite(AtlasName.Equipment, item.Id)).OfType<Sprite>()];

    public static List<Sprite> LootEquipmentFragment() => GetSpritesResourceFrom(EResource.MainWpFragment, EResource.BootFragment);

    public static List<Sprite> LootHeroStoneFragment() => GetSpritesResourceFrom(EResource.BaseStone, EResource.LightStone);

    /// <summary>The fragments of all heroes, and the portraits of those among the loot.</summary>
    public static List<Sprite> HeroFragments(IEnumerable<LootParams> loot) =>
    [
        .. GetSpritesResourceFrom(EResource.NormalHero, EResource.EvilHero),
        .. loot.Where(static one => one.Data is HeroData).Select(static one => LootLook.Of(one.Data).Picture).OfType<Sprite>(),
    ];

    /// <summary>
    /// Walks the numeric enum values with both ends included: values 10 to 13 would give four ids.
    /// Renumbering EResource therefore changes which pictures appear.
    /// </summary>
    private static List<Sprite> GetSpritesResourceFrom(EResource first, EResource last) =>
        [.. Enumerable.Range((int)first, last - first + 1).Select(static id => ResourcesLoader.GetSprite(AtlasName.Resources, (EResource)id)).OfType<Sprite>()];
}
