using Game.Data;

namespace Game.Meta;

/// <summary>The gift for a number of runs played.</summary>
public sealed class PlayGiftEntity
{
    /// <summary>The number of runs that it takes.</summary>
    public int Id { get; init; }

    public LootParams Reward { get; init; } = new();

    /// <summary>The product of the pack of three; only the first row's counts.</summary>
    public string ProductId { get; init; } = "";
}
