using System.Text.Json.Serialization;
using Game.Data;

namespace Game.Meta;

/// <summary>The state of one flash sale or starter pack.</summary>
public sealed class FlashSaleSave
{
    private const int ShownEnough = 9999;

    public int Id { get; set; }

    public EFlashSale Sale { get; set; }

    public DateTime TimeEnd { get; set; }

    /// <summary>Only packs of the starter chain stay bought.</summary>
    public bool IsClaimed { get; set; }

    /// <summary>It was started; whether it still runs is <see cref="IsRunning"/>.</summary>
    public bool IsActive { get; set; }

    public int ShowInDay { get; set; }

    /// <summary>The player has seen it today.</summary>
    public bool IsShowed { get; set; }

    /// <summary>How often it was bought.</summary>
    public int Count { get; set; }

    [JsonIgnore]
    public bool IsRunning => IsActive && UtcClock.Now < TimeEnd;

    public void Claim() => (IsClaimed, IsActive, ShowInDay, IsShowed, Count) = (Sale.IsStarterPack, false, ShownEnough, false, Count + 1);

    public void Deactivate() => (IsActive, ShowInDay, IsShowed) = (false, 0, false);

    public void NextDay() => (ShowInDay, IsShowed) = (0, false);
}
