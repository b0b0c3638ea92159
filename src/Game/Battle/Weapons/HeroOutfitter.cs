using Game.Data;

namespace Game.Battle;

/// <summary>Prepares a hero for a battle: stats, equipment, the held gun and the passives of all items.</summary>
public static class HeroOutfitter
{
    /// <returns>The equipped items. They are copies, so changes in the battle do not reach the player's own items.</returns>
    public static IEquipmentHandler Prepare(Character hero, HeroGameplayDataModel model)
    {
        IStatGroup stats = HeroFactory.GetHeroStat(model.Hero, model.HeroLevel, model.HeroStar);
        EquipmentHandler worn = new(stats);
        foreach (EquipmentModel item in model.Equipments)
            worn.Equip(EquipmentFactory.Instance.CreateEquipment(item.Id, item.Level, item.Rarity));

        EquippableItem? gun = worn.GetEquipment(EEquipment.MainWeapon);
        hero.PassiveEngine.RemovePassives();
        hero.WeaponHandler?.ClearPool();
        hero.WeaponHandler?.LoadWeapon(Guns.Get(gun?.Id ?? ""), gun);
        hero.SetUp(stats);
        (hero as PlayerController)?.Outfit = new HeroOutfit(model, worn);
        worn.EquipPassive(hero);
        return worn;
    }

    /// <summary>Gives a shadow the stats of a hero without cards, and a copy of the gun with its passives.</summary>
    public static void PrepareShadow(Character shadow, HeroOutfit outfit)
    {
        IStatGroup stats = HeroFactory.GetHeroStat(outfit.Model.Hero, outfit.Model.HeroLevel, outfit.Model.HeroStar);
        IEquipmentHandler worn = outfit.Worn.Clone(stats);
        EquippableItem? gun = worn.GetEquipment(EEquipment.MainWeapon);

        shadow.WeaponHandler!.LoadWeapon(Guns.Get(gun?.Id ?? ""), gun);
        shadow.SetUp(stats);
        worn.EquipPassive(shadow, EEquipment.MainWeapon);
    }

    /// <summary>Replaces the gun by a borrowed one of the same level and rarity, with its stats, shots and passives.</summary>
    public static void ChangeGun(Character hero, IEquipmentHandler worn, string gunId)
    {
        // What can fail comes first, while the hero still holds the old gun.
        EquippableItem old = worn.GetEquipment(EEquipment.MainWeapon) ?? throw new InvalidOperationException("The hero has no gun.");
        EquippableItem gun = EquipmentFactory.Instance.CreateEquipment(gunId, old.ItemLevel, old.EquipmentRarity);
        GunBase weapon = Guns.Get(gunId);

        hero.WeaponHandler!.ChangeWeapon(weapon, gun);
        worn.EquipClone(gun);
        hero.ChangeGunSetUp(hero.Stats);
        foreach (BaseEquipmentPassive passive in hero.PassiveEngine.Passives.OfType<BaseEquipmentPassive>().Where(passive => passive.ItemEquipment == old).ToArray())
            hero.PassiveEngine.RemovePassive(passive);
        worn.EquipPassive(hero, EEquipment.MainWeapon);
    }
}
