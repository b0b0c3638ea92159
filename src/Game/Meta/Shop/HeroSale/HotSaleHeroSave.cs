using System.Text.Json.Serialization;
using Game.Data;

namespace Game.Meta;

/// <summary>The timed sale of one hero.</summary>
public sealed class HotSaleHeroSave
{
    public int Id { get; set; }

    public bool IsClaimed { get; set; }

    /// <summary>True until the first run of the sale has ended.</summary>
    public bool IsNew { get; set; } = true;

    public EHero Hero { get; set; }

    public DateTime TimeEnd { get; set; }

    /// <summary>It was started; whether it still runs is <see cref="IsRunning"/>.</summary>
    [JsonPropertyName("IsActived")]
    public bool IsActivated { get; set; }

    [JsonIgnore]
    public bool IsRunning => IsActivated && UtcClock.Now < TimeEnd && !DataManager.Save.User.IsUnlockHero(Hero);

    /// <summary>Starts or restarts the sale. A running sale is not extended.</summary>
    public void ActivateHotSale(TimeSpan duration)
    {
        if (!IsRunning)
            (IsNew, IsActivated, TimeEnd) = (IsNew && !IsActivated, true, UtcClock.Now + duration);
    }

    public void DeactivateHotSale() => (IsNew, IsActivated) = (false, false);
}
