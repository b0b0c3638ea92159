using System.Text.Json.Serialization;
using Game.Data;

namespace Game.Meta;

/// <summary>The record of a gun that was tried recently.</summary>
public sealed class GunTrialSave
{
    public int GunId { get; set; }

    public DateTime TimeEndBundle { get; set; }

    [JsonIgnore]
    public bool IsEnd => UtcClock.Now >= TimeEndBundle || DataManager.Save.Inventory.HasEquipment(GunId);
}
