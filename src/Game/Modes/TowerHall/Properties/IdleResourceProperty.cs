using Game.Core;
using Game.Data;

namespace Game.Modes;

/// <summary>The building yields one batch of loot in each period.</summary>
/// <param name="Time">The period in seconds.</param>
public sealed record IdleResourceProperty(int Time, LootParams IdleResource) : BuildingProperty(EBuildingProperty.Idle_Key)
{
    /// <summary>The key under which the save keeps the time of the last collection; empty for loot that is never produced.</summary>
    public string OutputKey { get; } = IdleResource.Data switch
    {
        ResourceData resource => resource.Resource.ToString(),
        EquipmentData equipment => equipment.IdString,
        _ => "",
    };

    public override string KeyPrefab => $"{Key}_{IdleResource.Type}";

    public override string Name => (IdleResource.Data as ResourceData)?.Resource.GetLocalize() ?? "";

    public override string GetDescription() => TimeSpan.FromSeconds(Time).InSentence();

    /// <summary>A copy that holds the loot of several batches.</summary>
    public IdleResourceProperty Times(int batches)
    {
        LootParams loot = IdleResource.Clone();
        if (loot.Data is EquipmentData items)
            items.Value *= batches;
        else
            loot.Multiply(batches);
        return this with { IdleResource = loot };
    }
}
