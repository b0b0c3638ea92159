/*
 * Collects a hero, its level, its star and its items through chained setters, then Build turns
 * them into a valid loadout. The setters store values unchecked, so Build has to come last. It
 * clamps to the limits in the data tables and fills the lookup by slot that GetEquipment reads.
 * Own takes the same path with the player's save.
 */
namespace Game.Data;

/// <summary>
/// The hero of a battle with all equipment: the player's own, or one that a guild member lends. <see cref="Build"/> repairs
/// invalid data from outside.
/// </summary>
public sealed class HeroGameplayDataModel
{
    /// <summary>
    /// Filled by Build alone; until then GetEquipment returns null for each slot, whatever
    /// Equipments holds.
    /// </summary>
    private readonly Dictionary<EEquipment, EquipmentModel> equipmentModels = [];

    public EHero Hero { get; private set; }

    public int HeroLevel { get; private set; }

    public int HeroStar { get; private set; }

    public List<EquipmentModel> Equipments { get; private set; } = [];

    /// <summary>The player's hero with the equipment that is worn.</summary>
    public static HeroGameplayDataModel Own()
    {
        UserSave user = DataManager.Save.User;
        HeroSave hero = user.GetHeroCurrent();
        return new HeroGameplayDataModel()
            .SetHero(user.HeroCurrent)
            .SetHeroLevel(hero.Level)
            .SetHeroStar(hero.Star)
            .SetEquipments([.. GetEquipmentsModel().OrderBy(item => item.Type)])
            .Build();
    }

    public HeroGameplayDataModel SetHero(EHero hero)
    {
        Hero = hero;
        return this;
    }

    public HeroGameplayDataModel SetHeroLevel(int heroLevel)
    {
        HeroLevel = heroLevel;
        return this;
    }

    public HeroGameplayDataModel SetHeroStar(int heroStar)
    {
        HeroStar = heroStar;
        return this;
    }

    /// <summary>
    /// Keeps the given list itself, so a later AddEquipment also changes the caller's list.
    /// </summary>
    public HeroGameplayDataModel SetEquipments(List<EquipmentModel> equipments)
    {
        Equipments = equipments;
        return this;
    }

    public HeroGameplayDataModel AddEquipment(EquipmentModel equipment)
    {
        Equipments.Add(equipment);
        return this;
    }

    /// <summary>
    /// Removes unknown items, clamps numbers, keeps the first item of each slot, and adds the starter gun if there is no gun.
    /// </summary>
    public HeroGameplayDataModel Build()
    {
        // The hero is settled first, because the limits for level and star come from its row.
        if (!DataManager.Base.Hero.Has(Hero))
            Hero = EHero.NormalHero;
        HeroEntity hero = DataManager.Base.Hero.GetHero(Hero);
        HeroLevel = Math.Clamp(HeroLevel, 0, hero.LevelUpgrades.Count);
        HeroStar = Math.Clamp(HeroStar, 0, hero.StarUpgrades.Count);

        equipmentModels.Clear();
        // TryAdd keeps the first item of a slot: of two guns in the list, the second is dropped.
        // The slot comes from the table row, not from the Type that the model claims.
        foreach (EquipmentModel item in Equipments)
            if (DataManager.Base.Equipment.Get(item.Id) is { } row)
                equipmentModels.TryAdd(row.Type, Bounded(item, row));

        if (!equipmentModels.ContainsKey(EEquipment.MainWeapon))
            equipmentModels.Add(EEquipment.MainWeapon, new EquipmentModel(EquipmentTable.StarterGun, 0, ERarity.Common, EEquipment.MainWeapon));

        // Replaces the list with the repaired items, so that Equipments and the lookup by slot
        // agree.
        Equipments = [.. equipmentModels.Values];
        return this;
    }

    public EquipmentModel? GetEquipment(EEquipment type) => equipmentModels.GetValueOrDefault(type);

    /// <summary>
    /// A worn record whose item has no row is left out here.
    /// </summary>
    private static IEnumerable<EquipmentModel> GetEquipmentsModel() =>
        from save in DataManager.Save.Inventory.Saves
        where save.IsEquipped
        let row = save.GetEquipment()
        where row != null
        select new EquipmentModel(save.Id, save.Level, save.Rarity, row.Type);

    /// <summary>
    /// Rarity is clamped before level, because the level cap depends on it. With a cap of 20, level
    /// 35 becomes 20 and level -3 becomes 0.
    /// </summary>
    private static EquipmentModel Bounded(EquipmentModel item, EquipmentEntity row)
    {
        ERarity rarity = (ERarity)Math.Clamp((int)item.Rarity, (int)ERarity.Common, (int)ERarity.Ultimate);
        int last = DataManager.Base.EquipmentRarity.GetLevel(rarity).MaxLevel;
        return new EquipmentModel(row.Id, Math.Clamp(item.Level, 0, last), rarity, row.Type);
    }
}
