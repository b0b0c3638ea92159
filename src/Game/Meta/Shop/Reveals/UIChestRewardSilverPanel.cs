using Game.Data;

namespace Game.Meta;

/// <summary>A strip of all items stops on the one that was found.</summary>
public class UIChestRewardSilverPanel : UIChestRewardBasePanel
{
    protected override IEnumerable<RevealTarget> GetTargets()
    {
        List<Sprite> strip = RevealStrips.Equipment();
        return Rewards.Where(static loot => loot.Data is EquipmentData).Select(loot => new RevealTarget(loot, strip));
    }

    protected override ResourceData GetOtherSideData() => TotalOfFragments();
}
