using Game.Data;

namespace Game.Meta;

/// <summary>What one kind of subscription gives, and for how long.</summary>
public sealed class SubscriptionEntity : IPaidOffer
{
    public int Id { get; init; }

    [Needs(ContentKind.Text, "Common/Title_Subscription_{0}"), Needs(ContentKind.Text, "Common/Description_Subscription_{0}")]
    public ESubscription Type { get; init; }

    /// <summary>Given once with each purchase.</summary>
    public LootParams Reward { get; init; } = new();

    /// <summary>First an amount of the same resource as <see cref="Reward"/>, then parts.</summary>
    public List<LootParams> RewardDaily { get; init; } = [];

    /// <summary>0.2 adds 20 % to the gold of a run.</summary>
    public float ExtraGoldDungeon { get; init; }

    public float ExtraExpDungeon { get; init; }

    /// <summary>Added to the energy capacity.</summary>
    public int Energy { get; init; }

    public string ProductId { get; init; } = "";

    /// <summary>In seconds.</summary>
    [Within(1)]
    public long Time { get; init; }

    /// <summary>Only shows the perk; the effect follows <see cref="ESubscription.Vip"/>.</summary>
    public bool RemoveAdReward { get; init; }

    public TimeSpan Duration => TimeSpan.FromSeconds(Time);

    /// <summary>The one-off reward and the first daily reward over the whole time.</summary>
    public double TotalGemClaimInMonth => Reward.Data!.ValueLoot + Duration.TotalDays * RewardDaily[0].Data!.ValueLoot;
}
