using System.Text.Json.Serialization;
using Game.Data;

namespace Game.Meta;

/// <summary>The timed offer of one gun at one rarity.</summary>
public sealed class HotSaleGunTrialSave
{
    public bool IsClaimed { get; set; }

    public bool IsNew { get; set; } = true;

    /// <summary>The gun's numeric equipment id.</summary>
    public int WeaponId { get; set; }

    public ERarity Rarity { get; set; }

    public DateTime TimeEnd { get; set; }

    [JsonPropertyName("IsActived")]
    public bool IsActivated { get; set; }

    [JsonIgnore]
    public bool IsEnd => UtcClock.Now >= TimeEnd;

    /// <summary>The gun's row; null when the game no longer has it.</summary>
    [JsonIgnore]
    public EquipmentEntity? Gun => GunTrialSaves.FindGun(WeaponId);

    /// <summary>Starts or restarts the offer. A running offer is not extended.</summary>
    public bool ActivateHotSale(TimeSpan duration)
    {
        if (IsActivated && !IsEnd)
            return false;

        (IsActivated, TimeEnd) = (true, UtcClock.Now + duration);
        return true;
    }
}
