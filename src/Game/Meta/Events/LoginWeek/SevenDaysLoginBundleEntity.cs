using Game.Data;

namespace Game.Meta;

/// <summary>One bundle of the login week's shop.</summary>
public sealed class SevenDaysLoginBundleEntity
{
    /// <summary>Its place in the pack, from 0.</summary>
    public int Id { get; init; }

    [Column("Reward")]
    public List<LootParams> Rewards { get; init; } = [];

    public string ProductId { get; init; } = "";

    /// <summary>The pack, which is one tab of the screen.</summary>
    [Needs(ContentKind.Text, "SevenDaysLogin/Pack_{0}")]
    public int EventId { get; init; }

    /// <summary>The slot that the pack serves; only that of its first bundle counts.</summary>
    public EEquipment Tag { get; init; }
}
