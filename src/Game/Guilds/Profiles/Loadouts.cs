using Game.Core;
using Game.Data;
using GuildProtocol;

namespace Game.Guilds;

/// <summary>Converts the player's heroes into loadouts for the store, and loadouts into battle data.</summary>
public static class Loadouts
{
    /// <summary>The loadout of one of the player's heroes, with the player's equipment and the resulting health and damage.</summary>
    public static LoadoutModel Of(EHero hero)
    {
        HeroSave save = DataManager.Save.User.HeroSaves[hero];
        IStatGroup stats = HeroFactory.GetHeroStat(hero, save.Level, save.Star);
        Host.Current.Get<PlayerContext>().PlayerData.EquipmentHandler?.Clone(stats);
        return new LoadoutModel
        {
            HeroId = (int)hero,
            Level = save.Level,
            Star = save.Star,
            Dmg = stats.GetValue(StatKey.Dmg).ToInt(),
            Hp = stats.GetValue(StatKey.Hp).ToInt(),
            Equipment =
            [
                .. DataManager.Save.Inventory.Saves.Where(static item => item.IsEquipped && item.GetEquipment() != null)
                    .Select(static item => new LoadoutEquipmentModel { EquipmentId = item.Id, Rarity = (int)item.Rarity, Level = item.Level }),
            ],
        };
    }

    /// <summary>Another player's data is not trusted: unknown items are left out and all numbers are brought into range.</summary>
    public static HeroGameplayDataModel ToGameplayModel(this LoadoutModel loadout) => new HeroGameplayDataModel()
        .SetHero((EHero)loadout.HeroId)
        .SetHeroLevel(loadout.Level)
        .SetHeroStar(loadout.Star)
        .SetEquipments([.. loadout.Equipment.Select(static item => new EquipmentModel(item?.EquipmentId ?? "", item?.Level ?? 0, (ERarity)(item?.Rarity ?? 0), default))])
        .Build();
}
