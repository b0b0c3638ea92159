using Game.Core;
using Game.Data;

namespace Game.Modes;

/// <summary>How long output piles up before the building stops producing.</summary>
/// <param name="Origin">In seconds, without the player's bonus.</param>
public sealed record MaxIdleTimeProperty(int Origin) : BuildingProperty(EBuildingProperty.MaxIdleTime_Key)
{
    /// <summary>In whole seconds, with the bonus that the player has now. The table is shared, so the bonus is never stored in it.</summary>
    public long MaxTime => (long)(Origin * Math.Max(1 + (decimal)Host.Current.Get<PlayerContext>().GetStatValue(StatKey.ResourceIdleTime), 0));

    public override string GetDescription() => TimeSpan.FromSeconds(MaxTime).ConvertTimeToString(isLowerCase: true);
}
