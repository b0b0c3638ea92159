namespace Game.Data;

/// <summary>One reward or cost. Tables and saves write it as text, such as "Resource;Gem;50".</summary>
public class LootParams
{
    /// <summary>An empty reward, which can be neither shown nor credited.</summary>
    public LootParams()
    {
    }

    public LootParams(ELootType type, ILootData data)
    {
        Type = type;
        Data = data;
    }

    /// <exception cref="FormatException">A field is missing or no number.</exception>
    public LootParams(string? text)
        : this(text, LootReader.Current)
    {
    }

    internal LootParams(string? text, LootReader reader)
    {
        if (string.IsNullOrEmpty(text))
            return;

        LootFields fields = new(text, reader);
        DataRaw = text;
        Type = fields.Member<ELootType>(0);
        Data = InitData(fields);
        if (Data is ResourceData resource)
            Type = resource.LootType;
        if (Data == null)
            reader.Report($"\"{text}\" pays nothing: {Type} cannot be written by name");
    }

    public ELootType Type { get; private set; }

    /// <summary>The fields after the first, when it was read from text.</summary>
    public IReadOnlyList<string>? Params => DataRaw?.Split(';')[1..];

    /// <summary>The text as it was read. Reading it again rolls a random amount again.</summary>
    public string? DataRaw { get; }

    public virtual ILootData? Data { get; set; }

    public static LootParams Of(EResource resource, double amount) => Of(new ResourceData(resource, amount));

    public static LootParams Of(ResourceData data) => new(data.LootType, data);

    public LootParams Clone() => Data == null ? new LootParams { Type = Type } : new LootParams(Type, Data.CloneData());

    public void Multiply(float factor) => Data?.Multiply(factor);

    public override string ToString() => Data?.ToString() ?? "";

    private ILootData? InitData(LootFields fields) => Type switch
    {
        ELootType.Null => NullData.Null,
        ELootType.Resource => new ResourceData(fields),
        ELootType.Equipment => new EquipmentData(fields),
        ELootType.BuffCard => new BuffCardRewardData(),
        ELootType.Hero => new HeroData(fields),
        ELootType.Exp => new ExpData(fields),
        ELootType.Require => new RequireData(fields),
        ELootType.EquipmentBox => new EquipmentBoxData(fields),
        _ => null,
    };
}
