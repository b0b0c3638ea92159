using Game.Data;

namespace Game.Meta;

/// <summary>One tier of the piggy bank.</summary>
public sealed class PiggyBankEntity : IPaidOffer
{
    public int Id { get; init; }

    /// <summary>The pig coins that fill it.</summary>
    [Within(1)]
    public int Target { get; init; }

    /// <summary>The resource of all three rewards.</summary>
    public EResource Type { get; init; }

    [Within(1)]
    public int Value { get; init; }

    [Within(1)]
    public int ValueAd { get; init; }

    [Within(1)]
    public int ValuePurchase { get; init; }

    /// <summary>Seconds until the tier starts over.</summary>
    [Column("TimeReset")]
    [Within(1)]
    public int TimeValue { get; init; }

    public string ProductId { get; init; } = "";

    public TimeSpan TimeReset => TimeSpan.FromSeconds(TimeValue);

    public ResourceData BaseValue => new(Type, Value);

    public ResourceData AdValue => new(Type, ValueAd);

    public ResourceData PurchaseValue => new(Type, ValuePurchase);

    public LootParams RewardOf(EPiggyBank kind) => LootParams.Of(kind switch { EPiggyBank.FREE => BaseValue, EPiggyBank.AD => AdValue, _ => PurchaseValue });
}
