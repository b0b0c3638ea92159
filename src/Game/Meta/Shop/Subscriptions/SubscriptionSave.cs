using System.Text.Json.Serialization;

namespace Game.Meta;

/// <summary>The state of one kind of subscription.</summary>
public sealed class SubscriptionSave
{
    public int Id { get; set; }

    public ESubscription Type { get; set; }

    /// <summary>It was bought; whether it still runs is <see cref="IsRunning"/>.</summary>
    [JsonPropertyName("IsActived")]
    public bool IsActivated { get; set; }

    public DateTime TimeEnd { get; set; }

    [JsonIgnore]
    public bool IsRunning => IsActivated && UtcClock.Now < TimeEnd;

    /// <summary>Starts it, or extends it while it runs.</summary>
    public void Activate(TimeSpan duration) => (TimeEnd, IsActivated) = ((IsRunning ? TimeEnd : UtcClock.Now) + duration, true);
}
