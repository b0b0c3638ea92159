namespace Game.Data;

/// <summary>All equipment that the player owns, in the order of acquiring. Items without a row belong to another version: they are kept and not shown.</summary>
public sealed class InventorySave() : BaseDatasave("Inventory")
{
    /// <summary>Raised when a record was added or is about to be removed; null if there is no record of that id.</summary>
    public event Action<EquipmentSave?>? OnChangeItem;

    /// <summary>Ids are never used again.</summary>
    public int LastIdSave { get; set; }

    /// <summary>A new player starts with the rifle equipped.</summary>
    public List<EquipmentSave> Saves { get; set; } = [new EquipmentSave { Id = EquipmentTable.StarterGun, IsEquipped = true }];

    public void Add(EquipmentSave item)
    {
        item.IdSave = ++LastIdSave;
        Saves.Add(item);
        Save();
        OnChangeItem?.Invoke(item);
    }

    public EquipmentSave AddEquipment(string id, ERarity rarity, int level)
    {
        EquipmentSave item = new() { Id = id, Rarity = rarity, Level = level };
        Add(item);
        return item;
    }

    public EquipmentSave? FindSave(int idSave) => Saves.Find(item => item.IdSave == idSave);

    public void RemoveItem(int idSave)
    {
        OnChangeItem?.Invoke(FindSave(idSave));
        Saves.RemoveAll(item => item.IdSave == idSave);
        Save();
    }

    /// <summary>Clears the workbench.</summary>
    public void RemoveAllFromMergeRarity()
    {
        foreach (EquipmentSave item in Saves)
            item.IsSourceCrafting = item.IsMaterialCrafting = false;
    }

    /// <summary>Whether the player has an item of that slot and at least that rarity that is worn, or one that is not.</summary>
    public bool HasEquipment(ERarity rarity, EEquipment type, bool isEquip) =>
        Saves.Exists(item => item.Rarity >= rarity && item.IsEquipped == isEquip && item.GetEquipment()?.Type == type);

    public bool HasEquipment(int number)
    {
        foreach (EquipmentSave item in Saves)
        {
            if (item.GetEquipment()?.IdNum == number)
                return true;
        }

        return false;
    }

    public bool IsEquipped(int number) => Saves.Exists(item => item.IsEquipped && item.GetEquipment()?.IdNum == number);

    /// <summary>Called before items are built from the records.</summary>
    protected internal override void Complete()
    {
        // A file may lack the last number, and two items of one number would be sold together.
        LastIdSave = Math.Max(LastIdSave, Saves.Select(static item => item.IdSave).DefaultIfEmpty().Max());
        foreach (EquipmentSave item in Saves)
            item.Level = Math.Clamp(item.Level, 0, HeroSave.MostSteps);
        WearGun();
    }

    /// <summary>A player whose gun is lost or unknown to this version wears the best of the others, or gets the first one again.</summary>
    private void WearGun()
    {
        EquipmentSave[] guns = [.. Saves.Where(static item => item.GetEquipment()?.Type == EEquipment.MainWeapon)];
        if (Array.Exists(guns, static gun => gun.IsEquipped) || !DataManager.Base.Equipment.Has(EquipmentTable.StarterGun))
            return;

        if (guns.Length == 0)
            Saves.Add(new EquipmentSave { Id = EquipmentTable.StarterGun, IdSave = ++LastIdSave, IsEquipped = true });
        else
            guns.MaxBy(static gun => (gun.Rarity, gun.Level))!.IsEquipped = true;
    }
}
