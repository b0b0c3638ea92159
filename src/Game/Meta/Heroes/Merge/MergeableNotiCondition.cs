using Game.Core;

namespace Game.Meta;

/// <summary>Holds when the player has three equal items below the highest rarity.</summary>
public sealed class MergeableNotiCondition : NotifyCondition
{
    private readonly MergeService merge = Host.Current.Get<MergeService>();

    public override bool Validate() => merge.HasAnyMerge();
}
