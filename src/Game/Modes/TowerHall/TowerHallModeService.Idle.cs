using Game.Data;

namespace Game.Modes;

/// <summary>The output that buildings pile up in whole batches. Collecting forfeits a begun period and the time beyond the maximum.</summary>
public sealed partial class TowerHallModeService
{
    private float IdleFactor => 1 + player.GetStatValue(StatKey.IncreaseAllResourceIdle);

    /// <summary>The number of batches that can be collected. 0 while the building is not built or is being upgraded.</summary>
    public int BatchesDue(BuildingSave building, IdleResourceProperty output)
    {
        if (building.State != EBuildingState.Built || output is { Time: 0 } or { OutputKey: "" } || table.LevelOf(building).Find<MaxIdleTimeProperty>() is not { } limit)
            return 0;

        long elapsed = (long)(UtcClock.Now - building.GetLastTimeCollect(output.OutputKey)).TotalSeconds;
        return (int)(Math.Clamp(elapsed, 0, limit.MaxTime) / output.Time);
    }

    public bool HasIdleClaimable(EBuilding type)
    {
        BuildingSave building = map.GetBuilding(type);
        foreach (BuildingProperty property in table.LevelOf(building).Properties)
        {
            if (property is IdleResourceProperty output && BatchesDue(building, output) > 0)
                return true;
        }

        return false;
    }

    /// <summary>The outputs that are due, each with the loot of all its batches, before the player's bonus.</summary>
    public List<IdleResourceProperty> GetIdleResource(EBuilding type)
    {
        BuildingSave building = map.GetBuilding(type);
        return
        [
            .. from output in table.LevelOf(building).Properties.OfType<IdleResourceProperty>()
               let batches = BatchesDue(building, output)
               where batches > 0
               select output.Times(batches),
        ];
    }

    /// <summary>What a plain collection would pay now, before the steel cap.</summary>
    public List<LootParams> PreviewIdle(EBuilding type)
    {
        List<LootParams> loots = [.. GetIdleResource(type).Select(static output => output.IdleResource)];
        loots.ForEach(loot => loot.Multiply(IdleFactor));
        return LootHelper.Merge(loots);
    }

    /// <param name="isDoubled">True when an ad has been watched for it.</param>
    /// <returns>What was credited; null if nothing is due.</returns>
    public List<LootParams>? ClaimIdle(EBuilding type, bool isDoubled)
    {
        List<IdleResourceProperty> due = [.. GetIdleResource(type).Select(output => output.Times(isDoubled ? 2 : 1))];
        if (due.Count == 0)
            return null;

        foreach (IdleResourceProperty output in due)
        {
            map.GetBuilding(type).LastTimeCollect[output.OutputKey] = UtcClock.Now;
            if (output.IdleResource.Data is ResourceData { Resource: EResource.Gold } gold)
                Messenger.Broadcast(EventKey.Action_IdleResourceClaim, EResource.Gold, (long)gold.Value);
        }

        map.Save();
        return Rewards.Grant(due.Select(static output => output.IdleResource), IdleFactor);
    }
}
