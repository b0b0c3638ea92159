using Game.Core;

namespace Game.Data;

/// <summary>One or several items of a rarity. The item can be random: -1 in place of its number, or of its kind too.</summary>
public sealed class EquipmentData : LootData
{
    private const string AnyItem = "-1";
    private const int Any = -1;

    public EquipmentData()
    {
    }

    /// <summary>The item with that text id, which the table must hold.</summary>
    public EquipmentData(string id, ERarity rarity, int level)
    {
        (Rarity, Level) = (rarity, level);
        SetItem(DataManager.Base.Equipment.Require(id));
    }

    /// <summary>The item with that number, or any item for -1.</summary>
    public EquipmentData(int id, ERarity rarity, int level)
    {
        (Rarity, Level) = (rarity, level);
        if (id == Any)
            SetAny(isAnyKind: true);
        else
            SetItem(Find(id, DataManager.Base.Equipment));
    }

    internal EquipmentData(LootFields fields)
    {
        Rarity = fields.Member<ERarity>(1);
        if (int.TryParse(fields.Text(2), out int id))
            ReadNumber(id, fields);
        else
            ReadKind(fields);
    }

    /// <summary>How many of them.</summary>
    public int Value { get; set; } = 1;

    /// <summary>The row of the item; null until a random item has been drawn.</summary>
    public EquipmentEntity? EquipmentEntity { get; private set; }

    public ERarity Rarity { get; private set; }

    public int Id { get; private set; }

    public string IdString { get; private set; } = "";

    public int Level { get; private set; }

    public EEquipment Type { get; private set; }

    public bool IsRandom { get; private set; }

    public bool IsRandomType { get; private set; }

    public override double ValueLoot => Value;

    /// <summary>Absorbs the same item, for lists that count items together; an ordinary merge keeps each apart.</summary>
    public override bool Add(ILootData other)
    {
        if (other is not EquipmentData same || Identity != same.Identity)
            return false;

        Value += same.Value;
        return true;
    }

    public override void Loot() => DataManager.Save.Inventory.Add(CreateSave());

    public EquipmentSave CreateSave() => new() { Id = IdString, Level = Level, Rarity = Rarity };

    public override List<LootParams> GetAllData()
    {
        List<LootParams> items = [];
        for (int i = 0; i < Value; i++)
        {
            var item = (EquipmentData)CloneData();
            item.Value = 1;
            if (item.Choose())
                items.Add(new LootParams(ELootType.Equipment, item));
        }

        return items;
    }

    public override ILootData CloneData() => (EquipmentData)MemberwiseClone();

    public override string GetParams() => $"Equipment;{Rarity};{Id};{Level}";

    public override string ToText() => LocalizeText.GetLocalize($"Use for/use_{Rarity}{Type}");

    public override string ToString() => $"{IdString} {Rarity}";

    private (EEquipment, int, ERarity, bool, int, bool) Identity => (Type, Level, Rarity, IsRandom, Id, IsRandomType);

    private static EquipmentEntity Find(int id, EquipmentTable table) =>
        table.GetEntity(id) ?? throw new FormatException($"no equipment has the number {id}");

    private void SetItem(EquipmentEntity row) => (EquipmentEntity, Id, IdString, Type) = (row, row.IdNum, row.Id, row.Type);

    private void SetAny(bool isAnyKind) => (Id, IdString, IsRandom, IsRandomType) = (Any, AnyItem, true, isAnyKind);

    /// <summary>"Equipment;Epic;2004", or "Equipment;Epic;-1;-1;3" for three items of any kind.</summary>
    private void ReadNumber(int id, LootFields fields)
    {
        if (id == Any)
            SetAny(isAnyKind: true);
        else
            SetItem(Find(id, fields.Reader.Equipment));

        if (fields.Has(4) && fields.Text(3) is AnyItem)
            Value = (int)fields.Integer(4);
    }

    /// <summary>"Equipment;Rare;Drone;2004", or "Equipment;Rare;Drone;-1;2" for two drones of any sort.</summary>
    private void ReadKind(LootFields fields)
    {
        Type = fields.Member<EEquipment>(2);
        int id = fields.Has(3) ? fields.IntegerOrZero(3) : Any;
        if (id == Any)
            SetAny(isAnyKind: false);
        else
            SetItem(Find(id, fields.Reader.Equipment));

        if (fields.Has(4))
            Value = fields.IntegerOrZero(4);
    }

    /// <summary>Draws what is still random; false when there is no such item.</summary>
    private bool Choose()
    {
        if (Id != Any)
            return true;

        IReadOnlyList<EquipmentEntity> all = DataManager.Base.Equipment.Rows;
        if (IsRandomType && all.Count > 0)
            Type = Dice.Pick<EEquipment>([.. all.Select(row => row.Type).Distinct()]);

        List<EquipmentEntity> items = [.. all.Where(row => row.Type == Type)];
        if (items.Count == 0)
        {
            Logger.LogWarning($"No {Type} can be given: the equipment table has none");
            return false;
        }

        SetItem(Dice.Pick(items));
        return true;
    }
}
