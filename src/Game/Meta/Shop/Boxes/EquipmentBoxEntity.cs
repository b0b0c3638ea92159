using Game.Data;

namespace Game.Meta;

/// <summary>What a box of one kind and rarity lets the player choose from.</summary>
public sealed class EquipmentBoxEntity
{
    /// <summary>In <see cref="EquipmentIds"/>: a piece that is drawn from all items.</summary>
    public const int AnyItem = -1;

    public int Id { get; init; }

    public ERarity Rarity { get; init; }

    [Column("Type")]
    public EEquipmentBoxType BoxType { get; init; }

    [Column("Ids")]
    [Within(-1)]
    public List<int> EquipmentIds { get; init; } = [];

    public bool IsRandom => BoxType == EEquipmentBoxType.Random;

    /// <summary>The slot of its pieces; a random box has none.</summary>
    public EEquipment? Equipment => IsRandom ? null : EnumText.Parse<EEquipment>(BoxType.ToString());

    /// <summary>The text key of its name.</summary>
    public string NameKey => $"EquipmentBox/{BoxType}_{Rarity}";

    public string DescriptionKey => $"EquipmentBox/Description_{BoxType}_{Rarity}";
}
