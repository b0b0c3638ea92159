using Game.Data;

namespace Game.Meta;

/// <summary>One pack of the login week's shop; its first bundle says which.</summary>
public sealed class SevenDaysLoginBundleEventEntity
{
    public int EventId => RewardBundles[0].EventId;

    /// <summary>The slot that the pack serves.</summary>
    public EEquipment Tag => RewardBundles[0].Tag;

    public List<SevenDaysLoginBundleEntity> RewardBundles { get; } = [];
}
