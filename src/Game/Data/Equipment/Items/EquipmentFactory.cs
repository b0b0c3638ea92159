using Game.Core;

namespace Game.Data;

/// <summary>Creates items from table rows and save records, and computes their stats from level and rarity.</summary>
public sealed class EquipmentFactory(
    EquipmentTable equipmentTable, WeaponTable weapons, EquipmentRarityTable rarityTable, BlackSmithUpgradeTable blackSmithTable, ResourcesSave resourceSave)
{
    public static EquipmentFactory Instance => Host.Current.GetOrAdd<EquipmentFactory>();

    /// <summary>Creates the item of a record. Later changes of the item save the record, if the player owns it.</summary>
    public EquippableItem Create(EquipmentSave save)
    {
        EquipmentEntity row = equipmentTable.GetEntity(save.Id);
        EquippableItem item = new(row, save) { IsEquipped = save.IsEquipped };
        item.SetBaseStat(new StatAffix(row.StatKey, new StatModifier(row.StatMod, row.StatBase)));

        if (row.Type == EEquipment.MainWeapon && weapons.Get(row.Id) is { } weapon)
        {
            item.AddBaseAffix(new StatAffix(StatKey.FireRate, new StatModifier(EStatMod.Flat, weapon.FireRate)));
            item.AddBaseAffix(new StatAffix(StatKey.SpeedBullet, new StatModifier(EStatMod.Flat, weapon.BulletVelocity)));
        }

        foreach (ERarity rarity in Enum.GetValues<ERarity>())
            item.AddBaseAffix(rarity, LineOf(row, rarity));

        item.EnhanceEvent += () => item.EquipmentSave.Save();
        item.UpRarityEvent += () => item.EquipmentSave.Save();
        ApplyLevelItem(item, save.Level);
        return item;
    }

    /// <summary>Creates an item that is not in the inventory, for battles, trials and previews. It writes no save.</summary>
    public EquippableItem CreateEquipment(string id, int level, ERarity rarity) =>
        Create(new EquipmentSave { Id = id, Level = level, Rarity = rarity, IsSavable = false });

    /// <inheritdoc cref="CreateEquipment(string, int, ERarity)"/>
    public EquippableItem CreateEquipment(EquipmentData data) => CreateEquipment(data.IdString, data.Level, data.Rarity);

    /// <summary>A copy of the item that can be lent.</summary>
    public EquippableItem CloneShallow(EquippableItem item) => CreateEquipment(item.Id, item.ItemLevel, item.EquipmentRarity);

    /// <summary>Sets the main stat to its value at a level. The level in the record does not change.</summary>
    public void ApplyLevelItem(EquippableItem item, int level)
    {
        RarityEquipmentEntity rarity = rarityTable.GetLevel(item.EquipmentRarity);
        StatAffix main = item.BaseStatAffix!;
        bool isDamage = main.StatName == StatKey.Dmg;
        Replace(item.BaseEquipmentValue, isDamage ? rarity.DmgBase : rarity.HpBase);
        Replace(item.BaseStatGrown, isDamage ? rarity.DmgGrown : rarity.HpGrown);

        main.ChangeModifier(item.BaseEquipmentValue.Value + item.BaseStatGrown.Value * level);
        item.SetBaseStat(main);
        item.ApplySaveData(item.EquipmentSave);
    }

    public void ApplyRarityItem(EquippableItem item, ERarity rarity)
    {
        if (item.EquipmentSave.Rarity != rarity)
            item.EquipmentSave.SetRarity(rarity);
        ApplyLevelItem(item, item.ItemLevel);
    }

    /// <summary>Sets the stats to those at level 0.</summary>
    public void ReverseEquipment(EquippableItem item) => ApplyLevelItem(item, 0);

    /// <summary>Whether the item's rarity allows another level.</summary>
    public bool CanEnhance(EquippableItem item) => CanEnhance(item.EquipmentType, item.ItemLevel, item.EquipmentRarity);

    public bool CanEnhance(EquipmentData item) => CanEnhance(item.Type, item.Level, item.Rarity);

    /// <summary>Whether the wallet pays the next level.</summary>
    public EEnhanceResult CheckEnhance(EquippableItem item) => CheckEnhance(item.EquipmentType, item.ItemLevel);

    public EEnhanceResult CheckEnhance(EquipmentSave item) => CheckEnhance(equipmentTable.GetEntity(item.Id).Type, item.Level);

    public EEnhanceResult CheckEnhance(EquipmentData item) => CheckEnhance(item.Type, item.Level);

    /// <summary>All that is missing for the next level.</summary>
    public IReadOnlyList<EEnhanceResult> CheckEnhanceList(EquippableItem item) => CheckEnhance(item) switch
    {
        EEnhanceResult.NotEnoughCurrency when !resourceSave.HasResource(blackSmithTable.GetResourceUpgradeEntity(item.EquipmentType, item.ItemLevel + 1)!.MaterialCost) =>
            [EEnhanceResult.NotEnoughCurrency, EEnhanceResult.NotEnoughFragment],
        var first => [first],
    };

    /// <summary>Raises the item by a level. The caller has to take the price.</summary>
    public bool EnhanceItem(EquippableItem item, out EEnhanceResult result)
    {
        result = CanEnhance(item) ? CheckEnhance(item) : EEnhanceResult.MaxLevel;
        if (result != EEnhanceResult.Success)
            return false;

        item.Enhance();
        ApplyLevelItem(item, item.ItemLevel);
        return true;
    }

    public bool UpRarityItem(EquippableItem item)
    {
        if (item.EquipmentRarity == ERarity.Ultimate)
            return false;

        item.UpRarity();
        ApplyRarityItem(item, item.EquipmentRarity);
        Messenger.Broadcast(EventKey.UpRaritySuccess);
        return true;
    }

    private static void Replace(Stat stat, float bonus)
    {
        stat.ClearModifiers();
        stat.AddModifier(new StatModifier(EStatMod.Flat, bonus));
    }

    /// <summary>A line that cannot be read is left out; the table's check names it.</summary>
    private static BaseAffix LineOf(EquipmentEntity row, ERarity rarity)
    {
        if (row.LineOf(rarity) is not { } line)
            return NullAffix.Null;
        if (line.Type == ETypeAffix.Passive)
            return new PassiveAffix(line.Text);

        try
        {
            return new StatAffix(new AttributeStatModifier(line.Text, 1));
        }
        catch (FormatException error)
        {
            Logger.LogWarningOnce($"[Equipment] the {rarity} line of {row.Id} is left out: {error.Message}");
            return NullAffix.Null;
        }
    }

    private bool CanEnhance(EEquipment type, int level, ERarity rarity) =>
        level < rarityTable.GetLevel(rarity).MaxLevel && level < blackSmithTable.Get(type)?.Count;

    private EEnhanceResult CheckEnhance(EEquipment type, int level) => blackSmithTable.GetResourceUpgradeEntity(type, level + 1) switch
    {
        null => EEnhanceResult.MaxLevel,
        var price when !resourceSave.HasResource(EResource.Gold, price.EnhanceGold) => EEnhanceResult.NotEnoughCurrency,
        var price when !resourceSave.HasResource(price.FragmentType, price.ResourceCost) => EEnhanceResult.NotEnoughFragment,
        _ => EEnhanceResult.Success,
    };
}
