using Game.Data;

namespace Game.Modes;

/// <summary>The settled result of a raid. Its loot is credited when it is created.</summary>
public sealed class RaidOutcome
{
    private const double ExtraShare = 0.5;

    private bool isExtraClaimed;

    public RaidOutcome(OpponentData opponent, IReadOnlyList<LootParams> stolen)
    {
        OpponentName = opponent.Name;
        Stars = opponent.BuildingDestroy.Count;
        Share = (float)Stars / opponent.MapSave.Buildings.Count;
        ItemRewards = Rewards.Grant(stolen);
        SteelLost = SteelIn(stolen) - SteelIn(ItemRewards);
    }

    public string OpponentName { get; }

    /// <summary>The number of destroyed buildings.</summary>
    public int Stars { get; }

    public float Share { get; }

    /// <summary>What was credited.</summary>
    public List<LootParams> ItemRewards { get; private set; }

    /// <summary>The stolen steel that did not fit into the store.</summary>
    public double SteelLost { get; }

    public bool CanClaimExtraSteel => !isExtraClaimed && HasSteel() && DataManager.Save.Resources.RoomFor(EResource.Steel) > 0;

    public static double SteelIn(IEnumerable<LootParams> loots) =>
        loots.Sum(static loot => loot.Data is ResourceData { Resource: EResource.Steel } steel ? steel.Value : 0);

    /// <summary>Credits half the steel again, once; to be called when the ad has been watched.</summary>
    public void ClaimExtraSteel()
    {
        if (!CanClaimExtraSteel)
            return;

        isExtraClaimed = true;
        ItemRewards = LootHelper.Merge([.. ItemRewards, .. Rewards.Grant(LootParams.Of(EResource.Steel, SteelIn(ItemRewards) * ExtraShare))]);
    }

    private bool HasSteel() => ItemRewards.Exists(static loot => loot.Data is ResourceData { Resource: EResource.Steel });
}
