namespace Game.Data;

/// <summary>Something asked of the player rather than given: a level, gold or gems.</summary>
public sealed class RequireData : LootData
{
    /// <summary>Three fields, of which the first does not count: "Require;Level;5".</summary>
    public RequireData(string text)
        : this(new LootFields(text, LootReader.Current))
    {
    }

    internal RequireData(LootFields fields) => (Require, Value) = (fields.Member<ERequire>(1), fields.IntegerOrZero(2));

    public ERequire Require { get; }

    public int Value { get; }

    public override double ValueLoot => Value;

    public override List<LootParams> GetAllData() => [new LootParams(ELootType.Require, this)];

    public override ILootData CloneData() => this;
}
