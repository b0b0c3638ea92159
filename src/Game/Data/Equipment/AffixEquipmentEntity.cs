namespace Game.Data;

/// <summary>An affix of the catalogue, with the items that may carry it.</summary>
public sealed class AffixEquipmentEntity
{
    public string Id { get; init; } = "";
    public ERarity Rarity { get; init; }

    [RefersTo<EquipmentTable>]
    public List<string> Equipment { get; init; } = [];

    [Column("Params")]
    public AttributeStatModifier? Attribute
    {
        get => field?.Clone();
        init;
    }

    public string TypeAffix { get; init; } = "";

    public string DescriptionKey => $"{TypeAffix}_{Attribute?.StatKey}_{Attribute?.Modifier.Type}";
}
