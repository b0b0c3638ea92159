using Game.Core;

namespace Game.Data;

/// <summary>Boxes of one kind and rarity; the player opens each and takes one of its items.</summary>
public sealed class EquipmentBoxData : LootData
{
    internal EquipmentBoxData(LootFields fields)
    {
        Rarity = fields.Member<ERarity>(1);
        BoxType = fields.Member<EEquipmentBoxType>(2);
        if (fields.Has(3))
            Value = fields.IntegerOrZero(3);
    }

    public ERarity Rarity { get; }

    public EEquipmentBoxType BoxType { get; }

    public int Value { get; private set; } = 1;

    /// <summary>Boxes come after everything else, since the player has to open them.</summary>
    public override int PriorityLoot => 100;

    public override double ValueLoot => Value;

    public override bool CanMergeData => true;

    public override bool Add(ILootData other)
    {
        if (other is not EquipmentBoxData same || same.BoxType != BoxType || same.Rarity != Rarity)
            return false;

        Value += same.Value;
        return true;
    }

    /// <summary>The boxes wait in the save until the player has opened them.</summary>
    public override void Loot() => DataManager.Save.Get<WaitingBoxesSave>().Add(this);

    public override List<LootParams> GetAllData() => [new LootParams(ELootType.EquipmentBox, CloneData())];

    public override ILootData CloneData() => (EquipmentBoxData)MemberwiseClone();

    public override string GetParams() => $"EquipmentBox;{Rarity};{BoxType};{Value}";

    public override string ToText() =>
        LocalizeText.GetLocalize("Resource/EquipmentBox") + (Value >= 1 ? $" x {Value.TruncateValue()}" : "");
}
