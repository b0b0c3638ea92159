using System.Text.Json.Serialization;

namespace Game.Data;

/// <summary>One item that the player owns.</summary>
public sealed class EquipmentSave
{
    public int IdSave { get; set; }

    /// <summary>The item's row in the equipment table.</summary>
    public string Id { get; set; } = "";

    public int Level { get; set; }

    [Subject]
    public ERarity Rarity { get; set; }

    [JsonPropertyName("IsEquiped")]
    public bool IsEquipped { get; set; }

    /// <summary>Lies on the workbench as the item that is raised.</summary>
    [JsonIgnore]
    public bool IsSourceCrafting { get; set; }

    /// <summary>Lies on the workbench as material.</summary>
    [JsonIgnore]
    public bool IsMaterialCrafting { get; set; }

    /// <summary>False for copies that are only shown: changing them writes no save.</summary>
    [JsonIgnore]
    public bool IsSavable { get; set; } = true;

    public EquipmentEntity? GetEquipment() => DataManager.Base.Equipment.Get(Id);

    public void Save()
    {
        if (IsSavable)
            DataManager.Save.Inventory.Save();
    }

    public void LevelUp(bool save = true) => Change(save, () => Level++);

    public void SetRarity(ERarity rarity, bool save = true) => Change(save, () => Rarity = rarity);

    public void Equip(bool save = true) => Change(save, () => IsEquipped = true);

    public void UnEquip(bool save = true) => Change(save, () => IsEquipped = false);

    /// <summary>Back to level 0.</summary>
    public void Revert() => Change(save: true, () => Level = 0);

    public void RarityUp() => Change(save: true, () => Rarity++);

    public bool IsReadyMerge(EquipmentSave other) => other.Id == Id && other.Rarity == Rarity;

    /// <summary>The same item, not worn.</summary>
    public EquipmentSave Clone() => new() { Id = Id, Level = Level, Rarity = Rarity, IdSave = IdSave };

    private void Change(bool save, Action change)
    {
        change();
        if (save)
            Save();
    }
}
