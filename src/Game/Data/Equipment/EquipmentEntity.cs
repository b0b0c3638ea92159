namespace Game.Data;

/// <summary>One kind of item: its slot, its main stat, and the line that each rarity adds.</summary>
public sealed class EquipmentEntity
{
    /// <summary>The id in saves, texts and pictures.</summary>
    [Needs(ContentKind.Text, "Equipment_Name/{0}")]
    [Needs(ContentKind.Text, "Equipment_Description/{0}")]
    [Needs(ContentKind.Sprite, "Equipment/{0}")]
    public string Id { get; init; } = "";

    /// <summary>The id in rewards and offers; -1 is reserved for "any item".</summary>
    public int IdNum { get; init; }

    public EEquipment Type { get; init; }

    [Column("StatName")]
    public StatKey StatKey { get; init; }

    public EStatMod StatMod { get; init; }
    public float StatBase { get; init; }

    /// <summary>Added for each level.</summary>
    public float StatGrown { get; init; }

    public ETypeAffix? CommonType { get; init; }
    public string Common { get; init; } = "";
    public ETypeAffix? UnCommonType { get; init; }
    public string UnCommon { get; init; } = "";
    public ETypeAffix? RareType { get; init; }
    public string Rare { get; init; } = "";
    public ETypeAffix? EpicType { get; init; }
    public string Epic { get; init; } = "";
    public ETypeAffix? LegendaryType { get; init; }
    public string Legendary { get; init; } = "";
    public ETypeAffix? UltimateType { get; init; }
    public string Ultimate { get; init; } = "";

    /// <summary>The template of its passive; empty for none.</summary>
    [Needs(ContentKind.Template, "Equipment/{0}")]
    public string Passive { get; init; } = "";

    public EResource FragmentType { get; init; }

    /// <summary>Names the text that describes the main stat.</summary>
    public string DescriptionKey => $"Base_{StatKey}_{StatMod}";

    /// <summary>The line that an item gains at that rarity, if it gains one.</summary>
    public EquipmentLine? LineOf(ERarity rarity) => rarity switch
    {
        ERarity.Common => EquipmentLine.Of(CommonType, Common),
        ERarity.UnCommon => EquipmentLine.Of(UnCommonType, UnCommon),
        ERarity.Rare => EquipmentLine.Of(RareType, Rare),
        ERarity.Epic => EquipmentLine.Of(EpicType, Epic),
        ERarity.Legendary => EquipmentLine.Of(LegendaryType, Legendary),
        ERarity.Ultimate => EquipmentLine.Of(UltimateType, Ultimate),
        _ => null,
    };
}
